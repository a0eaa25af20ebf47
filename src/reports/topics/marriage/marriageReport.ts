import { buildReport } from '../../framework/buildReport'
import { validateMarriageReport } from './checks'
import { composeMarriageDocument } from './document'
import { scoreMarriageDimension } from './score'
import { deriveMarriageSignals } from './signals'

/** 婚姻报告 */
export const marriageReport = buildReport({
  kind: 'marriage_pattern',
  signals: deriveMarriageSignals,
  score: scoreMarriageDimension,
  compose: (scored) => ({ document: composeMarriageDocument(scored) }),
  checks: [validateMarriageReport],
})
