import type { AppChartType } from '../../astro/core/chartTypes'
import type { ChartDisplayPreferences } from '../../astro/core/settings/displaySettings'
import { TextButton } from '../kit/controls/buttons'
import { openLater, viewLater } from '../kit/later'
import type { ChartFailure, DrawnChart } from './DrawnChart'
import { WheelStage } from './wheel/WheelStage'
import css from './NatalPanel.module.css'

const showAnalysis = openLater(async () => (await import('./analysis/AnalysisPage')).showAnalysis)
const NatalData = viewLater(async () => (await import('./NatalData')).NatalData)

interface NatalPanelProps {
  readonly chartType: AppChartType
  readonly drawn: DrawnChart
  readonly failure?: ChartFailure
  readonly display: ChartDisplayPreferences
  /** The chart is the reader's own. */
  readonly isOwn: boolean
}

/** Natal charts, modern and classical: the wheel, and below it everything that was computed. */
export function NatalPanel({ chartType, drawn, failure, display, isOwn }: NatalPanelProps) {
  const { chart } = drawn
  return (
    <div className={css.panel}>
      <div className={css.stage}>
        <WheelStage drawn={drawn} display={display} onAnalyse={chart && (() => void showAnalysis(chart))} />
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
