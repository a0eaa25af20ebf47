import { buildReport } from '../../framework/buildReport'
import { validatePostgraduateExamFitReport } from './checks'
import { decidePostgraduateFit } from './decidePostgraduateFit'
import { composePostgraduateDocument } from './document'
import { postgraduateDimensionScore, postgraduateSignals } from './signals'
import { postgraduateTrace } from './trace'

/** 我适合考研吗？ */
export const examFitReport = buildReport({
  kind: 'postgraduate_exam_fit',
  signals: postgraduateSignals,
  score: postgraduateDimensionScore,
  compose: (scored) => {
    const result = decidePostgraduateFit(scored.evidence, scored.isTimeExact)
    return {
      document: composePostgraduateDocument(scored, result),
      structuredReport: { postgraduateDecisionTrace: postgraduateTrace(result.decision) },
    }
  },
  checks: [validatePostgraduateExamFitReport],
})
