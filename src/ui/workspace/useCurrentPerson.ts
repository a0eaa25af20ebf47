import { personWithId } from '../../records/people'
import type { PersonProfile } from '../../records/personProfile'
import { openLater } from '../kit/later'
import { useServices } from '../kit/services'
import { useObservable } from '../kit/useObservable'
import type { Workspace } from './workspace'

const showProfilePicker = openLater(async () => (await import('../profile/ProfilePicker')).showProfilePicker)

interface CurrentPerson {
  readonly person: PersonProfile
  readonly switchPerson: () => Promise<void>
}

/** Whose charts and readings are shown, and the way to somebody else's. */
export function useCurrentPerson(workspace: Workspace): CurrentPerson {
  const { current } = useObservable(workspace)
  const person = personWithId(useObservable(useServices().stores.profiles)!, current!)!
  return {
    person,
    async switchPerson() {
      const [chosen] = (await showProfilePicker({ count: 1, start: [person.id] })) ?? []
      if (chosen) await workspace.choosePerson(chosen.id)
    },
  }
}
