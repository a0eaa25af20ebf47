import { storageErrorText } from '../../platform/storageErrors'
import { defaultSelfProfile } from '../../records/personProfile'
import { TextButton } from '../kit/controls/buttons'
import { openLater, viewLater } from '../kit/later'
import { Loading, useLoaded } from '../kit/Loading'
import { useServices } from '../kit/services'
import { useObservable } from '../kit/useObservable'
import { OwnProfileOnboarding } from '../profile/OwnProfileOnboarding'
import { ChartTab } from './ChartTab'
import { HomeTabs } from './HomeTabs'
import { useCurrentPerson } from './useCurrentPerson'
import type { Workspace } from './workspace'
import css from './WorkspaceScreen.module.css'

const HoroscopeTab = viewLater(async () => (await import('../horoscope/HoroscopeTab')).HoroscopeTab)
const introducePerson = openLater(async () => (await import('../profile/editPeople')).introducePerson)

interface WorkspaceProps {
  readonly workspace: Workspace
}

const open = (workspace: Workspace) => workspace.open()

/** The first screen: the current person's chart, or whoever is new is asked for their birth. */
export function WorkspaceScreen({ workspace }: WorkspaceProps) {
  const { view } = useObservable(workspace)
  const opened = useLoaded(open, workspace)
  if (opened.state === 'done')
    return view.state === 'missing' && view.part === 'person' ? (
      <Onboarding workspace={workspace} />
    ) : (
      <HomeTabs
        tabs={{
          horoscope: <CurrentHoroscope workspace={workspace} />,
          chart: <ChartTab workspace={workspace} />,
        }}
      />
    )
  return (
    <main className={css.opening}>
      {opened.state === 'failed' && <h1>澄曜</h1>}
      <Loading
        of={opened}
        failure={(error) => storageErrorText(error, '个人档案暂时无法读取。')}
        otherwise={opened.state === 'failed' && <WithoutStorage onLeft={opened.retry} />}
      >
        {() => null}
      </Loading>
    </main>
  )
}

function CurrentHoroscope({ workspace }: WorkspaceProps) {
  const { person, switchPerson } = useCurrentPerson(workspace)
  return <HoroscopeTab person={person} onSwitchPerson={() => void switchPerson()} />
}

function WithoutStorage({ onLeft }: { readonly onLeft: () => void }) {
  const { leaveDevice } = useServices()
  function leave(): void {
    leaveDevice()
    onLeft()
  }
  return <TextButton label="不保存，直接使用" onClick={leave} />
}

function Onboarding({ workspace }: WorkspaceProps) {
  const services = useServices()
  return (
    <OwnProfileOnboarding
      onComplete={async (person) => {
        const introduced = await introducePerson(services, person)
        if (introduced) await workspace.choosePerson(introduced.id)
      }}
      onSkip={() => void workspace.choosePerson(defaultSelfProfile.id)}
    />
  )
}
