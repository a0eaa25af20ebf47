import { normalizeDegrees } from '../angles'
import { julianDayOf } from '../time/birthTime'
import { midnightAtBirthZone } from '../time/localMoment'
import type { DayRanges, EphemerisSnapshot } from './chartCore'
import type { Sky } from './sky'

/** The first and the last moment that a chart without a time can mean, in epoch milliseconds. */
export type DaySpan = readonly [number, number]

/** Where the bodies of a chart stood when the day of the birth began and when it ended. */
export function dayRangesOf(
  { provider, zones }: Sky,
  { positions, inputSummary: { input, time } }: EphemerisSnapshot,
  span: DaySpan = [midnightAtBirthZone(zones, time, 0), midnightAtBirthZone(zones, time, 1)],
): DayRanges {
  const [begin, end] = span.map(julianDayOf) as [number, number]
  return Object.fromEntries(
    positions.map(({ object, julianDay, longitude, speedLongitude }) => {
      // The others keep their pace for half a day; the Moon does not.
      const placeAt = (moment: number) =>
        object === 'moon'
          ? provider.position(object, input.settings, moment).longitude
          : normalizeDegrees(longitude + speedLongitude * (moment - julianDay))
      return [object, [placeAt(begin), placeAt(end)] as const]
    }),
  )
}
