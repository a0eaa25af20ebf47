import { buildReport } from '../../framework/buildReport'
import { CAREER_CHECKS } from './checks'
import { composeCareerDocument } from './document'
import { scoreCareerDimension } from './score'
import { deriveCareerSignals } from './signals'

/** 事业发展报告 */
export const careerReport = buildReport({
  kind: 'career_development',
  signals: deriveCareerSignals,
  score: scoreCareerDimension,
  compose: (scored) => ({ document: composeCareerDocument(scored) }),
  checks: CAREER_CHECKS,
})
