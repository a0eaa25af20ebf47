import { entriesOf, keysOf, mapValues } from '../../../base/tables'
import type { ReportDocument, ReportSection } from '../../../records/reportDocument'
import type { Scored } from '../../framework/buildReport'
import { personDocument } from '../../framework/personDocument'
import { REPORT_KINDS } from '../../framework/reportKinds'
import { traced } from '../../framework/selections'
import type { PostgraduateDecisionResult } from './decidePostgraduateFit'
import { planNarratives } from './narratives'
import { idsOf, type PostgraduateChapterPlan, type PostgraduateTextSelection } from './selection'
import { DOCUMENT_TEXTS, FINAL_TITLES, STATUS_TEXTS } from './texts/settledTexts'

const { dimensions } = REPORT_KINDS.postgraduate_exam_fit

export function composePostgraduateDocument(
  { charts, isTimeExact, scores }: Scored,
  result: PostgraduateDecisionResult,
): ReportDocument {
  const { coreTags, narratives, finalSummary } = planNarratives(result)
  const { evidenceIds, usedSignalIds } = traced(finalSummary, 'final', idsOf)
  return {
    ...personDocument('postgraduate_exam_fit', charts, DOCUMENT_TEXTS.subject, isTimeExact),
    title: DOCUMENT_TEXTS.title,
    ...mapValues(narratives, ({ text }) => text),
    coreTags,
    dimensionScores: scores,
    sections: result.chapterPlans.map(composeSection),
    highestDimensionId: 'academic_fit',
    stableResourceDimensionId: 'academic_fit',
    lowestDimensionId: 'exam_pressure_recovery',
    coreTensionDimensionId: result.decision.mainTension?.chapter ?? 'exam_pressure_recovery',
    finalSummaryBlocks: finalSummary.map((selection, i) => ({
      blockId: `postgraduate_final_${i}`,
      title: FINAL_TITLES[i]!,
      ...cited([selection], `final:${i}`, 'summary'),
    })),
    finalSummaryFactIds: evidenceIds,
    finalSummarySignalIds: usedSignalIds,
    narrativeTraces: entriesOf(narratives).map(([narrativeId, selection]) => ({
      narrativeId,
      ...cited([selection], narrativeId),
    })),
    archetypeLabel: STATUS_TEXTS[result.decision.status].label,
    overallScoreLabel: '',
    metricTitle: DOCUMENT_TEXTS.metricTitle,
    accuracyNote: isTimeExact ? '' : DOCUMENT_TEXTS.accuracyNote,
  }
}

export function composeSection({ chapterId, summary, roles }: PostgraduateChapterPlan): ReportSection {
  const { text, claimTraces } = cited(summary, `${chapterId}:summary`)
  return {
    dimensionId: chapterId,
    title: dimensions[chapterId],
    summary: text,
    summaryClaimTraces: claimTraces,
    blocks: keysOf(DOCUMENT_TEXTS.blocks).map((role) => {
      const blockId = `${chapterId}:${role}`
      return {
        blockId,
        role,
        title: DOCUMENT_TEXTS.blocks[role],
        ...cited(roles[role], blockId, chapterId),
      }
    }),
  }
}

/** `place` names the part of the report that has too little to rest on. */
function cited(selections: readonly PostgraduateTextSelection[], owner: string, place = owner) {
  return traced(selections, owner, idsOf, `postgraduate:${place}:insufficient_evidence`)
}
