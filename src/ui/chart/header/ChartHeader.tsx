import { birthTimeText } from '../../../astro/core/time/birthTimeText'
import type { PersonProfile } from '../../../records/personProfile'
import { IconSquareButton } from '../../kit/controls/buttons'
import { openLater } from '../../kit/later'
import { ProfileAvatar } from '../../profile/ProfileAvatar'
import css from './ChartHeader.module.css'

const showPersonalInfo = openLater(async () => (await import('./PersonalInfo')).showPersonalInfo)

export interface ChartHeaderProps {
  /** One, or two for a chart of a relationship. */
  readonly people: readonly PersonProfile[]
  readonly onSwitchPerson: () => void
  readonly onEditPerson: (person: PersonProfile) => void
  /** The page tells neither names nor births. */
  readonly isPrivate: boolean
  readonly onTogglePrivacy: () => void
}

/** Whose chart it is. The name opens the birth data, the arrows another person, and the eye hides it all. */
export function ChartHeader(props: ChartHeaderProps) {
  const { people, onSwitchPerson, onEditPerson, isPrivate, onTogglePrivacy } = props
  return (
    <header className={css.header} data-key="workspace-subject-header">
      {people.length > 0 && !isPrivate ? (
        <button
          type="button"
          className={css.people}
          data-key="chart-subject-info"
          onClick={() => void showPersonalInfo(people, onEditPerson)}
        >
          {people.map((person) => (
            <PersonLine key={person.id} person={person} isCompact={people.length > 1} />
          ))}
        </button>
      ) : (
        <span className={css.title}>星盘</span>
      )}
      <IconSquareButton
        label="切换档案"
        icon="swap"
        onClick={onSwitchPerson}
        data-key="workspace-profile-selector"
      />
      <IconSquareButton
        label={isPrivate ? '显示个人信息' : '隐藏个人信息'}
        icon={isPrivate ? 'show' : 'hide'}
        onClick={onTogglePrivacy}
        data-key="chart-privacy-toggle"
      />
    </header>
  )
}

function PersonLine({ person, isCompact }: { readonly person: PersonProfile; readonly isCompact: boolean }) {
  return (
    <span className={css.person} data-compact={isCompact}>
      <ProfileAvatar gender={person.gender} size={isCompact ? 20 : 26} />
      <span className={css.words}>
        <span className={css.name}>{person.name}</span>
        <span className={css.birth}>
          {person.date} {birthTimeText(person)}
        </span>
      </span>
    </span>
  )
}
