import { PLANETS } from '../core/astroObjects'
import type { TimeAccuracy } from '../core/calculationModes'
import type { ChartAspect } from '../core/chartAspect'
import type { ChartCore } from '../core/chartCore'
import type { ChartInput } from '../core/requests'

/** What the classical techniques read of a chart. */
export interface ClassicalChartContext extends ChartCore {
  readonly aspects: readonly ChartAspect[]
  /** Epoch milliseconds: the moment for which profections and firdaria answer. */
  readonly targetInstant: number
}

/** From the Sun to Saturn. */
export const CLASSICAL_PLANETS = PLANETS.slice(0, 7)

interface HasInput {
  readonly input: ChartInput
}

export function timeAccuracyOf({ input: { birth } }: HasInput): TimeAccuracy {
  if (!birth.timeKnown) return 'unknown'
  return birth.timeAccuracy === 'accurate' ? 'accurate' : 'approximate'
}

/** Serves every record that carries its chart request. */
export function isBirthTimeAccurate(chart: HasInput): boolean {
  return timeAccuracyOf(chart) === 'accurate'
}

export function hasReliableHouses({ angles, cusps, placements }: ChartCore): boolean {
  return angles !== undefined && cusps.length === 12 && placements.length > 0
}
