import { type Field, real, text } from '../base/record'

/** A text that says something: blanks alone fall back. */
export const filled = (fallback = ''): Field<string> => ({
  ...text(fallback),
  parse: (json) => (typeof json === 'string' && json.trim() ? json : undefined),
})

/** A number, or the text of one. */
export const looseReal = (fallback = 0): Field<number> => ({
  ...real(fallback),
  parse: (json) => real().parse(typeof json === 'string' && json.trim() ? Number(json) : json),
})

/** A text, also one that was kept as a number or a truth value. */
export const looseText = (): Field<string> => ({
  ...text(),
  parse: (json) =>
    typeof json === 'string' || typeof json === 'number' || typeof json === 'boolean'
      ? String(json)
      : undefined,
})
