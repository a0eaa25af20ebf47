import type { AspectType } from '../../../astro/core/aspectTypes'
import type { AstroObject } from '../../../astro/core/astroObjects'
import type { ZODIAC_SIGNS, ZodiacSign } from '../../../astro/core/zodiacSigns'

type ZodiacElement = (typeof ZODIAC_SIGNS)[ZodiacSign]['element']
type ColouredAspect = 'trine' | 'sextile' | 'square' | 'opposition'

/** Colours and sizes of one skin, as they were chosen; `resolveSkin` makes them legible. */
export interface WheelStyle {
  readonly discFill: string
  readonly signBandFill: string
  readonly tickColor: string
  readonly lineColor: string
  readonly leaderColor: string
  /** With an alpha of its own. */
  readonly houseRingFill: string
  readonly cuspDegreeColor: string
  /** In pixels. */
  readonly glyphBaseSize: number
  readonly degreeTextSize: number
  readonly planetColors: Readonly<Partial<Record<AstroObject, string>>>
  readonly elementColors: Readonly<Record<ZodiacElement, string>>
  readonly aspectColors: Readonly<Record<ColouredAspect | 'other', string>>
}

export function aspectColor({ aspectColors }: WheelStyle, type: AspectType): string {
  return type in aspectColors ? aspectColors[type as ColouredAspect] : aspectColors.other
}
