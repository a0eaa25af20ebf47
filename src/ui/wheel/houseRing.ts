import { normalizeDegrees } from '../../astro/core/angles'
import { formatDegreesMinutes } from '../../astro/core/degreeTexts'
import { degreeInSign } from '../../astro/core/zodiacSigns'
import type { WheelRenderConfig } from './renderConfig'
import { circles, forwardArcDegrees, rays, type Shape } from './shapes'
import type { ResolvedSkin } from './skins/resolveSkin'
import { type Point, type WheelFrame, wheelPointAt } from './wheelFrame'

/** A house needs this many degrees to hold its number between the texts of two cusps. */
const ROOMY_HOUSE = 16

/** The ring of house numbers and the lines of the cusps; nothing without twelve cusps. */
export function houseRing(
  frame: WheelFrame,
  cusps: readonly number[],
  config: WheelRenderConfig,
  skin: ResolvedSkin,
): readonly Shape[] {
  if (cusps.length !== 12) return []
  const { zodiacInner, houseRingInner, aspectCircle, radius } = frame
  // A little inwards: the degree scale takes the outer edge.
  const middle = (houseRingInner + zodiacInner - 0.012 * radius) / 2
  const houses = cusps.map((cusp, i) => ({ cusp, arc: forwardArcDegrees(cusp, cusps[(i + 1) % 12]!) }))
  const numbers = houses.map(({ cusp, arc }, i): Shape => {
    const longitude = normalizeDegrees(cusp + arc / 2)
    return {
      text: String(i + 1),
      ...wheelPointAt(frame, middle, longitude),
      size: Math.min(18, Math.max(12, radius * 0.065)) * 0.76,
      weight: 600,
      fill: skin.houseNumbers[Math.floor(longitude / 30) % skin.houseNumbers.length]!,
    }
  })
  /** Degrees and minutes on both sides of the line, to be read from the left or from above. */
  const cuspDegrees = houses.flatMap(({ cusp, arc }, i): readonly Shape[] => {
    if (Math.min(arc, houses[(i + 11) % 12]!.arc) < ROOMY_HOUSE) return []
    const [degree, minute] = formatDegreesMinutes(degreeInSign(cusp)).split('°')
    const sides = [-3, 3].map((aside) => wheelPointAt(frame, middle, cusp + aside))
    const [first, second] = sides.toSorted((a, b) => 2 * (a.x - b.x) + a.y - b.y) as [Point, Point]
    return [
      { text: `${degree}°`, ...first },
      { text: minute!, ...second },
    ].map((text) => ({
      ...text,
      size: 7.2,
      weight: 500,
      fill: skin.cuspDegree,
    }))
  })
  return [
    { path: circles(frame, zodiacInner, houseRingInner), fill: skin.houseRing },
    { path: circles(frame, houseRingInner), stroke: skin.line, strokeWidth: 0.8 },
    { path: rays(frame, aspectCircle, zodiacInner, cusps), stroke: skin.line, strokeWidth: 0.6 },
    ...(config.showHouseNumbers ? numbers : []),
    ...(config.cuspDegrees ? cuspDegrees : []),
  ]
}
