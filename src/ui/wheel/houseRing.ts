import { normalizeDegrees } from '../../astro/core/angles'
import { formatDegreesMinutes } from '../../astro/core/degreeTexts'
import { degreeInSign, signOf } from '../../astro/core/zodiacSigns'
import type { WheelRenderConfig } from './renderConfig'
import { circles, forwardArcDegrees, rays, type Shape } from './shape'
import type { ResolvedSkin } from './skins/resolveSkin'
import { type Point, type WheelFrame, wheelPointAt } from './wheelFrame'

/** Degrees that a house needs for its number, and for its number between the texts of two cusps. */
const NARROWEST_HOUSE = 4
const ROOMY_HOUSE = 16

/** The ring of house numbers and the lines of the cusps; nothing without twelve cusps. */
export function houseRing(
  frame: WheelFrame,
  cusps: readonly number[],
  config: WheelRenderConfig,
  skin: ResolvedSkin,
): readonly Shape[] {
  if (cusps.length !== 12) return []
  const { zodiacInner, houseRingInner, aspectCircle } = frame
  return [
    { path: circles(frame, zodiacInner, houseRingInner), fill: skin.houseRing },
    { path: circles(frame, houseRingInner), stroke: skin.line, strokeWidth: 0.8 },
    { path: rays(frame, aspectCircle, zodiacInner, cusps), stroke: skin.line, strokeWidth: 0.6 },
    ...(config.showHouseNumbers ? houseNumbers(frame, cusps, skin) : []),
    ...(config.cuspDegrees ? cuspDegrees(frame, cusps, skin) : []),
  ]
}

const arcOfHouse = (cusps: readonly number[], house: number) =>
  forwardArcDegrees(cusps[house % 12]!, cusps[(house + 1) % 12]!)

/** In the middle of the ring, a little inwards: the degree scale takes the outer edge. */
const placeInRing = (frame: WheelFrame, longitude: number) =>
  wheelPointAt(frame, (frame.houseRingInner + frame.zodiacInner - 0.012 * frame.radius) / 2, longitude)

function houseNumbers(frame: WheelFrame, cusps: readonly number[], skin: ResolvedSkin): readonly Shape[] {
  const size = Math.min(18, Math.max(12, frame.radius * 0.065)) * 0.74
  return cusps.flatMap((cusp, house) => {
    if (arcOfHouse(cusps, house) < NARROWEST_HOUSE) return []
    const middle = normalizeDegrees(cusp + arcOfHouse(cusps, house) / 2)
    const fill = skin.houseNumbers[signOf(middle)]
    return { text: String(house + 1), ...placeInRing(frame, middle), size, fill }
  })
}

/** Degrees and minutes on both sides of each cusp, to be read from the left or from above. */
function cuspDegrees(frame: WheelFrame, cusps: readonly number[], skin: ResolvedSkin): readonly Shape[] {
  const look = { size: 7.2, fill: skin.cuspDegree }
  const isRoomy = (house: number) => arcOfHouse(cusps, house) >= ROOMY_HOUSE
  return cusps
    .filter((_, house) => isRoomy(house) && isRoomy(house + 11))
    .flatMap((cusp) => {
      const [degree, minute] = formatDegreesMinutes(degreeInSign(cusp)).split('°') as [string, string]
      const sides = [placeInRing(frame, cusp - 3), placeInRing(frame, cusp + 3)]
      const [first, second] = sides.toSorted((a, b) => 2 * (a.x - b.x) + a.y - b.y) as [Point, Point]
      return [
        { text: `${degree}°`, ...first, ...look },
        { text: minute, ...second, ...look },
      ]
    })
}
