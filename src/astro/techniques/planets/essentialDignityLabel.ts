import type { AstroObject } from '../../core/astroObjects'
import { signRulers } from '../../core/signRulers'
import { oppositeSign, ZODIAC_SIGNS, type ZodiacSign } from '../../core/zodiacSigns'

type DignityLabel = '庙' | '旺' | '弱' | '陷'

/** The strength of a planet in a sign, the modern rulers included; none for a planet without one there. */
export function essentialDignityLabel(object: AstroObject, sign: ZodiacSign): DignityLabel | undefined {
  const opposite = oppositeSign(sign)
  if (signRulers(sign, 'modern').includes(object)) return '庙'
  if (ZODIAC_SIGNS[sign].exalted === object) return '旺'
  if (signRulers(opposite, 'modern').includes(object)) return '弱'
  if (ZODIAC_SIGNS[opposite].exalted === object) return '陷'
  return undefined
}
