const NONE: readonly string[] = []

/** Where a value holds something that should be a number and is none: for the sweeps. */
export function brokenNumbers(value: unknown): readonly string[] {
  if (typeof value === 'number') return Number.isFinite(value) ? NONE : ['']
  if (typeof value !== 'object' || value === null) return NONE
  let broken = NONE
  for (const key in value) {
    const inner = brokenNumbers((value as Readonly<Record<string, unknown>>)[key])
    if (inner.length > 0) broken = [...broken, ...inner.map((path) => `.${key}${path}`)]
  }
  return broken
}
