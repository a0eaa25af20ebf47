import { type CalendarDate, dayNumber, daysInSolarMonth, mondayOf } from '../../../base/dates'

export type YearMonth = Pick<CalendarDate, 'year' | 'month'>

/** The whole weeks that show a month, from Sunday to Saturday, as days since 1 January 1970. */
export function calendarGrid({ year, month }: YearMonth): readonly number[] {
  const first = dayNumber({ year, month, day: 1 })
  const last = first + daysInSolarMonth(year, month) - 1
  const [start, end] = [sundayOf(first), sundayOf(last) + 7]
  return Array.from({ length: end - start }, (_, i) => start + i)
}

/** On or before a day. */
const sundayOf = (day: number) => mondayOf(day + 1) - 1
