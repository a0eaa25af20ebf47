import type { Field } from '../../base/record'

/**
 * A soft problem of a calculation. Code branches on `code`; files and results carry `text`, which for some notes
 * is a key of the file format rather than a sentence.
 */
export interface ChartNote {
  readonly code: string
  readonly text: string
}

/** A note in a result: only its text is written. */
export const chartNote: Field<ChartNote> = {
  fallback: { code: '', text: '' },
  parse: (json) => (typeof json === 'string' ? { code: json, text: json } : undefined),
  write: (note) => note.text,
}

/** The notes whose condition holds, in order. */
export function notesWhere(
  ...rows: readonly (readonly [holds: boolean, code: string, text: string])[]
): readonly ChartNote[] {
  return rows.filter(([holds]) => holds).map(([, code, text]) => ({ code, text }))
}

/** First occurrence kept, in order. */
export function uniqueNotes(notes: readonly ChartNote[]): readonly ChartNote[] {
  const texts = notes.map(({ text }) => text)
  return notes.filter(({ text }, i) => texts.indexOf(text) === i)
}
