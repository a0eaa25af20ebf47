import { useMemo } from 'react'
import { elementEnergy } from '../../astro/charts/elementEnergy'
import type { NatalChartResult } from '../../astro/charts/natalChartResult'
import { aspectChartPoints, chartPointAspects } from '../../astro/charts/pointAspects'
import type { ChartRenderModel } from '../../astro/charts/render/renderModel'
import type { AppChartType } from '../../astro/core/chartTypes'
import type { ChartDisplayPreferences } from '../../astro/core/settings/displaySettings'
import type { DaylightInfo } from '../../astro/techniques/planets/planetaryHours'
import { buildBasicChartReading } from '../../reports/framework/basicReading'
import { TextButton } from '../kit/buttons'
import { showPage } from '../kit/openViews'
import { AnalysisPage } from './analysis/AnalysisPage'
import { EnergyCard } from './energy/EnergyCard'
import { ExportButton } from './export/ExportButton'
import css from './NatalPanel.module.css'
import { natalSections } from './sections/natalSections'
import { SectionList } from './sections/SectionList'
import { settingsSection } from './sections/settingsSection'
import { DaylightCard } from './wheel/DaylightCard'
import { WheelStage } from './wheel/WheelStage'

export interface NatalPanelProps {
  readonly chartType: AppChartType
  /** Drawn at once, also when it was stored long ago. */
  readonly model: ChartRenderModel
  /** What tables and readings are made of; absent while the ephemeris loads. */
  readonly chart?: NatalChartResult
  /** Why a stored drawing stands without its chart. */
  readonly failure?: { readonly message: string; readonly onRetry: () => void }
  readonly daylight?: DaylightInfo
  readonly display: ChartDisplayPreferences
  /** The chart is the reader's own. */
  readonly isOwn: boolean
}

/** Natal charts, modern and classical: the wheel, and below it everything that was computed. */
export function NatalPanel(props: NatalPanelProps) {
  const { chartType, model, chart, failure, daylight, display, isOwn } = props
  const sections = useMemo(() => chart && natalSections(chart, display), [chart, display])
  const analyse = chart && (() => void showAnalysis(chart))
  return (
    <div className={css.panel}>
      <div className={css.stage}>
        <WheelStage
          model={model}
          chart={chart}
          display={display}
          daylight={
            daylight && (
              <DaylightCard
                daylight={daylight}
                isApproximate={chart?.input.birth.timeAccuracy === 'approximate'}
              />
            )
          }
          onAnalyse={analyse}
        />
      </div>
      {chart && sections ? (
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
      ) : (
        <div className={css.waiting} role="status">
          <p>{failure?.message ?? '正在计算盘面数据…'}</p>
          {failure && <TextButton label="重试" icon="retry" emphasis onClick={failure.onRetry} />}
        </div>
      )}
    </div>
  )
}

export function showAnalysis(chart: NatalChartResult): Promise<void> {
  const analysis = {
    reading: buildBasicChartReading(chart),
    aspects: chartPointAspects(chart),
    points: aspectChartPoints(chart.core).map(({ object }) => object),
    settings: settingsSection(chart),
  }
  return showPage(() => <AnalysisPage {...analysis} />)
}
