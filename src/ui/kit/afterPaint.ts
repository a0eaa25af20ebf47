/** Ends when what was changed can be seen: for work that holds up the page, once its busy state stands. */
export function afterPaint(): Promise<void> {
  return new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve))
  })
}
