import type { NatalChartResult } from '../../astro/charts/natalChartResult'
import type { ChartRenderModel } from '../../astro/charts/render/renderModel'
import type { DaylightInfo } from '../../astro/techniques/planets/planetaryHours'

/** A chart on the screen. Only its drawing outlives a restart, and stands alone until the rest is computed. */
export interface DrawnChart {
  readonly model: ChartRenderModel
  readonly chart?: NatalChartResult
  readonly daylight?: DaylightInfo
  readonly fixedStars?: readonly { readonly longitude: number }[]
}

export interface ChartFailure {
  readonly message: string
  readonly onRetry: () => void
}
