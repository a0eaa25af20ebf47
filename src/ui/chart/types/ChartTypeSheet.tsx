import { type AppChartType, CHART_TYPES } from '../../../astro/core/chartTypes'
import { keysOf } from '../../../base/tables'
import { Icon } from '../../kit/graphics/Icon'
import { BottomSheetFrame } from '../../kit/views/frames'
import { showAppBottomSheet } from '../../kit/views/openViews'
import { CHART_VIEWS } from '../chartViews'
import css from './ChartTypeSheet.module.css'

export function showChartTypes(current: AppChartType): Promise<AppChartType | undefined> {
  return showAppBottomSheet<AppChartType>((close) => <ChartTypeSheet current={current} onChoose={close} />)
}

interface ChartTypeSheetProps {
  readonly current: AppChartType
  readonly onChoose: (type: AppChartType) => void
}

function ChartTypeSheet({ current, onChoose }: ChartTypeSheetProps) {
  return (
    <BottomSheetFrame title="选择星盘类型">
      <div className={css.grid} data-key="chart-type-selector-grid">
        {keysOf(CHART_TYPES).map((type) => (
          <button
            key={type}
            type="button"
            aria-current={type === current}
            onClick={() => onChoose(type)}
            className={css.tile}
            data-key={`chart-type-option-${type}`}
          >
            <Icon name={CHART_VIEWS[type].icon} size={18} />
            {CHART_TYPES[type].shortName}
          </button>
        ))}
      </div>
    </BottomSheetFrame>
  )
}
