import type { ReactNode } from 'react'
import { type AppChartType, CHART_TYPES } from '../../astro/core/chartTypes'
import type { ChartTypeSettings } from '../../astro/core/settings/chartSettings'
import { PrimaryButton, TextButton } from '../kit/controls/buttons'
import { viewLater } from '../kit/later'
import type { ChosenSettings } from '../settings/ChosenSettings'
import { SettingsBar } from '../settings/SettingsBar'
import { ChartPanel } from './ChartPanel'
import type { ChartFailure, DrawnChart } from './DrawnChart'
import { ChartHeader, type ChartHeaderProps } from './header/ChartHeader'
import { MissingBirthTime } from './MissingBirthTime'
import { NoticeCard } from './NoticeCard'
import type { AskedTarget, ChosenTarget } from './target/AskedTarget'
import { ChartTypeStrip } from './types/ChartTypeStrip'
import css from './ChartPage.module.css'

const TargetLine = viewLater(async () => (await import('./target/TargetLine')).TargetLine)

interface ChartPageProps extends ChartHeaderProps {
  readonly chartType: AppChartType
  readonly onChooseType: (type: AppChartType) => void
  /** Nothing until there is one. */
  readonly drawn?: DrawnChart
  /** Why there is none, or why a stored drawing stands without its chart. */
  readonly failure?: ChartFailure
  /** Nothing while something is missing for the chart. */
  readonly target?: AskedTarget
  readonly onChooseTarget: (chosen: ChosenTarget) => void
  /** The type needs a birth time, and the person has none. */
  readonly isTimeMissing?: boolean
  readonly settings: ChartTypeSettings
  readonly onChooseSettings: (chosen: ChosenSettings) => void
  /** Ways to what can be read about the people of the chart. */
  readonly reports?: ReactNode
}

/** The chart tab: whose chart it is, which kind, and the chart with all that can be said of it. */
export function ChartPage(props: ChartPageProps) {
  const { chartType, onChooseType, drawn, failure, settings, onChooseSettings, ...rest } = props
  const { target, onChooseTarget, isTimeMissing = false, reports, ...header } = rest
  const notes = [
    // The last chart stands in for one that could not be made under other settings.
    ...(drawn?.chart && failure ? [failure.message] : []),
    ...(drawn?.model.metadata.userNotes ?? []),
  ]
  return (
    <div className={css.page} data-key="chart-workspace-scroll">
      <ChartHeader {...header} />
      <ChartTypeStrip current={chartType} onChoose={onChooseType} />
      {notes.length > 0 && (
        <div className={css.notes}>
          <NoticeCard notes={notes} />
        </div>
      )}
      {target && CHART_TYPES[chartType].target.length > 0 && (
        <div className={css.target}>
          <TargetLine chartType={chartType} target={target} onChoose={onChooseTarget} />
        </div>
      )}
      <div className={css.settings}>
        <SettingsBar
          settings={settings}
          // A transit has a time of its own.
          hasBirthTime={drawn?.chart?.input.birth.timeKnown ?? header.people.every((one) => one.timeKnown)}
          onChoose={onChooseSettings}
        />
      </div>
      {drawn ? (
        <ChartPanel
          key={drawn.model.metadata.chartInputHash} // selections end with the chart
          drawn={drawn}
          failure={failure}
          display={settings.display}
          isOwn={header.people[0]?.relationship === 'self'}
          reports={reports}
        />
      ) : isTimeMissing ? (
        <MissingBirthTime chartType={chartType} onEdit={() => header.onEditPerson(header.people[0]!)} />
      ) : (
        <Standby failure={failure} onSwitchPerson={header.onSwitchPerson} />
      )}
    </div>
  )
}

interface StandbyProps {
  readonly failure?: ChartFailure
  readonly onSwitchPerson: () => void
}

/** What stands in the place of a chart. */
function Standby({ failure, onSwitchPerson }: StandbyProps) {
  return (
    <div className={css.standby} data-busy={!failure}>
      <div className={css.outline} />
      {failure ? (
        <>
          <p role="alert">{failure.message}</p>
          <PrimaryButton compact label="重试" icon="retry" onClick={failure.onRetry} />
          <TextButton label="选择其他档案" onClick={onSwitchPerson} />
        </>
      ) : (
        <p role="status">正在计算星盘…</p>
      )}
    </div>
  )
}
