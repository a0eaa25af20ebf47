import { findPersonProfile, markDefaultProfile } from '../astro/records/people'
import { defaultSelfProfile, type PersonProfile } from '../astro/records/personProfile'
import type { Stores } from '../astro/records/stores'
import { PageFrame } from '../ui/kit/frames'
import { Loading, useLoaded } from '../ui/kit/Loading'
import { useServices } from '../ui/kit/services'
import { showToast } from '../ui/kit/toast'
import { useAction } from '../ui/kit/useAction'
import { useObservable } from '../ui/kit/useObservable'
import { introducePerson } from '../ui/profile/editPeople'
import { OwnProfileOnboarding } from '../ui/profile/OwnProfileOnboarding'
import { ProfilePicker } from '../ui/profile/ProfilePicker'

const loadPeople = ({ profiles, workspace }: Stores) => Promise.all([profiles.load(), workspace.load()])

/** The first screen until the workspace takes its place: whose charts are to be shown. */
export function Home() {
  const people = useLoaded(loadPeople, useServices().stores)
  if (people.state === 'done') return <People />
  return (
    <PageFrame title="澄曜">
      <Loading of={people} failure="个人档案暂时无法读取。">
        {() => null}
      </Loading>
    </PageFrame>
  )
}

function People() {
  const { stores } = useServices()
  const people = useObservable(stores.profiles) ?? []
  const current = findPersonProfile(people, useObservable(stores.workspace)?.activeProfileId ?? '')
  const choose = useAction(
    async ({ id, name }: PersonProfile) => {
      await markDefaultProfile(stores, id)
      showToast(`当前档案：${name}`)
    },
    { failure: '档案切换失败，请稍后重试。' },
  )

  async function complete(person: PersonProfile): Promise<void> {
    await introducePerson(stores, person, ({ id }) => markDefaultProfile(stores, id))
  }

  if (!current)
    return <OwnProfileOnboarding onComplete={complete} onSkip={() => choose.run(defaultSelfProfile)} />
  return (
    <ProfilePicker
      key={current.id}
      count={1}
      start={[current.id]}
      close={([person] = []) => person && choose.run(person)}
    />
  )
}
