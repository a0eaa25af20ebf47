import type { ChartResult } from '../../astro/charts/chartResult'
import { natalChart } from '../../astro/charts/natalChart'
import { type BirthDetails, buildChartRequest } from '../../astro/core/requests/chartRequest'
import type { Sky } from '../../astro/core/sky/sky'

/** What a report is made from. */
export interface ReportCharts {
  readonly natal: ChartResult
}

/** The chart of somebody as reports see it, whatever settings their wheels have. */
export function natalReportCharts(sky: Sky, person: BirthDetails, now: number): ReportCharts {
  return { natal: natalChart(sky, buildChartRequest(person), { now }) }
}
