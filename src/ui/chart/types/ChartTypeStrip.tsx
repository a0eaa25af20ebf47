import type { AppChartType } from '../../../astro/core/chartTypes'
import { IconSquareButton } from '../../kit/controls/buttons'
import { openLater } from '../../kit/later'
import { useCurrentInMiddle } from '../useCurrentInMiddle'
import { quickChartTypes, quickKeyOf } from './quickChartTypes'
import css from './ChartTypeStrip.module.css'

const showChartTypes = openLater(async () => (await import('./ChartTypeSheet')).showChartTypes)

interface ChartTypeStripProps {
  readonly current: AppChartType
  readonly onChoose: (type: AppChartType) => void
}

/** The common chart types in one line, the current one in its middle; the button behind them shows all. */
export function ChartTypeStrip({ current, onChoose }: ChartTypeStripProps) {
  const currentKey = quickKeyOf(current)
  const tabs = useCurrentInMiddle<HTMLDivElement>(currentKey)
  return (
    <nav className={css.strip} aria-label="星盘类型" data-key="quick-mode-tabs">
      <div ref={tabs} className={css.tabs} data-key="quick-mode-chart-list">
        {quickChartTypes(current).map(({ type, key, label }) => (
          <button
            key={key}
            type="button"
            aria-current={key === currentKey}
            onClick={() => onChoose(type)}
            className={css.tab}
            data-key={`chart-type-top-${key}`}
          >
            {label}
          </button>
        ))}
      </div>
      <IconSquareButton
        label="更多星盘类型"
        icon="chartTypes"
        onClick={() => void showChartTypes(current).then((type) => type && onChoose(type))}
        data-key="open-chart-type-selector"
      />
    </nav>
  )
}
