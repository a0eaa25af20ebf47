import type { PeachStyle } from './signTexts'

interface PeachArchetype {
  readonly label: string
  /** Stands over the whole report. */
  readonly verdict: string
}

const VERDICT = '心动有来处，择缘看承接'
/** What somebody is called by the style of what attracts them most. */
export const PEACH_ARCHETYPES: Readonly<Record<PeachStyle | 'other', PeachArchetype>> = {
  depth_focus: { label: '深度吸引型', verdict: '动情很深，择缘看真心与守约' },
  empathic_resonance: { label: '柔软共鸣型', verdict: '温柔容易动心，长久还要看行动' },
  steady_commitment: { label: '稳定承接型', verdict: '桃花来得不急，留下要看日常' },
  visible_warmth: { label: '明亮靠近型', verdict: '容易被看见，关系要看是否明确' },
  friendship_space: { label: '友伴生长型', verdict: VERDICT },
  detail_verification: { label: '细节确认型', verdict: VERDICT },
  balanced_exchange: { label: '平衡互动型', verdict: VERDICT },
  direct_response: { label: '直接行动型', verdict: VERDICT },
  curious_exchange: { label: '交流心动型', verdict: VERDICT },
  other: { label: '真实互动型', verdict: VERDICT },
}
