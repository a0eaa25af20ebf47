import { type ClockReading, instantInUtc } from '../../../base/dates'
import type { BirthTimeSnapshot } from '../../core/time/birthTimeSnapshot'
import { anniversaryLocalDateTime } from '../../core/time/localMoment'
import type { ZoneTable } from '../../core/time/zones'

/** Where one part of a life ends and the next begins. */
export interface Boundary {
  /** As clocks at the birth place show it. */
  readonly local: ClockReading
  /** Epoch milliseconds. */
  readonly instant: number
}

/** By the zone's rules of that date where the birth was read by them, else by the birth's own offset. */
export function resolveLocalBoundary(
  zones: ZoneTable,
  time: BirthTimeSnapshot,
  local: ClockReading,
): Boundary {
  const offset = time.usedAutomaticUtcOffset ? zones.offsetOnClock(time.timezoneId, local) : undefined
  return { local, instant: instantInUtc(local) - (offset ?? time.resolvedUtcOffset).seconds * 1000 }
}

/** The moment at which a year of life begins. */
export function birthdayIn(zones: ZoneTable, time: BirthTimeSnapshot, year: number): Boundary {
  return resolveLocalBoundary(zones, time, anniversaryLocalDateTime(time.localDate, time.localTime, year))
}
