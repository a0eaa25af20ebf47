import type { ReportDocument } from '../../../records/reportDocument'

/** What a topic report lets people read, to be searched for words that must not stand in it. */
export function collectDocumentText(document: ReportDocument): string {
  return [
    document.title,
    document.hook,
    document.mainlineText,
    document.stableResourceText,
    document.coreTensionText,
    document.nextStepText,
    ...document.sections.flatMap(({ summary, blocks }) => [summary, ...blocks.map(({ text }) => text)]),
    ...document.finalSummaryBlocks.map(({ text }) => text),
  ].join('\n')
}
