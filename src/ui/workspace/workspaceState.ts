import type { NatalChartResult } from '../../astro/charts/natalChartResult'
import type { ChartRenderModel } from '../../astro/charts/render/renderModel'
import type { AppChartType } from '../../astro/core/chartTypes'
import type { DaylightInfo } from '../../astro/techniques/planets/planetaryHours'

/** All that the workspace itself knows: people, settings and stored charts are read from their stores. */
export interface WorkspaceState {
  /** The id of the person whose charts are shown; none until the stores were read, empty where there is nobody. */
  readonly current?: string
  readonly chartType: AppChartType
  readonly view: WorkspaceView
}

export type WorkspaceView =
  | { readonly state: 'onboarding' | 'busy' }
  /** The drawing of the last time stands in for the chart, which is on its way or has failed. */
  | { readonly state: 'stored'; readonly model: ChartRenderModel; readonly error?: unknown }
  | ({ readonly state: 'shown' } & ShownChart)
  | { readonly state: 'failed'; readonly error: unknown }

export interface ShownChart {
  readonly chart: NatalChartResult
  readonly model: ChartRenderModel
  readonly daylight: DaylightInfo
}
