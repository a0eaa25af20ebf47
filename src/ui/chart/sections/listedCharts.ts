import type { ChartResult } from '../../../astro/charts/chartResult'
import type { ComputedChart } from '../../../astro/charts/computeChart'
import type { HousePlacement } from '../../../astro/core/sky/chartCore'
import { housePlacements } from '../../../astro/core/sky/houses'
import { viewOf } from '../rings'

interface ListedChart {
  readonly chart: ChartResult
  /** 甲方; empty where there is but one. */
  readonly whose: string
}

/** The charts whose bodies stand in the tables. One that visits another one is listed in the houses of that. */
export function listedCharts({
  model,
  chart,
  against,
  people,
  overlay,
}: ComputedChart): readonly ListedChart[] {
  if (!against || !viewOf(model).isVisitor) return [{ chart, whose: '' }]
  const visitor = inHousesOf(against, chart, overlay)
  if (!people) return [{ chart: visitor, whose: '' }]
  const { cusps } = chart.core
  const back = overlay.length > 0 ? housePlacements(cusps, against.core.snapshot.positions) : []
  return [
    { chart: inHousesOf(chart, against, back), whose: '甲方' },
    { chart: visitor, whose: '乙方' },
  ]
}

function inHousesOf(
  host: ChartResult,
  chart: ChartResult,
  placements: readonly HousePlacement[],
): ChartResult {
  const cusps = placements.length > 0 ? host.core.cusps : []
  return { ...chart, core: { ...chart.core, cusps, placements } }
}
