import { buildReport } from '../../framework/buildReport'
import { WEALTH_CHECKS } from './checks'
import { composeWealthDocument } from './document'
import { scoreWealthDimension } from './score'
import { deriveWealthSignals } from './signals'

/** 财富发展报告 */
export const wealthReport = buildReport({
  kind: 'wealth_development',
  signals: deriveWealthSignals,
  score: scoreWealthDimension,
  compose: (scored) => ({ document: composeWealthDocument(scored) }),
  checks: WEALTH_CHECKS,
})
