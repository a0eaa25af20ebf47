import { useMemo } from 'react'
import type { ChartResult } from '../../astro/charts/chartResult'
import { elementEnergy } from '../../astro/charts/elementEnergy'
import type { AppChartType } from '../../astro/core/chartTypes'
import type { ChartDisplayPreferences } from '../../astro/core/settings/displaySettings'
import { EnergyCard } from './energy/EnergyCard'
import { ExportButton } from './export/ExportButton'
import { LightRelations } from './lightRelations/LightRelations'
import { natalSections } from './sections/natalSections'
import { SectionList } from './sections/SectionList'
import css from './NatalData.module.css'

interface NatalDataProps {
  readonly chartType: AppChartType
  readonly chart: ChartResult
  readonly display: ChartDisplayPreferences
  /** The chart is the reader's own. */
  readonly isOwn: boolean
}

/** Everything that was computed, told and in tables. */
export function NatalData({ chartType, chart, display, isOwn }: NatalDataProps) {
  const sections = useMemo(
    () => [
      ...natalSections(chart, display),
      { id: 'rays', label: '光线', title: '光线关系', view: <LightRelations chart={chart} /> },
    ],
    [chart, display],
  )
  return (
    <div className={css.data}>
      <div className={css.energy}>
        <EnergyCard energy={elementEnergy(chart)} isOwn={isOwn} />
      </div>
      <SectionList sections={sections} />
      <footer className={css.footer}>
        <ExportButton chart={chart} chartType={chartType} />
        <p>仅供娱乐 · 计算结果以当前保存的设置快照为准</p>
      </footer>
    </div>
  )
}
