import { natalChart } from '../../astro/charts/natalChart'
import { buildNatalRenderModel } from '../../astro/charts/render/natalRenderModel'
import type { ChartInput } from '../../astro/core/chartInput'
import type { Sky } from '../../astro/core/sky/sky'
import { computeSunriseSunset } from '../../astro/techniques/planets/planetaryHours'
import type { OpenChartType } from './chartViews'
import type { DrawnChart } from './NatalPanel'

const CALCULATIONS: Readonly<Record<OpenChartType, typeof natalChart>> = {
  natal: natalChart,
  classicalAdvanced: natalChart,
}

/** A chart with everything that the page shows of it. */
export function calculateChart(
  sky: Sky,
  chartType: OpenChartType,
  input: ChartInput,
  now: number,
): Required<DrawnChart> {
  const chart = CALCULATIONS[chartType](sky, input, { now })
  const daylight = computeSunriseSunset(sky, chart.core.snapshot.inputSummary)
  return { model: buildNatalRenderModel(chart), chart, daylight }
}
