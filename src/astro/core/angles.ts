import { twoDigits } from '../../base/dates'

/** An angle reduced to [0, 360). */
export function normalizeDegrees(angle: number): number {
  if (angle > 0 && angle < 360) return angle
  const rest = angle % 360
  // A tiny negative remainder plus 360 rounds to 360 itself, which is 0.
  return rest < 0 ? (rest + 360) % 360 : Math.abs(rest)
}

/** The way from one angle to another in (−180, 180]: positive when `to` lies ahead. */
export function signedDifference(to: number, from: number): number {
  const ahead = normalizeDegrees(to - from)
  return ahead > 180 ? ahead - 360 : ahead
}

/** From each longitude to the next one, and from the last to the first. */
export function arcsBetween(longitudes: readonly number[]): readonly number[] {
  return longitudes.map((longitude, i) =>
    normalizeDegrees(longitudes[(i + 1) % longitudes.length]! - longitude),
  )
}

/** Degrees, minutes and seconds, rounded to whole seconds: 12°30′00″. */
export function formatDms(angle: number): string {
  const total = Math.round(normalizeDegrees(angle) * 3600) % 1_296_000
  return `${Math.floor(total / 3600)}°${twoDigits(Math.floor(total / 60) % 60)}′${twoDigits(total % 60)}″`
}

export const radians = (degrees: number): number => (degrees * Math.PI) / 180
export const degrees = (radians: number): number => (radians * 180) / Math.PI
