import { type DimensionScore, dimensionScore } from '../../../records/reportDocument'
import { type EvidenceSignal, evidenceSignal } from '../../../records/reportEvidence'
import type { Facts } from '../../framework/buildReport'
import { REPORT_KINDS } from '../../framework/reportKinds'
import { confidenceOf, factIdsOf } from '../../framework/selections'
import { decidePostgraduateFit } from './decidePostgraduateFit'
import { idsOf } from './selection'
import type { ExamFitChapter } from './texts/practice'
import { DOCUMENT_TEXTS } from './texts/settledTexts'

/** One for each candidate, whether or not the report speaks of it. */
export function postgraduateSignals({ evidence, isTimeExact }: Facts): readonly EvidenceSignal[] {
  return decidePostgraduateFit(evidence, isTimeExact).candidates.map((candidate) => {
    const { chapter, key, title, paragraphs, polarity, priority } = candidate
    const confidence = confidenceOf(candidate)
    return {
      ...evidenceSignal.fallback,
      signalId: idsOf(candidate).signalId,
      domainId: chapter,
      factIds: factIdsOf([candidate]),
      polarity,
      strength: confidence,
      confidence,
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
    }
  })
}

/** Says only on what a chapter rests: this report gives no scores. */
export function postgraduateDimensionScore(
  dimension: ExamFitChapter,
  signals: readonly EvidenceSignal[],
): DimensionScore {
  const title = REPORT_KINDS.postgraduate_exam_fit.dimensions[dimension]
  return {
    ...dimensionScore.fallback,
    dimensionId: dimension,
    title,
    headline: title,
    confidence: Math.max(0, ...signals.map(({ confidence }) => confidence)),
    levelLabel: signals.length > 0 ? DOCUMENT_TEXTS.chapterWithSignals : DOCUMENT_TEXTS.chapterWithoutSignals,
    evidenceIds: [...new Set(signals.flatMap(({ factIds }) => factIds))].toSorted(),
    scoreSemantics: DOCUMENT_TEXTS.scoreSemantics,
  }
}
