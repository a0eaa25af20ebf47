import type { CSSProperties } from 'react'
import type { Tone } from '../pages/blocks'

/** Sets `--tone` for marks and tints, and `--tone-word` for words. */
export function toneColours(tone: Tone): CSSProperties {
  return { '--tone': `var(--tone-${tone})`, '--tone-word': `var(--tone-${tone}-word)` }
}
