import {
  type CalendarDate,
  type ClockTime,
  formatClockTime,
  formatIsoDate,
  readingInUtc,
} from '../../../base/dates'

/** 08:30, with seconds only where there are some. */
export function birthTimeLabel(time: ClockTime): string {
  return formatClockTime(time).replace(/:00$/, '')
}

interface BirthMoment {
  readonly localDate: CalendarDate
  readonly localTime: ClockTime
  readonly timeKnown: boolean
}

/** 1990-06-15 08:30 */
export function localDateTimeText({ localDate, localTime }: Omit<BirthMoment, 'timeKnown'>): string {
  return `${formatIsoDate(localDate)} ${birthTimeLabel(localTime)}`
}

export function birthMomentLabel(moment: BirthMoment): string {
  if (moment.timeKnown) return localDateTimeText(moment)
  return `${formatIsoDate(moment.localDate)} 时间未知（行星参考 ${birthTimeLabel(moment.localTime)}）`
}

/** 1990-06-14 23:30:00 UTC */
export function formatUtcDateTime(instant: number): string {
  const reading = readingInUtc(instant)
  return `${formatIsoDate(reading)} ${formatClockTime(reading)} UTC`
}
