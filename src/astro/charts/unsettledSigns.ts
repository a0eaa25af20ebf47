import type { ChartPointId } from '../core/chartPoints'
import { signOf, ZODIAC_SIGNS, type ZodiacSign } from '../core/zodiacSigns'
import type { ChartResult } from './chartResult'

/**
 * Bodies of which an unknown birth time leaves no degree to tell, each with the signs in which it can have stood:
 * the Moon always, and whatever else changed its sign on that day.
 */
type UnsettledSigns = Readonly<Partial<Record<ChartPointId, readonly ZodiacSign[]>>>

export function unsettledSigns({ core }: Pick<ChartResult, 'core'>): UnsettledSigns {
  const { moonRange } = core
  if (!moonRange) return {}
  const ranges = core.snapshot.positions.map(({ object, longitude, speedLongitude }) => {
    const halfDay = speedLongitude / 2
    return [object, object === 'moon' ? moonRange : [longitude - halfDay, longitude + halfDay]] as const
  })
  return Object.fromEntries(
    ranges
      .map(([object, range]) => [object, [...new Set(range.map(signOf))]] as const)
      .filter(([object, signs]) => object === 'moon' || signs.length > 1),
  )
}

/** Whether the Moon kept its sign from midnight to midnight. */
export function moonSignHolds({ core: { moonRange } }: Pick<ChartResult, 'core'>): boolean {
  return !moonRange || signOf(moonRange[0]) === signOf(moonRange[1])
}

/** Whether a birth time could not change the sign of a point. */
export function isSignSettled(unsettled: UnsettledSigns, point: ChartPointId): boolean {
  return (unsettled[point] ?? []).length <= 1
}

/** 双鱼, or 双鱼或白羊 */
export function possibleSignsText(signs: readonly ZodiacSign[]): string {
  return signs.map((sign) => ZODIAC_SIGNS[sign].name).join('或')
}
