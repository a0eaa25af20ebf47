/** If all of a view stayed selected, all of the next one would be, too. */
export function clearSelection(): void {
  // Chromium would ignore what people go on typing in a text field without a selection.
  if (!document.activeElement?.matches('input, textarea')) getSelection()!.removeAllRanges()
}
