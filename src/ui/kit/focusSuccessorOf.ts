import { flushSync } from 'react-dom'

/**
 * Call this before a row is deleted, and the function that it returns afterwards: the row that has taken its place gets
 * the focus, or the view if the list is empty.
 */
export function focusSuccessorOf(row: Element): () => void {
  const list = row.parentElement!
  const index = Array.from(list.children).indexOf(row)
  return () => {
    flushSync(() => {}) // draws the list without the row
    const successor = list.children[index] ?? list.lastElementChild
    const next = successor?.querySelector('button') ?? list.closest('dialog')
    next?.focus()
  }
}
