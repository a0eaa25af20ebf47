import type { WealthSlot } from './chapters'
import { SETTLED_PRESSURE_TAIL, SUMMARY_TAIL_LINES } from './settledTexts'

type Eight<T> = readonly [T, T, T, T, T, T, T, T]

/** These texts end with a picture, and say no more. */
const NONE: Eight<string> = ['', '', '', '', '', '', '', '']

/** Stand right behind a text of their slot, in any chapter. */
export const WEALTH_TAIL_LINES = {
  summary: SUMMARY_TAIL_LINES,
  performance: NONE,
  reason: NONE,
  strength: NONE,
  pressure: ['', SETTLED_PRESSURE_TAIL, '', '', '', '', '', ''],
  scenario: NONE,
  advice: NONE,
} as const satisfies Record<Exclude<WealthSlot, 'evidence'>, Eight<string>>
