import { natalChart } from '../../astro/charts/natalChart'
import { buildNatalRenderModel } from '../../astro/charts/render/natalRenderModel'
import type { ChartInput } from '../../astro/core/chartInput'
import type { Sky } from '../../astro/core/sky/sky'
import { computeSunriseSunset } from '../../astro/techniques/planets/planetaryHours'
import { fixedStarsOf } from '../../astro/techniques/stars/fixedStarPositions'
import type { OpenChartType } from './chartViews'
import type { DrawnChart } from './DrawnChart'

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
  return {
    model: buildNatalRenderModel(chart),
    chart,
    daylight: computeSunriseSunset(sky, chart.core.snapshot.inputSummary),
    fixedStars: fixedStarsOf(chart.core),
  }
}
