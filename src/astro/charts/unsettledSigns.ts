import { sum } from '../../base/lists'
import { entriesOf } from '../../base/tables'
import { signedDifference } from '../core/angles'
import { angularSeparation } from '../core/aspects/aspects'
import type { ChartPointId } from '../core/chartPoints'
import type { BodyPosition } from '../core/positions'
import { signOf, ZODIAC_SIGNS, type ZodiacSign } from '../core/zodiacSigns'
import type { ChartResult } from './chartResult'

/**
 * Bodies of which an unknown birth time leaves no degree to tell, each with the signs in which it can have stood:
 * the Moon always, and whatever else changed its sign on that day.
 */
type UnsettledSigns = Readonly<Partial<Record<ChartPointId, readonly ZodiacSign[]>>>

/** Degrees in a day: more than any planet goes, and less than the Moon. */
const FAR = 3

export function unsettledSigns({ core }: Pick<ChartResult, 'core'>): UnsettledSigns {
  const ranges = entriesOf(core.dayRanges ?? {})
  return Object.fromEntries(
    ranges
      .map(([object, range]) => {
        const distance = Math.max(...range.map((longitude) => angularSeparation(range[0]!, longitude)))
        return [object, [...new Set(range.map(signOf))], distance] as const
      })
      .filter(([, signs, distance]) => signs.length > 1 || distance > FAR)
      .map(([object, signs]) => [object, signs]),
  )
}

/** Whether a birth time could not change the sign of a point. */
export function isSignSettled(unsettled: UnsettledSigns, point: ChartPointId): boolean {
  return (unsettled[point] ?? []).length <= 1
}

/** Whether a birth time could not change the direction in which a body moves: it may turn on that very day. */
export function isDirectionSettled(
  { core: { dayRanges = {} } }: Pick<ChartResult, 'core'>,
  { object, longitude, speedLongitude }: BodyPosition,
): boolean {
  const bend = sum((dayRanges[object] ?? []).map((end) => signedDifference(end, longitude)))
  // From noon to midnight the speed changes by twice the bend; a day that clocks shorten makes it look smaller.
  return Math.abs(speedLongitude) >= 2.25 * Math.abs(bend)
}

/** 双鱼, or 双鱼或白羊 */
export function possibleSignsText(signs: readonly ZodiacSign[]): string {
  return signs.map((sign) => ZODIAC_SIGNS[sign].name).join('或')
}
