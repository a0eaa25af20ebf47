import type { ReportDocument } from '../../../records/reportDocument'
import type { Scored } from '../../framework/buildReport'
import { personDocument } from '../../framework/personDocument'
import { type PlannedTexts, plannedTexts } from '../../framework/plannedTexts'
import { idsOf } from './candidate'
import { type SoulmateSelection, selectSoulmateEvidence } from './plans'
import { endingsOf, leadingTitles, surfacesOf } from './surfaces'
import { SOULMATE_TEXTS, SOULMATE_TITLES } from './texts/settledTexts'

/** The texts that a selection leads to. */
export function soulmateTexts(selection: SoulmateSelection): PlannedTexts {
  const plan = {
    chapters: Object.values(selection),
    surfaces: surfacesOf(selection),
    endings: endingsOf(selection),
  }
  return plannedTexts('soulmate_profile', plan, SOULMATE_TITLES, idsOf)
}

export function composeSoulmateDocument({
  charts,
  evidence,
  isTimeExact,
  scores,
}: Scored<'soulmate_profile'>): ReportDocument {
  const selection = selectSoulmateEvidence(evidence, isTimeExact)
  return {
    ...personDocument('soulmate_profile', charts, SOULMATE_TEXTS.subject, isTimeExact),
    ...soulmateTexts(selection),
    title: SOULMATE_TEXTS.title,
    coreTags: leadingTitles(selection),
    dimensionScores: scores,
    highestDimensionId: 'partner_character',
    stableResourceDimensionId: 'emotional_compatibility',
    lowestDimensionId: 'misrecognition',
    coreTensionDimensionId: 'misrecognition',
    overallScoreLabel: '',
    metricTitle: SOULMATE_TEXTS.metricTitle,
    accuracyNote: isTimeExact ? '' : SOULMATE_TEXTS.accuracyNote,
  }
}
