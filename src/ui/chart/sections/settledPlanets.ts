import type { ChartResult } from '../../../astro/charts/chartResult'
import { unsettledSigns } from '../../../astro/charts/unsettledSigns'
import { PLANETS } from '../../../astro/core/astroObjects'
import type { BodyPosition } from '../../../astro/core/positions'

/** The ten planets as far as the chart has them and can tell their degrees. */
export function settledPlanets(chart: ChartResult): readonly BodyPosition[] {
  const unsettled = unsettledSigns(chart)
  return chart.core.snapshot.positions.filter(({ object }) => PLANETS.includes(object) && !unsettled[object])
}
