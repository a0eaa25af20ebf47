import { Icon } from '../kit/graphics/Icon'
import { ProfileAvatar } from '../profile/ProfileAvatar'
import { PeriodReading, type PeriodReadingProps } from './period/PeriodReading'
import type { Reading } from './reading'
import { TodayCard } from './today/TodayCard'
import css from './HoroscopePage.module.css'

interface HoroscopePageProps extends PeriodReadingProps {
  readonly onSwitchPerson: () => void
  /** Comes first, and waits for nothing else. */
  readonly day: Reading
}

/** What the sky means for somebody today, and in the week, month or year around a day. */
export function HoroscopePage({ person, onSwitchPerson, day, ...chosen }: HoroscopePageProps) {
  return (
    <div className={css.page} data-gender={person.gender} data-key="horoscope-scroll">
      <header className={css.header}>
        <button
          type="button"
          className={css.person}
          aria-label={`${person.name}，切换档案`}
          data-key="horoscope-profile-selector"
          onClick={onSwitchPerson}
        >
          <span data-key="horoscope-profile-avatar">
            <ProfileAvatar gender={person.gender} size={32} />
          </span>
          <span className={css.name}>{person.name}</span>
          <Icon name="expand" size={18} />
        </button>
      </header>
      <TodayCard person={person} reading={day} />
      <PeriodReading person={person} {...chosen} />
    </div>
  )
}
