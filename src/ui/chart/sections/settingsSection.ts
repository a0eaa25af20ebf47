import type { ChartResult } from '../../../astro/charts/chartResult'
import { settingsLabelRowsOf } from '../../../astro/charts/settingsLabels'
import { column, type Section } from './section'

/** Under which settings the chart was computed. */
export function settingsSection({ input, core }: ChartResult): Section {
  return {
    id: 'settings',
    label: '参数',
    title: '计算口径',
    columns: [column('项目', 1), column('当前值', 2.2)],
    rows: settingsLabelRowsOf(input.settings, core.effectiveHouseSystem).map((cells) => ({ cells })),
    empty: '',
  }
}
