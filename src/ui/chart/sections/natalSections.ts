import type { ChartResult } from '../../../astro/charts/chartResult'
import { chartPointAspects } from '../../../astro/charts/pointAspects'
import type { ChartDisplayPreferences } from '../../../astro/core/settings/displaySettings'
import { antisciaSection } from './antisciaSection'
import { aspectSection } from './aspectSection'
import { accidentalDignitySection, essentialDignitySection } from './dignitySections'
import { fixedStarSection } from './fixedStarSection'
import { houseBodySection, houseRulerSection } from './houseSections'
import { lotSection } from './lotSection'
import { hamburgSection, planetSection, pointSection } from './positionSections'
import type { Section } from './section'
import { specialStateSection } from './specialStateSection'

/** Everything below the wheel of a natal chart, in the order of the page. */
export function natalSections(chart: ChartResult, display: ChartDisplayPreferences): readonly Section[] {
  return [
    planetSection(chart),
    pointSection(chart),
    hamburgSection(chart),
    lotSection(chart, display.showMoreArabicLots),
    display.showFixedStars && fixedStarSection(chart),
    houseRulerSection(chart),
    houseBodySection(chart),
    aspectSection(chartPointAspects(chart)),
    essentialDignitySection(chart),
    accidentalDignitySection(chart),
    specialStateSection(chart),
    antisciaSection(chart),
  ].filter((section) => !!section)
}
