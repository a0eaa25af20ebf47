import type { CalendarDate } from '../../../base/dates'
import type { HoroscopeCalendarEvent } from '../../../reports/horoscope/calendar/skyEvents'
import { Icon } from '../../kit/graphics/Icon'
import { showPage } from '../../kit/views/openViews'
import { toneIcon } from './eventLooks'
import { KindChip } from './KindChip'
import { SkyPage } from './SkyPage'
import css from './EventPage.module.css'

export function showEvent(date: CalendarDate, event: HoroscopeCalendarEvent): Promise<void> {
  return showPage('skyEvent', () => <EventPage date={date} event={event} />)
}

interface EventPageProps {
  readonly date: CalendarDate
  readonly event: HoroscopeCalendarEvent
}

function EventPage({ date, event }: EventPageProps) {
  const { title, time = '全天', text, advice, highlight, orb } = event
  return (
    <SkyPage title="星象详情">
      <article className={css.card} data-key="horoscope-calendar-event-detail">
        <header className={css.header}>
          <h2>{title}</h2>
          <KindChip event={event} />
        </header>
        <p className={css.time}>
          {date.year}年{date.month}月{date.day}日 {time}
        </p>
        <p className={css.text}>{text}</p>
        <p className={css.advice} data-highlight={highlight}>
          <Icon name={toneIcon(highlight)} size={20} />
          {advice}
        </p>
        {orb !== undefined && <p className={css.orb}>容许度：{orb.toFixed(1)}°</p>}
      </article>
    </SkyPage>
  )
}
