import type { ChartRenderModel } from '../../astro/charts/render/renderModel'
import type { OpenChartType } from '../chart/chartViews'
import type { DrawnChart } from '../chart/DrawnChart'

/** All that the workspace itself knows: people, settings and stored charts are read from their stores. */
export interface WorkspaceState {
  /** The id of the person whose charts are shown; none until the stores were read, empty where there is nobody. */
  readonly current?: string
  readonly chartType: OpenChartType
  readonly view: WorkspaceView
}

export type WorkspaceView =
  | { readonly state: 'onboarding' | 'busy' }
  /** The drawing of the last time stands in for the chart, which is on its way or has failed. */
  | { readonly state: 'stored'; readonly model: ChartRenderModel; readonly error?: unknown }
  | ({ readonly state: 'shown' } & Required<DrawnChart>)
  | { readonly state: 'failed'; readonly error: unknown }
