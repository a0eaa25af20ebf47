import type { ChartDisplayPreferences } from '../../astro/core/settings/displaySettings'
import { drawsAspectLines, planetLabelsOf } from '../../astro/core/settings/editDisplay'

export type WheelRenderConfig = ReturnType<typeof buildWheelRenderConfig>

/** The switches that drawing reads, from the appearance that a person chose. */
export function buildWheelRenderConfig(display: ChartDisplayPreferences) {
  return {
    drawAspectLines: drawsAspectLines(display),
    showHouseNumbers: display.showHouseNumbers,
    showRetrogradeMarker: display.showRetrogradeMarker,
    compact: display.density === 'compact',
    weightedStroke: display.aspectStrokeMode === 'weighted',
    showAspectIcons: display.showAspectIcons,
    cuspDegrees: display.zodiacDisplayMode === 'houseCuspDegrees',
    showZodiacSeparators: display.showZodiacSeparators,
    planetColorMode: display.planetColorMode,
    planetLabelMode: planetLabelsOf(display),
    showTermsOnWheel: display.showTermsOnWheel,
    termsSystem: display.termsSystem,
    showFixedStars: display.showFixedStars,
  } as const
}
