/** A text in a table, and where it stands: signPortraits.taurus.gift. */
export interface Cell {
  readonly path: string
  readonly text: string
}

/** For tests that read all texts of a report. */
export function cellsOf(table: object, path = ''): readonly Cell[] {
  return Object.entries(table).flatMap(([key, value]: readonly [string, string | object]) =>
    typeof value === 'string' ? { path: path + key, text: value } : cellsOf(value, `${path}${key}.`),
  )
}

/** The cells that say what an earlier one has said. */
export function repeated(cells: readonly Cell[]): readonly Cell[] {
  const texts = cells.map(({ text }) => text)
  return cells.filter(({ text }, i) => texts.indexOf(text) !== i)
}
