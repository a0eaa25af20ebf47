import { derived, list, optional, flag, record, type RecordOf, text } from '../../base/record'

const SECT_LABELS = { day: '昼生', night: '夜生', unknown: '未知' } as const

/** Whether a chart is one of the day or of the night, and how sure that is. */
export const sectDetermination = record({
  /** Absent without a birth time. */
  isDayChart: optional(flag()),
  label: derived(sectLabel),
  /** 'sun-house-above-horizon', 'local-clock-fallback' or 'time-unknown' */
  method: text(),
  /** 'high', 'low' or 'none' */
  confidence: text(),
  warnings: list(text()),
})
export type SectDetermination = RecordOf<typeof sectDetermination>

export function sectLabel({ isDayChart }: { readonly isDayChart?: boolean }): string {
  if (isDayChart === undefined) return SECT_LABELS.unknown
  return isDayChart ? SECT_LABELS.day : SECT_LABELS.night
}
