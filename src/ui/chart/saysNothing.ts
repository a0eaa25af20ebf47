const EMPTY_LABELS = ['不适用', '无主要先天尊贵']

/** Labels of the techniques for what a planet has not: tables and details leave them out. */
export function saysNothing(label: string): boolean {
  return EMPTY_LABELS.includes(label)
}
