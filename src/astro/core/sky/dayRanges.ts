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
  const { supportedObjects } = provider.capabilities
  const ranges = positions.map(({ object, longitude }) => {
    // What is drawn from other positions keeps its place as well as it can be told.
    const placeAt = (instant: number) =>
      supportedObjects.includes(object)
        ? provider.position(object, input.settings, julianDayOf(instant)).longitude
        : longitude
    return [object, [placeAt(span[0]), placeAt(span[1])]] as const
  })
  return Object.fromEntries(ranges)
}
