import type { Texts } from '../../kit/templates'
import type { WealthSlot } from './chapters'
import { SETTLED_PRESSURE_TAIL, SUMMARY_TAIL_LINES } from './settledTexts'

/** These texts end with a picture, and say no more. As many as elsewhere: by their number a text is drawn and cited. */
const NONE: Texts<8> = ['', '', '', '', '', '', '', '']

/** Stand right behind a text of their slot, in any chapter. */
export const WEALTH_TAIL_LINES = {
  summary: SUMMARY_TAIL_LINES,
  performance: NONE,
  reason: NONE,
  strength: NONE,
  pressure: ['', SETTLED_PRESSURE_TAIL, '', '', '', '', '', ''],
  scenario: NONE,
  advice: NONE,
} as const satisfies Record<Exclude<WealthSlot, 'evidence'>, Texts<8>>
