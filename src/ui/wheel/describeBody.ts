import { ASTRO_OBJECTS } from '../../astro/core/astroObjects'
import { formatZodiacPosition } from '../../astro/core/degreeTexts'
import { houseOf } from '../../astro/core/houses'
import { isRetrograde, type WheelBodyPoint } from './wheelInput'

/** 行运水星 双子12°05′，逆行，第5宫 */
export function describeBody(point: WheelBodyPoint, trackName: string, cusps: readonly number[]): string {
  return [
    `${trackName}${ASTRO_OBJECTS[point.object].name} ${formatZodiacPosition(point.longitude)}`,
    ...(isRetrograde(point) ? ['逆行'] : []),
    ...(cusps.length === 12 ? [`第${houseOf(point.longitude, cusps)}宫`] : []),
  ].join('，')
}
