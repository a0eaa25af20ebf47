import { possibleSignsText } from '../../astro/charts/unsettledSigns'
import { ASPECT_TYPES } from '../../astro/core/aspectTypes'
import { plainName } from '../../astro/core/chartPoints'
import { formatZodiacPosition } from '../../astro/core/degreeTexts'
import {
  isRetrograde,
  type PlanetTrackOwner,
  type WheelAspect,
  type WheelBodyPoint,
  type WheelInput,
} from './wheelInput'

const trackName = ({ tracks }: WheelInput, owner: PlanetTrackOwner) =>
  tracks.find((track) => track.owner === owner)?.name ?? ''

/** 行运水星 双子12°05′，逆行，第5宫 */
export function describeBody(point: WheelBodyPoint, owner: PlanetTrackOwner, input: WheelInput): string {
  const position = point.signs ? possibleSignsText(point.signs) : formatZodiacPosition(point.longitude)
  return [
    `${trackName(input, owner)}${plainName(point.object)} ${position}`,
    ...(isRetrograde(point) ? ['逆行'] : []),
    ...(point.house ? [`第${point.house}宫`] : []),
  ].join('，')
}

/** 行运金星 刑 本命太阳 */
export function describeAspect({ from, to, type }: WheelAspect, input: WheelInput): string {
  return [
    trackName(input, 'secondary') + plainName(from.object),
    ASPECT_TYPES[type].name,
    trackName(input, 'primary') + plainName(to.object),
  ].join(' ')
}
