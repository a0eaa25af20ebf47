import type { TimeAccuracy } from '../core/calculationModes'
import type { ChartInput } from '../core/chartInput'
import type { ChartCore } from '../core/sky/chartCore'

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
