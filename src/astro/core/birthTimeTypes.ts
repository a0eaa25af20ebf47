import type { TimezoneResolutionMode, UtcOffsetMode } from './calculationModes'
import type { ChartNote } from './notes'
import type { ChartInput, ChartLocation } from './requests'

export interface CalendarDate {
  readonly year: number
  readonly month: number
  readonly day: number
}

export interface ClockTime {
  readonly hour: number
  readonly minute: number
  readonly second: number
}

export interface UtcOffset {
  /** East of Greenwich is positive. Old local times have seconds: Shanghai before 1901 is +08:05:43. */
  readonly seconds: number
  /** The text it was read from, or "IANA:" and the zone id. */
  readonly source: string
}

/** A birth moment as it was resolved, with all that explains it. */
export interface BirthTimeSnapshot {
  readonly localDate: CalendarDate
  /** Noon when the time is not known. */
  readonly localTime: ClockTime
  readonly timeKnown: boolean
  readonly timezoneId: string
  readonly resolvedUtcOffset: UtcOffset
  readonly manualUtcOffset: UtcOffset
  readonly autoUtcOffset?: UtcOffset
  readonly utcOffsetMode: UtcOffsetMode
  readonly timezoneResolutionMode: TimezoneResolutionMode
  readonly usedAutomaticUtcOffset: boolean
  readonly isDst: boolean
  readonly manualDstOverride?: boolean
  readonly ianaDaylightSaving?: boolean
  /** Epoch milliseconds. */
  readonly instant: number
  /** Universal time. */
  readonly julianDay: number
  readonly warnings: readonly ChartNote[]
}

export interface LocationCheck {
  readonly location: ChartLocation
  /** None: angles and houses can be computed. */
  readonly errors: readonly ChartNote[]
  readonly warnings: readonly ChartNote[]
}

/** What a chart was computed from. */
export interface InputSummary {
  readonly input: ChartInput
  readonly time: BirthTimeSnapshot
  readonly location: LocationCheck
  readonly warnings: readonly ChartNote[]
}
