import type { DimensionScore } from '../../../records/reportDocument'
import type { EvidenceSignal } from '../../../records/reportEvidence'
import type { Facts } from '../../framework/buildReport'
import { REPORT_KINDS } from '../../framework/reportKinds'
import { confidenceOf } from '../../framework/selections'
import { unscoredDimension, unscoredSignal } from '../../framework/unscored'
import { decidePostgraduateFit } from './decidePostgraduateFit'
import { idsOf } from './selection'
import type { ExamFitChapter } from './texts/practice'
import { DOCUMENT_TEXTS } from './texts/settledTexts'

/** One for each candidate, whether or not the report speaks of it. */
export function postgraduateSignals({ evidence, isTimeExact }: Facts): readonly EvidenceSignal[] {
  return decidePostgraduateFit(evidence, isTimeExact).candidates.map((candidate) => {
    const { chapter, key, title, paragraphs, polarity, priority } = candidate
    const confidence = confidenceOf(candidate)
    return unscoredSignal(candidate, {
      signalId: idsOf(candidate).signalId,
      domainId: chapter,
      polarity,
      resourceContribution: polarity === 'resource' ? confidence : 0,
      challengeContribution: polarity === 'challenge' ? confidence : 0,
      statement: paragraphs.reason,
      keywords: [title],
      signalFamily: key,
      semanticMeaning: title,
      realityDirection: paragraphs.performance,
      sceneDirection: paragraphs.scenario,
      riskDirection: paragraphs.pressure,
      adviceDirection: paragraphs.advice,
      priority,
    })
  })
}

/** Says only on what a chapter rests: this report gives no scores. */
export function postgraduateDimensionScore(
  dimension: ExamFitChapter,
  signals: readonly EvidenceSignal[],
): DimensionScore {
  return unscoredDimension(dimension, signals, {
    title: REPORT_KINDS.postgraduate_exam_fit.dimensions[dimension],
    levelLabel: signals.length > 0 ? DOCUMENT_TEXTS.chapterWithSignals : DOCUMENT_TEXTS.chapterWithoutSignals,
    scoreSemantics: DOCUMENT_TEXTS.scoreSemantics,
  })
}
