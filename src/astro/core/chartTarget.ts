import type { ChartInput, ChartLocation } from './chartInput'

/** A place, and the clocks that run there. */
export interface ChartPlace extends ChartLocation {
  /** IANA zone id. */
  readonly timezone: string
  /** For a place whose zone is not known. */
  readonly utcOffset: string
}

/** When and where a chart is asked for, besides the birth. */
export interface ChartTarget {
  /** Epoch milliseconds. */
  readonly instant: number
  readonly place: ChartPlace
}

export function birthPlaceOf({ birth: { timezone, utcOffset }, location }: ChartInput): ChartPlace {
  return { ...location, timezone, utcOffset }
}
