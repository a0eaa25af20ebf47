import { ASTRO_OBJECTS, type AstroObject } from '../../../astro/core/astroObjects'
import { termRulerAt } from '../../../astro/core/bounds'
import { signOf } from '../../../astro/core/zodiacSigns'
import type { WheelRenderConfig } from '../renderConfig'
import type { ResolvedSkin } from '../skins/resolveSkin'
import type { WheelBodyPoint } from '../wheelInput'

const DAY_SECT: readonly AstroObject[] = ['sun', 'jupiter', 'saturn']
const NIGHT_SECT: readonly AstroObject[] = ['moon', 'venus', 'mars']

/** The colour of a body's symbol, by the rule that the person chose. */
export function bodyGlyphColor(
  { object, longitude, retrograde }: WheelBodyPoint,
  { planetColorMode, termsSystem }: WheelRenderConfig,
  skin: ResolvedSkin,
): string {
  switch (planetColorMode) {
    case 'natural':
      return skin.bodies[object]
    case 'byZodiac':
      return skin.bodiesBySign[signOf(longitude)]
    case 'byMotion':
      if (!ASTRO_OBJECTS[object].planetary) return skin.bodies[object]
      return retrograde ? skin.retrograde : skin.direct
    case 'byBoundRuler':
      return skin.bodies[termRulerAt(longitude, termsSystem)]
    case 'monochrome':
      return skin.monochrome
    case 'bySect':
      if (DAY_SECT.includes(object)) return skin.daySect
      return NIGHT_SECT.includes(object) ? skin.nightSect : skin.noSect
  }
}
