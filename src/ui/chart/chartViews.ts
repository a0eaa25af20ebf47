import type { AppChartType } from '../../astro/core/chartTypes'
import type { IconName } from '../kit/graphics/icons'
import { NatalPanel } from './NatalPanel'

/** The chart types that can be opened; `computeChart` has the calculation of each. */
export const CHART_PANELS = {
  natal: NatalPanel,
  classicalAdvanced: NatalPanel,
} satisfies Partial<Record<AppChartType, unknown>>
export type OpenChartType = keyof typeof CHART_PANELS

export function canOpen(type: AppChartType): type is OpenChartType {
  return type in CHART_PANELS
}

export const CHART_ICONS: Readonly<Record<AppChartType, IconName>> = {
  natal: 'chart',
  classicalAdvanced: 'classical',
  vedic: 'vedic',
  transit: 'transit',
  mundane: 'mundane',
  secondaryProgression: 'secondaryProgression',
  tertiaryProgression: 'tertiaryProgression',
  solarArc: 'solarArc',
  solarReturn: 'sun',
  lunarReturn: 'moon',
  profection: 'time',
  firdaria: 'firdaria',
  duodecimal: 'duodecimal',
  thirteenth: 'thirteenth',
  relocation: 'place',
  draconic: 'draconic',
  harmonic: 'harmonic',
  synastry: 'people',
  composite: 'composite',
  davison: 'davison',
}
