import { keysOf } from '../../../base/tables'
import type { ReportDocument } from '../../../records/reportDocument'
import type { ReportRecord } from '../../../records/reportRecord'
import { type Check, findings, knownIds } from '../../framework/checks'
import { DAY_MOTIONS } from '../../framework/dayMotions'
import { isEligibleFact } from '../../framework/eligibleFacts'
import { REPORT_KINDS } from '../../framework/reportKinds'
import { factIdsOf, type Traced, traced } from '../../framework/selections'
import { decidePostgraduateFit, type PostgraduateDecisionResult } from './decidePostgraduateFit'
import { composeSection } from './document'
import { planNarratives } from './narratives'
import { idsOf } from './selection'
import { DOCUMENT_TEXTS, STATUS_TEXTS } from './texts/settledTexts'
import { postgraduateTrace } from './trace'

const INTERNAL_LABELS =
  /\b(?:mercury|jupiter|saturn|mars|moon|neptune|pluto|uranus|trine|square|sextile|conjunction|opposition)\b|pg_v\d|postgraduate_v\d|\{orb:/
const FORBIDDEN_CLAIMS = /上岸率|录取概率|一定考上|必然考上|天生.*研究生|唯一专业|智力等级|星盘决定/

/** Decides once more from the stored facts, and holds the stored texts against it. */
export const validatePostgraduateExamFitReport: Check = (report) => {
  const { document, evidenceFacts, degradationReasons } = report
  if (!document) return []
  const isTimeExact = !document.accuracyNote && !degradationReasons.includes('unknown_birth_time')
  const result = decidePostgraduateFit(evidenceFacts, isTimeExact)
  const checkTrace = traceCheck(report, isTimeExact)
  const codes = [
    ...documentFindings(report, document, result),
    ...sectionFindings(document, result, checkTrace),
    ...repeatedBlocks(document),
    ...(document.finalSummaryBlocks.length === 4 ? [] : ['final_count']),
    ...document.finalSummaryBlocks.flatMap((block) => checkTrace(block.blockId, block)),
    ...keysOf(planNarratives(result).narratives).flatMap((key) => {
      const trace = document.narrativeTraces.find(({ narrativeId }) => narrativeId === key)
      return trace?.text === document[key] ? checkTrace(key, trace) : [`${key}:narrative_trace`]
    }),
    ...(document.dimensionScores.some(({ score, calibratedIndex }) => score !== 0 || calibratedIndex !== 0)
      ? ['unexpected_score']
      : []),
  ]
  return [...new Set(codes)]
}

const { dimensions, versions } = REPORT_KINDS.postgraduate_exam_fit

function documentFindings(
  { reportType, contentVersion, reportPolicyVersion, structuredReport }: ReportRecord,
  document: ReportDocument,
  { decision }: PostgraduateDecisionResult,
): readonly string[] {
  const stored = structuredReport?.['postgraduateDecisionTrace']
  const blocks = document.sections.slice(0, 4).flatMap((section) => section.blocks)
  const told = new Set(blocks.flatMap(({ evidenceIds }) => evidenceIds))
  const codes = {
    identity:
      reportType !== 'postgraduate_exam_fit' ||
      document.title !== DOCUMENT_TEXTS.title ||
      contentVersion !== versions.content ||
      reportPolicyVersion !== versions.rules ||
      document.documentVersion !== versions.document,
    chapters: document.sections.map(({ dimensionId }) => dimensionId).join() !== keysOf(dimensions).join(),
    conclusion_state: document.archetypeLabel !== STATUS_TEXTS[decision.status].label,
    decision_trace: JSON.stringify(stored) !== JSON.stringify(postgraduateTrace(decision)),
    internal_core_tag: document.coreTags.some((tag) => INTERNAL_LABELS.test(tag)),
    unexplained_decision_anchor: !factIdsOf(decision.decisionMechanisms).every((id) => told.has(id)),
  }
  return keysOf(codes).filter((code) => codes[code])
}

type TraceCheck = (owner: string, trace: Traced) => readonly string[]

function sectionFindings(
  { sections }: ReportDocument,
  { chapterPlans }: PostgraduateDecisionResult,
  checkTrace: TraceCheck,
): readonly string[] {
  return sections.slice(0, chapterPlans.length).flatMap((section, i) => {
    const plan = chapterPlans[i]!
    const planned = composeSection(plan)
    const { dimensionId, summary, summaryClaimTraces, blocks } = section
    const rolesOf = ({ blocks }: typeof section) => blocks.map(({ role }) => role).join()
    return [
      ...findings(dimensionId, {
        roles: rolesOf(section) !== rolesOf(planned),
        summary_selection: summary !== planned.summary,
      }),
      ...checkTrace(`${dimensionId}:summary`, {
        ...traced(plan.summary, '', idsOf),
        text: summary,
        claimTraces: summaryClaimTraces,
      }),
      ...blocks.slice(0, planned.blocks.length).flatMap((block, j) => {
        const { text, corpusFragmentIds } = planned.blocks[j]!
        const isPlanned =
          block.text === text && block.corpusFragmentIds.join('|') === corpusFragmentIds.join('|')
        return [...findings(block.blockId, { selection: !isPlanned }), ...checkTrace(block.blockId, block)]
      }),
    ]
  })
}

function repeatedBlocks({ sections }: ReportDocument): readonly string[] {
  const owners = new Map<string, string>()
  return sections.flatMap(({ blocks }) =>
    blocks.flatMap(({ blockId, text }) => {
      const earlier = owners.get(text)
      owners.set(text, blockId)
      return earlier === undefined ? [] : [`duplicate_blocks:${earlier}:${blockId}`]
    }),
  )
}

/** Whether a text can be read by anybody, and rests on what it cites. */
function traceCheck(report: ReportRecord, isTimeExact: boolean): TraceCheck {
  const trust = { isTimeExact, motions: DAY_MOTIONS }
  const eligible = new Set(
    report.evidenceFacts.filter((fact) => isEligibleFact(fact, trust)).map(({ factId }) => factId),
  )
  const known = knownIds(report)
  return (owner, { text, evidenceIds, usedSignalIds, corpusFragmentIds, claimTraces }) =>
    findings(owner, {
      empty: !text.trim() || corpusFragmentIds.length === 0 || claimTraces.length === 0,
      internal_label: INTERNAL_LABELS.test(text),
      corpus: !corpusFragmentIds.every((id) => id.startsWith('postgraduate_v3_')),
      fact: !evidenceIds.every((id) => eligible.has(id)),
      signal: !known.signals(usedSignalIds),
      claim: !claimTraces.every(
        ({ claimText, supportingFactIds, supportingSignalIds }) =>
          text.includes(claimText) &&
          supportingFactIds.every((id) => evidenceIds.includes(id)) &&
          supportingSignalIds.every((id) => usedSignalIds.includes(id)),
      ),
      false_claim: claimTraces.some(
        ({ claimId, supportingFactIds }) =>
          supportingFactIds.length === 0 && !claimId.endsWith(':insufficient_evidence'),
      ),
      forbidden_assertion: FORBIDDEN_CLAIMS.test(text),
    })
}
