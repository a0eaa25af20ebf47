import type { ComputedChart } from '../../astro/charts/computeChart'
import type { ChartRenderModel } from '../../astro/charts/render/renderModel'
import type { ChartTarget } from '../../astro/core/chartTarget'
import type { ChartQuestion, MissingPart } from './requestOf'

/** All that the workspace itself knows: people, settings and stored charts are read from their stores. */
export interface WorkspaceState extends ChartQuestion {
  /** For when and where the chart was asked; nothing while something is missing for it. */
  readonly asked?: ChartTarget
  readonly view: WorkspaceView
}

export type WorkspaceView =
  | { readonly state: 'busy' }
  | { readonly state: 'missing'; readonly part: MissingPart }
  /** The drawing of the last time stands in for the chart, which is on its way or has failed. */
  | { readonly state: 'stored'; readonly model: ChartRenderModel; readonly error?: unknown }
  /** With an error it is the last one, and other settings have failed. */
  | ({ readonly state: 'shown'; readonly error?: unknown } & ComputedChart)
  | { readonly state: 'failed'; readonly error: unknown }

/** With a chart on the screen. */
export type DrawnView = Extract<WorkspaceView, { readonly model: ChartRenderModel }>
