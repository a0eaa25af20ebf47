import { type DimensionScore, dimensionScore } from '../../records/reportDocument'
import { type EvidenceSignal, evidenceSignal } from '../../records/reportEvidence'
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

interface UnscoredTexts {
  readonly title: string
  readonly levelLabel: string
  readonly scoreSemantics: string
}

/** On what a chapter rests. */
export function unscoredDimension(
  dimensionId: string,
  signals: readonly EvidenceSignal[],
  texts: UnscoredTexts,
): DimensionScore {
  return {
    ...dimensionScore.fallback,
    dimensionId,
    headline: texts.title,
    ...texts,
    confidence: Math.max(0, ...signals.map(({ confidence }) => confidence)),
    evidenceIds: [...new Set(signals.flatMap(({ factIds }) => factIds))].toSorted(),
  }
}
