import type { Json } from '../../base/json'
import { type Field, isJsonObject, list, text } from '../../base/record'
import type { CalendarDate, ClockTime } from '../core/birthTimeTypes'

/** A clock reading: what calendar and clock showed, without a zone. */
export type LocalDateTime = CalendarDate & ClockTime

export type JsonMap = { readonly [key: string]: Json }

const two = (value: number) => String(value).padStart(2, '0')

/** 2024-02-29T10:00:00.000 */
export function isoLocal({ year, month, day, hour, minute, second }: LocalDateTime): string {
  const date = `${String(year).padStart(4, '0')}-${two(month)}-${two(day)}`
  return `${date}T${two(hour)}:${two(minute)}:${two(second)}.000`
}

// Results of techniques are written and never read back, so these need no readers.
export const written = <T>(fallback: T, write: (value: T) => Json | undefined): Field<T> => ({
  fallback,
  parse: () => undefined,
  write,
})

/** Epoch milliseconds, written as ISO text in UTC. */
export const instant = written<number>(0, (value) => new Date(value).toISOString())
export const localDateTime = written<LocalDateTime>(
  { year: 1970, month: 1, day: 1, hour: 0, minute: 0, second: 0 },
  isoLocal,
)

/** A map that is written as it is held. */
export const jsonMap: Field<JsonMap> = {
  fallback: {},
  parse: (json) => (isJsonObject(json) ? (json as JsonMap) : undefined),
  write: (map) => map,
}

/** Held in memory for the keys that are derived from it, and not written itself. */
export const unwritten = <T>(fallback: T): Field<T> => written(fallback, () => undefined)

/** What every technique says of its result, and of the request that it was computed from. */
export const resultStamp = {
  /** A key of `TIME_ACCURACIES`. */
  timeAccuracy: text('unknown'),
  resultConfidence: text('none'),
  warningCodes: list(text()),
  inputHash: text(),
  timezoneSnapshotHash: text(),
  settingsSnapshotHash: text(),
  cacheKeyComponents: jsonMap,
}
