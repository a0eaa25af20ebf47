import type { RoleTexts } from '../../../framework/plannedTexts'
import { OUTER_PAIR_TEXTS } from './outerPairs'
import { PERSONAL_PAIR_TEXTS } from './personalPairs'
import { SATURN_PAIR_TEXTS } from './saturnPairs'
import { SETTLED_PAIR_TEXTS } from './settledPairs'

interface Pair {
  readonly label: string
  /** Whether an aspect of the two within the composite chart is told, too. */
  readonly inComposite: boolean
}

export const RECONCILIATION_PAIRS = {
  moon_venus: { label: '亲近有回应', inComposite: true },
  moon_sun: { label: '分享能被看见', inComposite: true },
  moon_moon: { label: '心情需要互相认识', inComposite: false },
  venus_venus: { label: '喜欢的方式要说明', inComposite: false },
  mars_venus: { label: '心意与行动怎样配合', inComposite: true },
  sun_venus: { label: '欣赏与真实表达', inComposite: false },
  mercury_mercury: { label: '想法需要相互说明', inComposite: false },
  mercury_moon: { label: '表达与感受要对齐', inComposite: true },
  mercury_venus: { label: '关心可以说具体', inComposite: false },
  mars_mercury: { label: '讨论怎样进入行动', inComposite: true },
  mercury_saturn: { label: '约定需要说清', inComposite: true },
  moon_saturn: { label: '陪伴与限制要兼顾', inComposite: true },
  saturn_venus: { label: '亲近需要实际安排', inComposite: true },
  mars_saturn: { label: '推进需要共同节奏', inComposite: false },
  juno_saturn: { label: '承诺由双方承担', inComposite: true },
  uranus_venus: { label: '亲近与空间需协商', inComposite: true },
  moon_uranus: { label: '回应节奏需要认识', inComposite: false },
  neptune_venus: { label: '共鸣仍需实际了解', inComposite: true },
  mars_neptune: { label: '愿景需要行动反馈', inComposite: false },
  pluto_venus: { label: '投入与边界要并看', inComposite: true },
  moon_pluto: { label: '强烈感受可以慢慢说', inComposite: false },
  saturn_sun: { label: '个人方向与责任协调', inComposite: false },
} as const satisfies Record<string, Pair>

export type ReconciliationPair = keyof typeof RECONCILIATION_PAIRS

/** `performance` may name the two, the one with the Moon as {moonPerson}. */
export interface ReconciliationPairTexts extends Omit<RoleTexts, 'reason'> {
  /** Right behind the aspect; `harmonious` and `tense` are followed by a sentence on it. */
  readonly conjunction: string
  readonly harmonious: string
  readonly tense: string
  /** The summary of the pair; stands alone. */
  readonly abstract: string
}

export const RECONCILIATION_PAIR_TEXTS: Readonly<Record<ReconciliationPair, ReconciliationPairTexts>> = {
  ...PERSONAL_PAIR_TEXTS,
  ...SATURN_PAIR_TEXTS,
  ...OUTER_PAIR_TEXTS,
  ...SETTLED_PAIR_TEXTS,
}
