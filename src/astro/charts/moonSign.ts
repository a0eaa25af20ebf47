import { signOf } from '../core/zodiacSigns'
import type { NatalChartResult } from './natalChartResult'

/** Whether the Moon kept its sign from midnight to midnight, so that a birth time could not change it. */
export function moonSignHolds({ moonRange }: Pick<NatalChartResult, 'moonRange'>): boolean {
  return !moonRange || signOf(moonRange[0]) === signOf(moonRange[1])
}
