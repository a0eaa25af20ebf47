import type { ChartResult } from '../../../astro/charts/chartResult'
import { settingsLabelRowsOf } from '../../../astro/charts/settingsLabels'
import { factSection, type Section } from './section'

/** Under which settings the chart was computed. */
export function settingsSection({ input, core }: ChartResult): Section {
  const facts = settingsLabelRowsOf(input.settings, core.effectiveHouseSystem)
  return factSection({ id: 'settings', label: '参数', title: '计算口径' }, '当前值', facts)
}
