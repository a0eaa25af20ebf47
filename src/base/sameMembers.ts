/** Order and repetition do not matter. */
export function sameMembers<T>(a: readonly T[], b: readonly T[]): boolean {
  return a.every((item) => b.includes(item)) && b.every((item) => a.includes(item))
}
