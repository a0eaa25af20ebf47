import { mapValues } from '../../../base/tables'
import type { ReportDocument } from '../../../records/reportDocument'
import { type Check, findings } from '../../framework/checks'

/** What a topic report lets people read, by the place where it stands. */
function documentTexts(document: ReportDocument): readonly (readonly [place: string, text: string])[] {
  return [
    ['title', document.title],
    ['hook', document.hook],
    ['mainline', document.mainlineText],
    ['mainline_resource', document.stableResourceText],
    ['mainline_tension', document.coreTensionText],
    ['mainline_next_step', document.nextStepText],
    ...document.sections.flatMap(({ dimensionId, summary, blocks }) => [
      [`${dimensionId}:summary`, summary] as const,
      ...blocks.map(({ blockId, text }) => [blockId, text] as const),
    ]),
    ...document.finalSummaryBlocks.map(({ blockId, text }) => [blockId, text] as const),
  ]
}

export function collectDocumentText(document: ReportDocument): string {
  return documentTexts(document)
    .map(([, text]) => text)
    .join('\n')
}

/** Words that must not stand in a report, by the code that names them. */
export function forbidWords(words: Readonly<Record<string, RegExp>>): Check {
  return ({ document }) =>
    document
      ? documentTexts(document).flatMap(([place, text]) =>
          findings(
            place,
            mapValues(words, (pattern) => pattern.test(text)),
          ),
        )
      : []
}
