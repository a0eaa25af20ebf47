import type { AstroObject } from '../core/astroObjects'
import { MODERN_RULERS, oppositeSign, ZODIAC_SIGNS, type ZodiacSign } from '../core/zodiacSigns'

export type DignityLabel = '庙' | '旺' | '弱' | '陷'

/** The strength of a planet in a sign, the modern rulers included; none for a planet without one there. */
export function essentialDignityLabel(object: AstroObject, sign: ZodiacSign): DignityLabel | undefined {
  const opposite = oppositeSign(sign)
  if (rules(object, sign)) return '庙'
  if (ZODIAC_SIGNS[sign].exalted === object) return '旺'
  if (rules(object, opposite)) return '弱'
  if (ZODIAC_SIGNS[opposite].exalted === object) return '陷'
  return undefined
}

function rules(object: AstroObject, sign: ZodiacSign): boolean {
  const modern: Partial<Record<ZodiacSign, AstroObject>> = MODERN_RULERS
  return ZODIAC_SIGNS[sign].ruler === object || modern[sign] === object
}
