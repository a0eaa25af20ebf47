import { buildReport } from '../../framework/buildReport'
import { validateSoulmateReport } from './checks'
import { composeSoulmateDocument } from './document'
import { soulmateDimensionScore, soulmateSignals } from './signals'

/** 正缘画像报告 */
export const soulmateReport = buildReport({
  kind: 'soulmate_profile',
  signals: soulmateSignals,
  score: soulmateDimensionScore,
  compose: (scored) => ({ document: composeSoulmateDocument(scored) }),
  checks: [validateSoulmateReport],
})
