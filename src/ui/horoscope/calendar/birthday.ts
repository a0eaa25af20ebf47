import { type CalendarDate, dayNumber, readIsoDate } from '../../../base/dates'

/** From a day to the next birthday, which may be that day. Whoever was born on 29 February waits for 1 March. */
export function daysToBirthday(birthDate: string, from: CalendarDate): number {
  const { month, day } = readIsoDate(birthDate)
  const [thisYear, nextYear] = [0, 1].map(
    (later) => dayNumber({ year: from.year + later, month, day }) - dayNumber(from),
  ) as [number, number]
  return thisYear >= 0 ? thisYear : nextYear
}
