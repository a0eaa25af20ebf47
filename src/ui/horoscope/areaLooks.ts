import type { CSSProperties } from 'react'
import type { Area } from '../../records/homeReport'

/** Sets `--area` for bars and dots, and `--area-word` for words. */
export function areaColours(area: Area): CSSProperties {
  return { '--area': `var(--area-${area})`, '--area-word': `var(--area-${area}-word)` }
}
