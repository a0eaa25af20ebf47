import { buildReport } from '../../framework/buildReport'
import { LEARNING_CHECKS } from './checks'
import { composeLearningDocument } from './document'
import { scoreLearningDimension } from './score'
import { buildLearningSignals } from './signals'

/** 思维、表达与学习报告 */
export const learningReport = buildReport({
  kind: 'thinking_expression_learning',
  signals: buildLearningSignals,
  score: scoreLearningDimension,
  compose: (scored) => ({ document: composeLearningDocument(scored) }),
  checks: LEARNING_CHECKS,
})
