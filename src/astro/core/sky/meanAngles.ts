import { degrees, normalizeDegrees, radians } from '../angles'
import type { ChartAngles } from './chartCore'
import { anglesOf } from './houses'

// Angles without the ephemeris library, right to about an arc minute.

const centuriesSince2000 = (julianDay: number) => (julianDay - 2451545) / 36525

export function meanObliquity(julianDay: number): number {
  return 23.439291 - 0.0130042 * centuriesSince2000(julianDay)
}

/** Meeus, Astronomical Algorithms, 12.4, carried to a place in the east. */
export function localSiderealTimeDegrees(julianDay: number, eastLongitude: number): number {
  const T = centuriesSince2000(julianDay)
  return normalizeDegrees(
    280.46061837 +
      360.98564736629 * (julianDay - 2451545) +
      0.000387933 * T ** 2 -
      T ** 3 / 38710000 +
      eastLongitude,
  )
}

export function approximateAngles(latitude: number, julianDay: number, siderealTime: number): ChartAngles {
  const { sin, cos, tan, atan2 } = Math
  const theta = radians(siderealTime)
  const epsilon = radians(meanObliquity(julianDay))
  const mc = atan2(sin(theta), cos(theta) * cos(epsilon))
  const asc = atan2(cos(theta), -(sin(theta) * cos(epsilon) + tan(radians(latitude)) * sin(epsilon)))
  return anglesOf(degrees(asc), degrees(mc), siderealTime)
}
