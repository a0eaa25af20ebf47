/** The first text that says something. */
export const firstTold = (...texts: readonly string[]) => texts.map((text) => text.trim()).find(Boolean) ?? ''
