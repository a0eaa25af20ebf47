import type { CalendarDate } from '../../../base/dates'
import type { PersonProfile } from '../../../records/personProfile'
import { Icon } from '../../kit/graphics/Icon'
import { daysToBirthday } from './birthday'
import css from './BirthdayCountdown.module.css'

interface BirthdayCountdownProps {
  readonly person: Pick<PersonProfile, 'name' | 'date'>
  /** From which the days are counted. */
  readonly date: CalendarDate
}

export function BirthdayCountdown({ person, date }: BirthdayCountdownProps) {
  return (
    <section className={css.section}>
      <h2>生日倒计时</h2>
      <p className={css.card} data-key="horoscope-calendar-birthday-countdown">
        <span className={css.badge}>
          <Icon name="birthday" size={22} />
        </span>
        <span>
          距离[{person.name}]的生日还有 <strong>{daysToBirthday(person.date, date)}</strong> 天
        </span>
      </p>
    </section>
  )
}
