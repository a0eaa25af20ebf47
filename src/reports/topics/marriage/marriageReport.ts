import { buildReport } from '../../framework/buildReport'
import { relationshipSignals } from '../kit/relationshipSignals'
import { validateMarriageReport } from './checks'
import { composeMarriageDocument } from './document'
import { scoreMarriageDimension } from './score'
import { MARRIAGE_SIGNALS } from './signalRows'

/** 婚姻报告 */
export const marriageReport = buildReport({
  kind: 'marriage_pattern',
  signals: (facts) => relationshipSignals(facts, MARRIAGE_SIGNALS),
  score: scoreMarriageDimension,
  compose: (scored) => ({ document: composeMarriageDocument(scored) }),
  checks: [validateMarriageReport],
})
