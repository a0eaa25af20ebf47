import type { ChartTypeSettings } from '../../astro/core/settings/chartSettings'

/** A working copy of the settings, as every view in this room takes it. */
export interface Draft {
  readonly settings: ChartTypeSettings
  readonly onChange: (settings: ChartTypeSettings) => void
  /** Without a birth time some points have no place. */
  readonly hasBirthTime: boolean
  readonly place: 'sheet' | 'centre'
}
