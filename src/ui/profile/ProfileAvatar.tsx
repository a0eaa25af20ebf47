import type { PersonGender } from '../../records/personChoices'
import { DefaultAvatar } from '../kit/graphics/DefaultAvatar'
import { Icon } from '../kit/graphics/Icon'
import css from './ProfileAvatar.module.css'

interface ProfileAvatarProps {
  readonly gender: PersonGender
  readonly size: number
}

export function ProfileAvatar({ gender, size }: ProfileAvatarProps) {
  return (
    <span className={css.avatar} style={{ width: size, height: size }}>
      {gender === 'unknown' ? (
        <Icon name="person" size={size * 0.54} />
      ) : (
        <DefaultAvatar gender={gender} size={size} />
      )}
    </span>
  )
}
