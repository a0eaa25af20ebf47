import type { AppChartType } from '../../astro/core/chartTypes'
import { PrimaryButton, TextButton } from '../kit/buttons'
import css from './ChartPage.module.css'
import { CHART_VIEWS } from './chartViews'
import { ChartHeader, type ChartHeaderProps } from './header/ChartHeader'
import type { NatalPanelProps } from './NatalPanel'
import { NoticeCard } from './NoticeCard'
import { ChartTypeStrip } from './types/ChartTypeStrip'

export interface ChartPageProps extends ChartHeaderProps {
  readonly chartType: AppChartType
  readonly onChooseType: (type: AppChartType) => void
  readonly content: ChartPageContent
}

export type ChartPageContent =
  | ({
      readonly state: 'shown'
      /** Stand above the wheel, the most important first. */
      readonly notes: readonly string[]
    } & ShownChart)
  | { readonly state: 'busy' }
  | { readonly state: 'failed'; readonly message: string; readonly onRetry: () => void }

type ShownChart = Omit<NatalPanelProps, 'chartType' | 'isOwn'>

/** The chart tab: whose chart it is, which kind, and the chart with all that can be said of it. */
export function ChartPage({ chartType, onChooseType, content, ...header }: ChartPageProps) {
  return (
    <div className={css.page} data-key="chart-workspace-scroll">
      <ChartHeader {...header} />
      <ChartTypeStrip current={chartType} onChoose={onChooseType} />
      {content.state === 'shown' ? (
        <Chart {...content} chartType={chartType} isOwn={header.people[0]?.relationship === 'self'} />
      ) : (
        <Standby content={content} onSwitchPerson={header.onSwitchPerson} />
      )}
    </div>
  )
}

function Chart({ notes, ...shown }: NatalPanelProps & { readonly notes: readonly string[] }) {
  const Panel = CHART_VIEWS[shown.chartType].open?.Panel
  return (
    <>
      {notes.length > 0 && (
        <div className={css.notes}>
          <NoticeCard notes={notes} />
        </div>
      )}
      {/* Selections end with the chart; the stored drawing and its chart are one. */}
      {Panel && <Panel key={shown.model.metadata.chartInputHash} {...shown} />}
    </>
  )
}

interface StandbyProps {
  readonly content: Exclude<ChartPageContent, { state: 'shown' }>
  readonly onSwitchPerson: () => void
}

/** What stands in the place of a chart. */
function Standby({ content, onSwitchPerson }: StandbyProps) {
  return (
    <div className={css.standby} data-state={content.state}>
      <div className={css.outline} />
      {content.state === 'busy' && <p role="status">正在计算星盘…</p>}
      {content.state === 'failed' && (
        <>
          <p role="alert">{content.message}</p>
          <PrimaryButton compact label="重试" icon="retry" onClick={content.onRetry} />
          <TextButton label="选择其他档案" onClick={onSwitchPerson} />
        </>
      )}
    </div>
  )
}
