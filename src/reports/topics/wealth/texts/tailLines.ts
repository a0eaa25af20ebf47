import type { WealthSlot } from './chapters'
import { SETTLED_PRESSURE_TAIL, SUMMARY_TAIL_LINES } from './settledTexts'

type Eight<T> = readonly [T, T, T, T, T, T, T, T]

/** Most texts end with a picture, and say no more. */
const seldom = (line: string): Eight<string> => ['', line, '', '', '', '', '', '']

/** Stand right behind a text of their slot, in any chapter. */
export const WEALTH_TAIL_LINES = {
  summary: SUMMARY_TAIL_LINES,
  performance: seldom('熟人早就看惯了。'),
  reason: seldom('搬过几回家，这一点没有变。'),
  strength: seldom('你很少跟人提。'),
  pressure: seldom(SETTLED_PRESSURE_TAIL),
  scenario: seldom('头两回会别扭。'),
  advice: seldom(''),
} as const satisfies Record<Exclude<WealthSlot, 'evidence'>, Eight<string>>
