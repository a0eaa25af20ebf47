import type { WheelRenderConfig } from '../renderConfig'
import { circles, type Shape, sparkle } from '../shape'
import type { ResolvedSkin } from '../skins/resolveSkin'
import { type WheelFrame, wheelPointAt } from '../wheelFrame'
import type { WheelInput } from '../wheelInput'
import { WHEEL_KINDS } from '../wheelKinds'
import { houseRing } from './houseRing'
import { profectionRings } from './profectionRings'
import { signSymbols, zodiacBand } from './zodiacRing'

/** What lies under everything else: disc, houses, signs, and what surrounds them. */
export function wheelGround(
  frame: WheelFrame,
  /** Radii of the circles under the tracks. */
  trackCircles: readonly number[],
  { kind, cusps, traditionMode, profections = [], fixedStars = [] }: WheelInput,
  config: WheelRenderConfig,
  skin: ResolvedSkin,
): readonly Shape[] {
  const stars = config.showFixedStars ? fixedStars : []
  return [
    { path: circles(frame, stars.length > 0 ? frame.size / 2 - 1 : frame.radius), fill: skin.disc },
    ...stars.map(({ longitude }) => ({
      path: sparkle(wheelPointAt(frame, frame.radius + 4.5, longitude), 3.2),
      fill: skin.ink,
    })),
    ...houseRing(frame, cusps, config, skin),
    { path: circles(frame, ...trackCircles), stroke: skin.line, strokeWidth: 0.5 },
    ...zodiacBand(frame, config, skin),
    ...(WHEEL_KINDS[kind].bare ? [] : signSymbols(frame, traditionMode, skin)),
    ...(kind === 'profection' ? profectionRings(frame, profections, skin) : []),
  ]
}
