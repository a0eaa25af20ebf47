import { parseBirthDate } from '../../astro/core/time/birthTime'
import { birthTimeText } from '../../astro/core/time/birthTimeText'
import type { PersonProfile } from '../../records/personProfile'

type ToldDate = Pick<
  PersonProfile,
  'date' | 'birthCalendar' | 'lunarYear' | 'lunarMonth' | 'lunarDay' | 'lunarLeapMonth'
>

/** In the calendar in which it was told: 2000年1月1日, 1990年闰5月12日. */
function birthDateDisplayText(told: ToldDate, lunar: string): string {
  const { birthCalendar, lunarYear, lunarMonth, lunarDay, lunarLeapMonth } = told
  if (birthCalendar === 'lunar' && lunarYear && lunarMonth && lunarDay)
    return `${lunar}${lunarYear}年${lunarLeapMonth ? '闰' : ''}${lunarMonth}月${lunarDay}日`
  const { year, month, day } = parseBirthDate(told.date)
  return `${year}年${month}月${day}日`
}

/** 2000年1月1日 约 08:30. Where nothing beside it names the calendar, `lunar` does: 农历1990年闰5月12日. */
export function birthText(person: ToldDate & Parameters<typeof birthTimeText>[0], lunar = ''): string {
  return `${birthDateDisplayText(person, lunar)} ${birthTimeText(person)}`
}
