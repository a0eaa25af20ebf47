import { buildReport } from '../../framework/buildReport'
import { STRESS_CHECKS } from './checks'
import { composeStressDocument } from './document'
import { scoreStressDimension } from './score'
import { deriveStressSignals } from './signals'

/** 情绪、压力与恢复报告 */
export const stressReport = buildReport({
  kind: 'emotional_stress_recovery',
  signals: deriveStressSignals,
  score: scoreStressDimension,
  compose: (scored) => ({ document: composeStressDocument(scored) }),
  checks: STRESS_CHECKS,
})
