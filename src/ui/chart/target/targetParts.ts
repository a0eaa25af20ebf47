import type { ChartTarget } from '../../../astro/core/chartTarget'
import { type AppChartType, CHART_TYPES } from '../../../astro/core/chartTypes'
import { returnLocationMoment } from '../../../astro/core/time/localMoment'
import type { ZoneTable } from '../../../astro/core/time/zones'
import { type ClockReading, formatIsoDate, formatTimeOfDay } from '../../../base/dates'

/** What a type of chart asks for: a moment, or a year alone; and a place. */
export function targetParts(type: AppChartType) {
  const { target } = CHART_TYPES[type]
  const asksYear = type === 'solarReturn'
  return {
    asksYear,
    asksMoment: target.includes('instant') && !asksYear,
    asksPlace: target.includes('place'),
  }
}

/** What the clocks of its place show. */
export function targetReading(zones: ZoneTable, { instant, place }: ChartTarget): ClockReading {
  return returnLocationMoment(zones, instant, place.utcOffset, place.timezone).reading
}

/** 2026-12-31 09:24 */
export function readingText(reading: ClockReading): string {
  return `${formatIsoDate(reading)} ${formatTimeOfDay(reading)}`
}
