import type { PersonGender } from '../../records/personChoices'
import { DefaultAvatar } from '../kit/graphics/DefaultAvatar'
import { Icon } from '../kit/graphics/Icon'
import type { IconName } from '../kit/graphics/icons'
import css from './ProfileAvatar.module.css'

interface ProfileAvatarProps {
  readonly gender: PersonGender
  readonly size: number
  /** Where the gender is unknown. */
  readonly icon?: IconName
}

export function ProfileAvatar({ gender, size, icon = 'person' }: ProfileAvatarProps) {
  return (
    <span className={css.avatar} style={{ width: size, height: size }}>
      {gender === 'unknown' ? (
        <Icon name={icon} size={size * 0.54} />
      ) : (
        <DefaultAvatar gender={gender} size={size} />
      )}
    </span>
  )
}
