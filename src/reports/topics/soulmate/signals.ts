import type { DimensionScore } from '../../../records/reportDocument'
import type { EvidenceSignal } from '../../../records/reportEvidence'
import type { Facts } from '../../framework/buildReport'
import { REPORT_KINDS } from '../../framework/reportKinds'
import { unscoredDimension, unscoredSignal } from '../../framework/unscored'
import { idsOf } from './candidate'
import { selectSoulmateEvidence } from './plans'
import { SOULMATE_TEXTS } from './texts/settledTexts'
import type { SoulmateChapter } from './texts/types'

/** One for each thing of which the report speaks. */
export function soulmateSignals({ evidence, isTimeExact }: Facts): readonly EvidenceSignal[] {
  const { recognition: _, ...plans } = selectSoulmateEvidence(evidence, isTimeExact)
  return Object.values(plans)
    .flatMap(({ selected }) => selected)
    .map((candidate) => {
      const { chapter, key, title, texts, polarity, priority } = candidate
      return unscoredSignal(candidate, {
        signalId: idsOf(candidate).signalId,
        domainId: chapter,
        polarity,
        statement: texts.reason,
        keywords: [title],
        signalFamily: key,
        semanticMeaning: title,
        realityDirection: texts.performance,
        sceneDirection: texts.scenario,
        riskDirection: texts.pressure,
        adviceDirection: texts.advice,
        priority,
      })
    })
}

export function soulmateDimensionScore(
  dimension: SoulmateChapter,
  signals: readonly EvidenceSignal[],
): DimensionScore {
  return unscoredDimension(dimension, signals, {
    title: REPORT_KINDS.soulmate_profile.dimensions[dimension],
    levelLabel: signals.length > 0 ? SOULMATE_TEXTS.withSignals : SOULMATE_TEXTS.withoutSignals,
    scoreSemantics: SOULMATE_TEXTS.scoreSemantics,
  })
}
