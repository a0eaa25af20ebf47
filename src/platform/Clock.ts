import { type ClockReading, readingInUtc } from '../base/dates'

/** The current moment in epoch milliseconds; handed in, so that a test can stop it. */
export type Clock = () => number

/** What the device's own clock shows. */
export function deviceReading(instant: number): ClockReading {
  return readingInUtc(instant - new Date(instant).getTimezoneOffset() * 60_000)
}
