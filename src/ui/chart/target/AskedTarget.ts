import type { ChartTarget } from '../../../astro/core/chartTarget'

/** For when and where a chart was asked. */
export interface AskedTarget extends ChartTarget {
  /** Nobody has chosen the moment: it is that of the calculation. */
  readonly isNow: boolean
}

/** What was chosen; what was not is now, and the place where a chart begins. */
export interface ChosenTarget extends Partial<ChartTarget> {
  /** The moment on the clocks of its place: 2026-12-31T09:24:00 */
  readonly clockText?: string
}
