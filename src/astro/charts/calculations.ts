import { type AppChartType, CHART_TYPES } from '../core/chartTypes'
import { validateTarget } from '../core/requests/chartInputChecks'
import type { ChartRequest } from '../core/requests/chartRequest'
import type { Sky } from '../core/sky/sky'
import { returnLocationMoment } from '../core/time/localMoment'
import { type ChartReading, readAlone } from './chartReading'
import type { ChartResult } from './chartResult'
import { harmonic } from './derived/mappedTypes'
import { progression } from './derived/progressions'
import { lunarReturn, solarReturn } from './derived/returns'
import { solarArc } from './derived/solarArc'
import { transit } from './derived/transit'
import { natalChart } from './natalChart'

const natalOf = (sky: Sky, { person, target }: ChartRequest): ChartResult =>
  natalChart(sky, person, { now: target.instant })
const birth = (sky: Sky, request: ChartRequest) => readAlone(natalOf(sky, request))

/** How each type is computed. */
const CALCULATIONS = {
  natal: birth,
  classicalAdvanced: birth,
  transit: (sky, request) => transit(sky, natalOf(sky, request), request.target),
  secondaryProgression: (sky, request) =>
    progression(sky, natalOf(sky, request), request.target.instant, 'secondary'),
  tertiaryProgression: (sky, request) =>
    progression(sky, natalOf(sky, request), request.target.instant, 'tertiary'),
  solarArc: (sky, request) => solarArc(sky, natalOf(sky, request), request.target.instant),
  solarReturn(sky, request) {
    const { instant, place } = request.target
    const { reading } = returnLocationMoment(sky.zones, instant, place.utcOffset, place.timezone)
    return solarReturn(sky, natalOf(sky, request), { year: reading.year, place })
  },
  lunarReturn: (sky, request) => lunarReturn(sky, natalOf(sky, request), request.target),
  harmonic: (sky, request) => harmonic(natalOf(sky, request)),
} satisfies Partial<Record<AppChartType, (sky: Sky, request: ChartRequest) => ChartReading>>

export type ComputedChartType = keyof typeof CALCULATIONS
export type Readings = { readonly [T in ComputedChartType]: ReturnType<(typeof CALCULATIONS)[T]> }

/** A table with one function for each chart type, from what is computed of it. */
export type ForEachReading<Result> = { readonly [T in ComputedChartType]: (reading: Readings[T]) => Result }

export interface ComputableRequest<T extends ComputedChartType = ComputedChartType> extends ChartRequest {
  readonly chartType: T
}

/** Fails for a request that may not be shown to anybody. */
export function readChart<T extends ComputedChartType>(sky: Sky, request: ComputableRequest<T>): Readings[T] {
  const calculations: {
    readonly [K in ComputedChartType]: (sky: Sky, request: ChartRequest) => Readings[K]
  } = CALCULATIONS
  if (CHART_TYPES[request.chartType].target.includes('instant')) validateTarget(request.target.instant)
  return calculations[request.chartType](sky, request)
}
