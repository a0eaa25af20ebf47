import { twoDigits } from '../../base/dates'
import { normalizeDegrees } from './angles'
import { SIGN_ORDER, ZODIAC_SIGNS, type ZodiacSign } from './zodiacSigns'

/** 1.5 → 1°30′, rounded to whole arc minutes. */
export function formatDegreesMinutes(degrees: number): string {
  return formatArcMinutes(Math.sign(degrees) * Math.round(Math.abs(degrees) * 60))
}

export function formatArcMinutes(arcMinutes: number): string {
  return `${Math.trunc(arcMinutes / 60)}°${twoDigits(Math.abs(arcMinutes) % 60)}′`
}

/** Sign and whole arc minutes within it; rounding may carry a longitude into the next sign. */
export function zodiacMinutes(longitude: number): { sign: ZodiacSign; arcMinutes: number } {
  const total = Math.round(normalizeDegrees(longitude) * 60) % 21_600
  return { sign: SIGN_ORDER[Math.floor(total / 1800)]!, arcMinutes: total % 1800 }
}

/** 白羊12°05′ */
export function formatZodiacPosition(longitude: number): string {
  const { sign, arcMinutes } = zodiacMinutes(longitude)
  return ZODIAC_SIGNS[sign].name + formatArcMinutes(arcMinutes)
}

/** A limit that somebody sets: 6° or 6.5° */
export function formatOrb(degrees: number): string {
  return `${Number(degrees.toFixed(1))}°`
}
