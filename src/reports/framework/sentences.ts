import { chartInput } from '../../astro/core/chartInput'
import { placeText } from '../../astro/core/places/places'
import { list } from '../../base/record'
import type { ReportRecord } from '../../records/reportRecord'

/** The sentences of a text, each with its mark. */
export function sentencesOf(text: string): readonly string[] {
  return text.match(/[^。！？\n]+[。！？]*[”』」）]*/g) ?? []
}

/**
 * A text of a report as it is searched for words that must not stand in it. People and places are called whatever
 * they are called: their names do not count.
 */
export function withoutNames({ generationContext }: ReportRecord, text: string): string {
  const births = list(chartInput).parse(generationContext['inputs']) ?? []
  const names = births.flatMap(({ name, location }) => [name, placeText(location.name)])
  return names.filter(Boolean).reduce((rest, name) => rest.replaceAll(name, '某'), text)
}
