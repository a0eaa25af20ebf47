import { keysOf } from '../../../base/tables'
import type { ReportDocument } from '../../../records/reportDocument'
import type { EvidenceFact } from '../../../records/reportEvidence'
import type { ReportRecord } from '../../../records/reportRecord'
import { findings } from '../../framework/checks'
import { REPORT_KINDS } from '../../framework/reportKinds'
import { birthsOf, withoutNames } from '../../framework/sentences'
import type { Names } from './factSentence'
import type { PairTexts } from './pairTexts'

interface PairRules {
  readonly kind: 'relationship' | 'reconciliation_potential'
  /** Whether a text may rest on a fact. */
  readonly isUsable: (fact: EvidenceFact) => boolean
  readonly forbidden: RegExp
}

/** Holds a stored report on two people against the texts that its facts and answers lead to. */
export function checkPairReport(
  report: ReportRecord,
  planned: PairTexts,
  { kind, isUsable, forbidden }: PairRules,
): readonly string[] {
  const { document, reportType, contentVersion, reportPolicyVersion } = report
  if (!document) return []
  const { versions } = REPORT_KINDS[kind]
  const isCurrent =
    reportType === kind &&
    contentVersion === versions.content &&
    reportPolicyVersion === versions.rules &&
    document.documentVersion === versions.document
  const codes = {
    version: !isCurrent,
    nonzero_score: document.dimensionScores.some(({ score, prominence, resource, challenge }) =>
      [score, prominence, resource, challenge].some((value) => value !== 0),
    ),
    forbidden_claim: forbidden.test(withoutNames(report)(visibleTexts(document).join('\n'))),
  }
  return [
    ...keysOf(codes).filter((code) => codes[code]),
    ...differences(document, planned),
    ...repeatedBlocks(document),
    ...unsupportedClaims(report, document, isUsable),
  ]
}

/** As they were typed, whatever stands in them. */
export function namesOf(report: ReportRecord): Names {
  const [a, b] = birthsOf(report)
  return [a?.name ?? '', b?.name ?? '']
}

function visibleTexts(document: ReportDocument): readonly string[] {
  const { narrativeTraces, coreTags, sections, finalSummaryBlocks } = document
  const blocks = [...sections.flatMap((section) => section.blocks), ...finalSummaryBlocks, ...narrativeTraces]
  return [...coreTags, ...sections.map(({ summary }) => summary), ...blocks.map(({ text }) => text)]
}

/** Each place that says, or cites, something else than planned. */
function differences(document: ReportDocument, planned: PairTexts): readonly string[] {
  return keysOf(planned).flatMap((place) => {
    const [stored, expected] = [document[place], planned[place]].map(partsOf)
    const count = Math.max(stored!.length, expected!.length)
    return Array.from({ length: count }, (_, i) => i).flatMap((i) =>
      findings(`${place}:${i}`, {
        not_as_decided: JSON.stringify(stored![i]) !== JSON.stringify(expected![i]),
      }),
    )
  })
}

const partsOf = (content: PairTexts[keyof PairTexts]): readonly unknown[] =>
  typeof content === 'string' ? [content] : content

function repeatedBlocks({ sections }: ReportDocument): readonly string[] {
  const blocks = sections.flatMap((section) => section.blocks)
  return blocks.flatMap(({ blockId, text }, i) =>
    findings(blockId, {
      duplicate_block: blocks.findIndex((other) => other.text.trim() === text.trim()) < i,
    }),
  )
}

function unsupportedClaims(
  { evidenceFacts, evidenceSignals, sourceChartSnapshotIds }: ReportRecord,
  { sections, finalSummaryBlocks, narrativeTraces }: ReportDocument,
  isUsable: (fact: EvidenceFact) => boolean,
): readonly string[] {
  const usable = new Set(
    evidenceFacts
      .filter((fact) => isUsable(fact) && sourceChartSnapshotIds.includes(fact.sourceSnapshotId))
      .map(({ factId }) => factId),
  )
  const factsOfSignals = new Map(evidenceSignals.map(({ signalId, factIds }) => [signalId, factIds]))
  const blocks = [...sections.flatMap((section) => section.blocks), ...finalSummaryBlocks, ...narrativeTraces]
  const claims = [
    ...sections.flatMap(({ summaryClaimTraces }) => summaryClaimTraces),
    ...blocks.flatMap(({ claimTraces }) => claimTraces),
  ]
  return claims.flatMap(({ claimId, supportingFactIds, supportingSignalIds }) =>
    findings(claimId, {
      invalid_fact: !supportingFactIds.every((id) => usable.has(id)),
      invalid_signal: !supportingSignalIds.every((id) =>
        factsOfSignals.get(id)?.every((factId) => supportingFactIds.includes(factId)),
      ),
      empty_interpretation: claimId.endsWith(':interpretation') && supportingFactIds.length === 0,
    }),
  )
}
