import { type JsonMap, textHash } from '../../../base/json'
import type { ReportSection } from '../../../records/reportDocument'
import type { ReportKind } from '../../../records/reportRecord'
import { blockDecisionTrace } from '../../framework/decisionTrace'
import { REPORT_KINDS } from '../../framework/reportKinds'

/** How the text of each block was chosen: `validateDecisionTrace` holds the stored blocks against it. */
export function buildBlockDecisionTrace(
  kind: ReportKind,
  primaryDimensionId: string,
  sections: readonly ReportSection[],
): JsonMap {
  const { rules, content } = REPORT_KINDS[kind].versions
  const blocks = sections.flatMap((section) => section.blocks)
  const allOf = (key: 'evidenceIds' | 'usedSignalIds' | 'semanticObjectIds') =>
    [...new Set(blocks.flatMap((block) => block[key]))].toSorted()
  return blockDecisionTrace.write({
    schemaVersion: 1,
    origin: 'generation',
    reportType: kind,
    ruleVersion: rules,
    contentVersion: content,
    primaryDimensionId,
    selectedFactIds: allOf('evidenceIds'),
    selectedSignalIds: allOf('usedSignalIds'),
    selectedMechanismIds: allOf('semanticObjectIds'),
    blockDecisions: blocks.map((block) => ({
      blockId: block.blockId,
      role: block.role,
      factIds: block.evidenceIds,
      signalIds: block.usedSignalIds,
      semanticObjectIds: block.semanticObjectIds,
      corpusFragmentIds: block.corpusFragmentIds,
      textHash: textHash(block.text),
    })),
  })
}
