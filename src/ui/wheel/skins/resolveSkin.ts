import { ASPECT_ORDER, type AspectType } from '../../../astro/core/aspectTypes'
import { type AstroObject, OBJECT_ORDER } from '../../../astro/core/astroObjects'
import { CHART_SKINS, type ChartSkin, type ChartSkinId } from './chartSkins'
import { legible, mix, over } from './legible'
import { aspectColor } from './WheelStyle'

const INK = '#232b31'
/** Contrast that a symbol, a mark or a cusp line needs, and that small digits need. */
const MARK = 3
const DIGITS = 4.5

export type ResolvedSkin = ReturnType<typeof resolveSkin>

/** A skin as it is drawn: every colour can be seen on the ground where it is used. */
export function resolveSkin(id: ChartSkinId) {
  const { dark, style }: ChartSkin = CHART_SKINS[id]
  const disc = style.discFill
  const signBand = style.signBandFill
  const houseRing = over(style.houseRingFill, disc)
  const onDisc = (colour: string) => legible(colour, disc, MARK)
  const bodyColor = (object: AstroObject) => style.planetColors[object] ?? (dark ? style.leaderColor : INK)
  const bodies = (ground: string) =>
    Object.fromEntries(
      OBJECT_ORDER.map((object) => [object, legible(bodyColor(object), ground, MARK)]),
    ) as Record<AstroObject, string>
  return {
    glyphBaseSize: style.glyphBaseSize,
    degreeTextSize: style.degreeTextSize,
    disc,
    signBand,
    houseRing,
    line: onDisc(style.lineColor),
    tick: legible(style.tickColor, signBand, MARK),
    ink: onDisc(style.leaderColor),
    cuspDegree: legible(style.cuspDegreeColor, houseRing, DIGITS),
    /** By element, on the sign band, in the house ring and on the disc. */
    signs: style.elementColors.map((colour) => legible(colour, signBand, MARK)),
    houseNumbers: style.elementColors.map((colour) => legible(colour, houseRing, DIGITS)),
    elements: style.elementColors.map(onDisc),
    bodies: bodies(disc),
    rulers: bodies(signBand),
    aspects: Object.fromEntries(
      ASPECT_ORDER.map((type) => [type, onDisc(aspectColor(style, type))]),
    ) as Record<AspectType, string>,
    asc: onDisc('#eb747d'),
    mc: onDisc('#e3ad43'),
    direct: onDisc('#28776f'),
    retrograde: onDisc('#a23b3b'),
    monochrome: onDisc('#30353a'),
    daySect: onDisc('#9a5a2d'),
    nightSect: onDisc('#3f6f91'),
    noSect: onDisc('#4f5a61'),
    /** A span of a profection that is not running, and the ground of one that is. */
    quietOnBand: legible(mix(signBand, style.leaderColor, 0.38), signBand, MARK),
    active: legible('#45b7f2', '#ffffff', MARK),
    /** A colour of the wheel for the digits beside a symbol. */
    digits: (colour: string) => legible(colour, disc, DIGITS),
  }
}
