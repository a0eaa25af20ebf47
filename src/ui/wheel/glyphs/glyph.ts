import type { AspectType } from '../../../astro/core/aspectTypes'
import type { ChartPointId } from '../../../astro/core/chartPoints'
import type { ZodiacSign } from '../../../astro/core/zodiacSigns'
import { rounded } from '../../../base/rounded'
import { ASPECT_GLYPHS } from './aspectGlyphs'
import { BODY_GLYPHS } from './bodyGlyphs'
import { SIGN_GLYPHS } from './signGlyphs'

export type GlyphKey = ChartPointId | ZodiacSign | AspectType

/**
 * Every symbol of the application, as a stroked path in a square of 20 units around its centre,
 * x to the right and y down. A circle of ten units holds the ink of each.
 */
export const GLYPHS: Readonly<Record<GlyphKey, string>> = { ...BODY_GLYPHS, ...SIGN_GLYPHS, ...ASPECT_GLYPHS }

type Fit = readonly [scale: number, x: number, y: number]
const AS_DRAWN: Fit = [1, 0, 0]

/** What makes drawings of different build look equally large and well centred. */
const FITS: Partial<Record<GlyphKey, Fit>> = {
  sun: [0.96, 0, 0],
  moon: [0.98, 0.2, 0],
  mercury: [0.96, 0, 0.2],
  venus: [0.96, 0, 0],
  mars: [0.96, 0, 0],
  jupiter: [0.94, 0, 0],
  saturn: [0.94, 0, 0],
  uranus: [0.93, 0, 0],
  neptune: [0.93, 0, 0],
  pluto: [0.92, 0, 0.2],
  trueNode: [0.94, 0, 0],
  meanNode: [0.94, 0, 0],
  southNode: [0.94, 0, 0],
  partOfFortune: [0.96, 0, 0],
  aries: [0.94, 0, 0.2],
  taurus: [0.94, 0, 0.2],
  gemini: [0.95, 0, 0],
  cancer: [0.93, 0, 0],
  leo: [0.93, -0.1, 0],
  virgo: [0.9, -0.2, 0],
  libra: [0.94, -0.3, 0.25],
  scorpio: [0.9, -0.3, 0],
  sagittarius: [0.91, 0, 0],
  capricorn: [0.9, -0.1, -0.25],
  aquarius: [0.91, 0, 0],
  pisces: [0.92, 0, -0.35],
}

interface PlacedGlyph {
  readonly path: string
  readonly transform: string
  /** In the drawing's own units. */
  readonly strokeWidth: number
}

/** A glyph of `size` pixels around a point; its lines are `lineWidth` wide whatever its size. */
export function placeGlyph(
  key: GlyphKey,
  { x, y }: { readonly x: number; readonly y: number },
  size: number,
  lineWidth: number,
): PlacedGlyph {
  const unit = size / 20
  const [scale, right, down] = FITS[key] ?? AS_DRAWN
  return {
    path: GLYPHS[key],
    transform: `translate(${round(x + right * unit)} ${round(y + down * unit)}) scale(${round(unit * scale)})`,
    strokeWidth: round(lineWidth / unit),
  }
}

const round = (value: number) => rounded(value, 3)
