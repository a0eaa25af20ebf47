import type { ChartResult } from '../../../astro/charts/chartResult'
import type { ComputedChart } from '../../../astro/charts/computeChart'
import type { HousePlacement } from '../../../astro/core/sky/chartCore'
import { viewOf } from '../rings'

export interface ListedChart {
  readonly chart: ChartResult
  /** 甲方; empty where there is but one. */
  readonly whose: string
}

/** The charts whose bodies stand in the tables. One that visits another one is listed in the houses of that. */
export function listedCharts(computed: ComputedChart): readonly ListedChart[] {
  const { model, chart, against, overlay } = computed
  if ('listed' in computed) return [{ chart: { ...chart, core: computed.listed }, whose: '' }]
  if (!against || !viewOf(model).isVisitor) return [{ chart, whose: '' }]
  const visitor = inHousesOf(against, chart, overlay)
  if (!('overlayOfFirst' in computed)) return [{ chart: visitor, whose: '' }]
  return [
    { chart: inHousesOf(chart, against, computed.overlayOfFirst), whose: '甲方' },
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
