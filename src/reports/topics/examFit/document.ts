import { mapValues } from '../../../base/tables'
import type { ReportDocument } from '../../../records/reportDocument'
import type { Scored } from '../../framework/buildReport'
import { personDocument } from '../../framework/personDocument'
import { type PlannedTexts, plannedTexts } from '../../framework/plannedTexts'
import type { PostgraduateDecisionResult } from './decidePostgraduateFit'
import { coreTagsOf, planNarratives } from './narratives'
import { idsOf } from './selection'
import { DOCUMENT_TEXTS, EXAM_FIT_TITLES, STATUS_TEXTS } from './texts/settledTexts'

/** The texts that a decision leads to. */
export function postgraduateTexts(result: PostgraduateDecisionResult): PlannedTexts {
  const { narratives, finalSummary } = planNarratives(result)
  const plan = {
    chapters: result.chapterPlans,
    surfaces: mapValues(narratives, (selection) => [selection]),
    endings: finalSummary.map((selection) => [selection]),
  }
  return plannedTexts('postgraduate_exam_fit', plan, EXAM_FIT_TITLES, idsOf)
}

export function composePostgraduateDocument(
  { charts, isTimeExact, scores }: Scored<'postgraduate_exam_fit'>,
  result: PostgraduateDecisionResult,
): ReportDocument {
  const { status, mainTension } = result.decision
  return {
    ...personDocument('postgraduate_exam_fit', charts, DOCUMENT_TEXTS.subject, isTimeExact),
    ...postgraduateTexts(result),
    title: DOCUMENT_TEXTS.title,
    coreTags: coreTagsOf(result.decision),
    dimensionScores: scores,
    highestDimensionId: 'academic_fit',
    stableResourceDimensionId: 'academic_fit',
    lowestDimensionId: 'exam_pressure_recovery',
    coreTensionDimensionId: mainTension?.chapter ?? 'exam_pressure_recovery',
    archetypeLabel: STATUS_TEXTS[status].label,
    overallScoreLabel: '',
    metricTitle: DOCUMENT_TEXTS.metricTitle,
    accuracyNote: isTimeExact ? '' : DOCUMENT_TEXTS.accuracyNote,
  }
}
