import { type ChartInput, chartInputHash } from '../core/requests'
import type { Sky } from '../core/sky'
import { natalChart } from './natalChart'
import type { NatalChartResult } from './natalChartResult'

const DAY = 86_400_000

/**
 * Natal charts for one holder, who asks for the same one again and again. On another day it is computed anew, since a
 * chart tells which part of a life is the current one.
 */
export function rememberLastChart(sky: Sky): (input: ChartInput, now: number) => NatalChartResult {
  let last: { readonly key: string; readonly chart: NatalChartResult } | undefined
  return (input, now) => {
    const key = `${chartInputHash(input)} ${Math.floor(now / DAY)}`
    if (last?.key !== key) last = { key, chart: natalChart(sky, input, { now }) }
    return last.chart
  }
}
