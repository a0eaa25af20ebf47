/**
 * Whether a key belongs to the word that a pinyin keyboard is putting together. Safari tells the last one only by the
 * code 229.
 */
export function isComposing({ isComposing, keyCode }: KeyboardEvent): boolean {
  return isComposing || keyCode === 229
}
