import { useState } from 'react'
import { BIRTH_TIME_ERRORS } from '../../astro/core/time/birthTimeErrors'
import { loadZones, type ZoneTable } from '../../astro/core/time/zones'
import { type CalendarDate, dayNumber } from '../../base/dates'
import { remember } from '../../base/remember'
import type { HoroscopePeriod } from '../../records/homeReport'
import type { PersonProfile } from '../../records/personProfile'
import type { CalendarMonthRequest } from '../../reports/horoscope/calendar/skyMonth'
import { Loading, useLoaded } from '../kit/Loading'
import { useServices } from '../kit/services'
import { showSkyCalendar } from './calendar/SkyCalendar'
import { HoroscopePage } from './HoroscopePage'
import { useReading } from './useReading'
import { useToday } from './useToday'

interface HoroscopeTabProps {
  readonly person: PersonProfile
  readonly onSwitchPerson: () => void
}

/** The readings of the current person: of today, and of the period that was chosen. */
export function HoroscopeTab(props: HoroscopeTabProps) {
  const zones = useLoaded(loadZones, useServices().assets)
  return (
    <Loading of={zones} failure="运势暂时无法显示。">
      {(table) => <Today key={props.person.id} zones={table} {...props} />}
    </Loading>
  )
}

function Today({ zones, ...props }: HoroscopeTabProps & { readonly zones: ZoneTable }) {
  const today = useToday(zones, props.person)
  if (today) return <Readings today={today} {...props} />
  return <p role="alert">{BIRTH_TIME_ERRORS['residence-zone-unusable']}</p>
}

/** For whoever leafs back and forth. */
const REMEMBERED_MONTHS = 8

function Readings({ today, ...props }: HoroscopeTabProps & { readonly today: CalendarDate }) {
  const { run } = useServices()
  const [monthOf] = useState(() =>
    remember(REMEMBERED_MONTHS, (request: CalendarMonthRequest) => run('calendarMonth', request)),
  )
  const [period, setPeriod] = useState<HoroscopePeriod>('week')
  /** Until somebody chooses another day it is today, also tomorrow. */
  const [chosen, setChosen] = useState<CalendarDate>()
  const date = chosen ?? today
  const day = useReading(props.person, 'day', today)
  const reading = useReading(props.person, period, date)
  return (
    <HoroscopePage
      {...props}
      today={today}
      day={day}
      period={period}
      onPeriod={setPeriod}
      date={date}
      onDate={(next) => setChosen(dayNumber(next) === dayNumber(today) ? undefined : next)}
      reading={reading}
      onOpenCalendar={() => void showSkyCalendar({ person: props.person, today, start: date, monthOf })}
    />
  )
}
