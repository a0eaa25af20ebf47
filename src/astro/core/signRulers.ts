import type { AstroObject } from './astroObjects'
import type { ChartTraditionMode } from './calculationModes'
import type { ChartCalculationSettings } from './chartInput'
import { MODERN_RULERS, ZODIAC_SIGNS, type ZodiacSign } from './zodiacSigns'

/** Who rules a sign: the modern ruler first, where there is one, and always the traditional one. */
export function signRulers(sign: ZodiacSign, tradition: ChartTraditionMode): readonly AstroObject[] {
  const modernRulers: Partial<Record<ZodiacSign, AstroObject>> = MODERN_RULERS
  const modern = tradition === 'modern' ? modernRulers[sign] : undefined
  const { ruler } = ZODIAC_SIGNS[sign]
  return modern ? [modern, ruler] : [ruler]
}

/** A chart without any of the modern rulers is read like a classical one, whatever its settings call it. */
export function rulerTraditionOf({
  traditionMode,
  objects,
}: Pick<ChartCalculationSettings, 'traditionMode' | 'objects'>): ChartTraditionMode {
  return Object.values(MODERN_RULERS).some((ruler) => objects.includes(ruler)) ? traditionMode : 'classical'
}
