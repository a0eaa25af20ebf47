import { useMemo, useState } from 'react'
import type { CalendarDate } from '../../../base/dates'
import { chartSettingsOf } from '../../../records/chartSettingsFile'
import type { PersonProfile } from '../../../records/personProfile'
import {
  type CalendarMonthRequest,
  calendarMonthRequest,
  type HoroscopeCalendarMonth,
} from '../../../reports/horoscope/calendar/skyMonth'
import { useLoaded } from '../../kit/Loading'
import { useServices } from '../../kit/services'
import { useObservable } from '../../kit/useObservable'
import { showPage } from '../../kit/views/openViews'
import { CalendarPage } from './CalendarPage'

interface SkyCalendarProps {
  readonly person: PersonProfile
  readonly today: CalendarDate
  /** The day that is shown first. */
  readonly start: CalendarDate
  readonly monthOf: (request: CalendarMonthRequest) => Promise<HoroscopeCalendarMonth>
}

export function showSkyCalendar(props: SkyCalendarProps): Promise<void> {
  return showPage('skyCalendar', () => <SkyCalendar {...props} />)
}

function SkyCalendar({ person, today, start, monthOf }: SkyCalendarProps) {
  const settings = useObservable(useServices().stores.settings)!
  const [date, setDate] = useState(start)
  const { year, month } = date
  const request = useMemo(
    () => calendarMonthRequest(person, chartSettingsOf(settings, 'natal').calculation, { year, month }),
    [person, settings, year, month],
  )
  const shown = useLoaded(monthOf, request)
  return <CalendarPage person={person} today={today} date={date} onDate={setDate} month={shown} />
}
