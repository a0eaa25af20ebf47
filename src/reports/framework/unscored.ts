import { type DimensionScore, dimensionScore } from '../../records/reportDocument'
import { type EvidenceSignal, evidenceSignal } from '../../records/reportEvidence'
import type { ReportKind } from '../../records/reportRecord'
import type { RoleTexts } from './plannedTexts'
import { dimensionTitle } from './reportKinds'
import { type Candidate, confidenceOf, factIdsOf } from './selections'

// What a report without scores says in the places where others score.

type SignalDetails = Pick<EvidenceSignal, 'signalId' | 'domainId' | 'polarity' | 'statement'> &
  Partial<EvidenceSignal>

/** Something that the charts give it to say, whether or not it is told. */
export function unscoredSignal(candidate: Candidate, details: SignalDetails): EvidenceSignal {
  const confidence = confidenceOf(candidate)
  return {
    ...evidenceSignal.fallback,
    factIds: factIdsOf([candidate]),
    strength: confidence,
    confidence,
    ...details,
  }
}

/** What a signal takes from the paragraphs of its candidate. */
export function directionsOf(texts: RoleTexts) {
  return {
    statement: texts.reason,
    realityDirection: texts.performance,
    sceneDirection: texts.scenario,
    riskDirection: texts.pressure,
    adviceDirection: texts.advice,
  }
}

/** On what a chapter rests. */
export function unscoredDimension(
  kind: ReportKind,
  dimensionId: string,
  signals: readonly EvidenceSignal[],
  texts: Pick<DimensionScore, 'levelLabel' | 'scoreSemantics'>,
): DimensionScore {
  const title = dimensionTitle(kind, dimensionId)
  return {
    ...dimensionScore.fallback,
    dimensionId,
    title,
    headline: title,
    ...texts,
    confidence: Math.max(0, ...signals.map(({ confidence }) => confidence)),
    evidenceIds: [...new Set(signals.flatMap(({ factIds }) => factIds))].toSorted(),
  }
}
