import { derived, flag, list, oneOf, optional, record, type RecordOf, text } from '../../base/record'
import type { ChartCore } from '../core/sky/chartCore'

/** Whether a chart is one of the day or of the night, and how sure that is. */
export const sectDetermination = record({
  /** Absent without a birth time. */
  isDayChart: optional(flag()),
  label: derived(sectLabel),
  method: oneOf('time-unknown', 'sun-house-above-horizon', 'local-clock-fallback'),
  confidence: oneOf('none', 'low', 'high'),
  warnings: list(text()),
})
export type SectDetermination = RecordOf<typeof sectDetermination>

export function sectLabel({ isDayChart }: { readonly isDayChart?: boolean }): string {
  if (isDayChart === undefined) return '未知'
  return isDayChart ? '昼生' : '夜生'
}

export function determineSect(core: ChartCore): SectDetermination {
  if (!core.input.birth.timeKnown)
    return {
      method: 'time-unknown',
      confidence: 'none',
      warnings: ['出生时间未知，不能可靠判断昼夜宗派。'],
    }
  if (core.isDay !== undefined)
    return { isDayChart: core.isDay, method: 'sun-house-above-horizon', confidence: 'high', warnings: [] }
  const { hour } = core.snapshot.inputSummary.time.localTime
  return {
    isDayChart: hour >= 6 && hour < 18,
    method: 'local-clock-fallback',
    confidence: 'low',
    warnings: ['缺少太阳宫位，以当地 06:00-18:00 粗略判断昼夜，仅供降级参考。'],
  }
}
