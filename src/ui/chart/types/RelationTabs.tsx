import { type AppChartType, CHART_TYPES } from '../../../astro/core/chartTypes'
import { SegmentedChoice } from '../../kit/controls/choices'

const OPTIONS = (['synastry', 'composite', 'davison'] as const).map((value) => ({
  value,
  label: CHART_TYPES[value].name,
  'data-key': `relation-chart-tab-${value}`,
}))

interface RelationTabsProps {
  readonly current: AppChartType
  readonly onChoose: (type: AppChartType) => void
}

/** The three charts that two people have in common. */
export function RelationTabs({ current, onChoose }: RelationTabsProps) {
  return (
    <SegmentedChoice<AppChartType>
      label="合盘"
      options={OPTIONS}
      value={current}
      onChange={onChoose}
      data-key="relation-chart-tabs"
    />
  )
}
