import type { RoleTexts } from '../../../framework/plannedTexts'
import type { DimensionOf } from '../../../framework/reportKinds'
import { OUTER_PAIR_TEXTS } from './outerPairs'
import { PERSONAL_PAIR_TEXTS } from './personalPairs'
import { SATURN_AND_JUPITER_PAIR_TEXTS } from './saturnPairs'
import { SETTLED_PAIR_TEXTS } from './settledPairs'

interface Pair {
  readonly chapter: DimensionOf<'relationship'>
  readonly label: string
  /** Whether an aspect of the two within the composite chart is told, too. */
  readonly inComposite: boolean
}

/** In the order in which the report goes through them. */
export const RELATIONSHIP_PAIRS = {
  moon_sun: { chapter: 'relationship_attraction', label: '被看见与被照顾', inComposite: true },
  sun_venus: { chapter: 'relationship_attraction', label: '欣赏如何被接收', inComposite: true },
  mars_sun: { chapter: 'relationship_attraction', label: '主动与个人选择', inComposite: false },
  moon_venus: { chapter: 'relationship_attraction', label: '关心与舒服的体验', inComposite: true },
  venus_venus: { chapter: 'relationship_attraction', label: '喜欢的方式与共同选择', inComposite: false },
  mars_venus: { chapter: 'relationship_attraction', label: '靠近的愿望与行动步调', inComposite: true },
  mars_mars: { chapter: 'relationship_attraction', label: '共同动手的节奏', inComposite: false },
  moon_moon: { chapter: 'relationship_rhythm', label: '两种恢复平静的方式', inComposite: false },
  mercury_moon: { chapter: 'relationship_rhythm', label: '表达与感受需要对齐', inComposite: true },
  mercury_mercury: { chapter: 'relationship_communication', label: '同一句话的不同理解', inComposite: false },
  mercury_venus: { chapter: 'relationship_communication', label: '善意如何说具体', inComposite: true },
  mars_mercury: { chapter: 'relationship_communication', label: '讨论顺序与行动速度', inComposite: true },
  saturn_sun: { chapter: 'relationship_conflict', label: '个人目标与责任边界', inComposite: true },
  moon_saturn: { chapter: 'relationship_rhythm', label: '情绪需要与可靠回应', inComposite: true },
  mercury_saturn: { chapter: 'relationship_communication', label: '把讨论变成可执行约定', inComposite: true },
  saturn_venus: { chapter: 'relationship_conflict', label: '亲近期待与现实投入', inComposite: true },
  mars_saturn: { chapter: 'relationship_conflict', label: '推进与限度如何协调', inComposite: true },
  moon_uranus: { chapter: 'relationship_rhythm', label: '情绪联系与个人空间', inComposite: false },
  mercury_uranus: { chapter: 'relationship_communication', label: '新想法与共同理解', inComposite: false },
  uranus_venus: { chapter: 'relationship_attraction', label: '新鲜感与靠近自由', inComposite: false },
  mars_uranus: { chapter: 'relationship_conflict', label: '临时行动与协商空间', inComposite: false },
  moon_neptune: { chapter: 'relationship_rhythm', label: '细腻感受与明确确认', inComposite: false },
  mercury_neptune: { chapter: 'relationship_communication', label: '想象与信息核对', inComposite: false },
  neptune_venus: { chapter: 'relationship_attraction', label: '理想中的亲近与真实了解', inComposite: false },
  mars_neptune: { chapter: 'relationship_conflict', label: '愿望进入行动的条件', inComposite: false },
  moon_pluto: { chapter: 'relationship_conflict', label: '强烈感受与情绪边界', inComposite: false },
  mercury_pluto: { chapter: 'relationship_communication', label: '深入追问与表达边界', inComposite: false },
  pluto_venus: { chapter: 'relationship_conflict', label: '亲近强度与选择权', inComposite: false },
  mars_pluto: { chapter: 'relationship_conflict', label: '行动强度与分歧暂停', inComposite: false },
  jupiter_sun: { chapter: 'relationship_attraction', label: '鼓励与个人发展', inComposite: false },
  jupiter_venus: { chapter: 'relationship_attraction', label: '共享愉悦与投入范围', inComposite: false },
} as const satisfies Record<string, Pair>

type RelationshipPair = keyof typeof RELATIONSHIP_PAIRS

/** `reason` follows the label and a colon; all but `scenario` are followed by a sentence on the aspect. */
export type PairTexts = RoleTexts

export const PAIR_TEXTS: Readonly<Record<RelationshipPair, PairTexts>> = {
  ...PERSONAL_PAIR_TEXTS,
  ...SATURN_AND_JUPITER_PAIR_TEXTS,
  ...OUTER_PAIR_TEXTS,
  ...SETTLED_PAIR_TEXTS,
}
