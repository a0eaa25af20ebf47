import type { NatalChartResult } from '../../astro/charts/natalChartResult'
import type { ChartRenderModel } from '../../astro/charts/render/renderModel'
import type { AppChartType } from '../../astro/core/chartTypes'
import type { ChartDisplayPreferences } from '../../astro/core/settings/displaySettings'
import type { DaylightInfo } from '../../astro/techniques/planets/planetaryHours'
import { TextButton } from '../kit/controls/buttons'
import { openLater, viewLater } from '../kit/later'
import { DaylightCard } from './wheel/DaylightCard'
import { WheelStage } from './wheel/WheelStage'
import css from './NatalPanel.module.css'

const showAnalysis = openLater(async () => (await import('./analysis/AnalysisPage')).showAnalysis)
const NatalData = viewLater(async () => (await import('./NatalData')).NatalData)

/** A chart on the screen; only its drawing outlives a restart, and stands alone until the rest is computed. */
export interface DrawnChart {
  readonly model: ChartRenderModel
  readonly chart?: NatalChartResult
  readonly daylight?: DaylightInfo
}

export interface ChartFailure {
  readonly message: string
  readonly onRetry: () => void
}

export interface NatalPanelProps {
  readonly chartType: AppChartType
  readonly drawn: DrawnChart
  readonly failure?: ChartFailure
  readonly display: ChartDisplayPreferences
  /** The chart is the reader's own. */
  readonly isOwn: boolean
}

/** Natal charts, modern and classical: the wheel, and below it everything that was computed. */
export function NatalPanel({ chartType, drawn, failure, display, isOwn }: NatalPanelProps) {
  const { model, chart, daylight } = drawn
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
          onAnalyse={chart && (() => void showAnalysis(chart))}
        />
      </div>
      {chart ? (
        <NatalData {...{ chartType, chart, display, isOwn }} />
      ) : (
        <div className={css.waiting} role="status">
          <p>{failure?.message ?? '正在计算盘面数据…'}</p>
          {failure && <TextButton label="重试" icon="retry" emphasis onClick={failure.onRetry} />}
        </div>
      )}
    </div>
  )
}
