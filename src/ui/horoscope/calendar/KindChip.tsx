import type { HoroscopeCalendarEvent } from '../../../reports/horoscope/calendar/skyEvents'
import { Icon } from '../../kit/graphics/Icon'
import { eventColours, eventIcon } from './eventLooks'
import css from './KindChip.module.css'

/** What kind of event it is: 换座, 满月, 逆行. */
export function KindChip({ event }: { readonly event: HoroscopeCalendarEvent }) {
  return (
    <span className={css.chip} style={eventColours(event)}>
      <Icon name={eventIcon(event)} size={14} />
      {event.subject}
    </span>
  )
}
