import type { ComponentType } from 'react'
import { natalChart } from '../../astro/charts/natalChart'
import type { AppChartType } from '../../astro/core/chartTypes'
import type { IconName } from '../kit/icons'
import { NatalPanel, type NatalPanelProps } from './NatalPanel'

interface ChartView {
  readonly icon: IconName
  /** Only what has both can be opened. */
  readonly open?: {
    readonly calculate: typeof natalChart
    readonly Panel: ComponentType<NatalPanelProps>
  }
}

const natal = { calculate: natalChart, Panel: NatalPanel }

/** What a screen adds to the chart types. */
export const CHART_VIEWS: Readonly<Record<AppChartType, ChartView>> = {
  natal: { icon: 'chart', open: natal },
  classicalAdvanced: { icon: 'classical', open: natal },
  vedic: { icon: 'vedic' },
  transit: { icon: 'transit' },
  mundane: { icon: 'mundane' },
  secondaryProgression: { icon: 'secondaryProgression' },
  tertiaryProgression: { icon: 'tertiaryProgression' },
  solarArc: { icon: 'solarArc' },
  solarReturn: { icon: 'sun' },
  lunarReturn: { icon: 'moon' },
  profection: { icon: 'time' },
  firdaria: { icon: 'firdaria' },
  duodecimal: { icon: 'duodecimal' },
  thirteenth: { icon: 'thirteenth' },
  relocation: { icon: 'place' },
  draconic: { icon: 'draconic' },
  harmonic: { icon: 'harmonic' },
  synastry: { icon: 'people' },
  composite: { icon: 'composite' },
  davison: { icon: 'davison' },
}

export function canOpen(type: AppChartType): boolean {
  return CHART_VIEWS[type].open !== undefined
}
