import { calculationErrorText } from '../../astro/core/sky/calculationErrors'
import { personWithId } from '../../records/people'
import type { PersonProfile } from '../../records/personProfile'
import { ChartPage } from '../chart/ChartPage'
import { openLater } from '../kit/later'
import { useServices } from '../kit/services'
import { useObservable } from '../kit/useObservable'
import type { Workspace } from './workspace'

const editPerson = openLater(async () => (await import('../profile/editPeople')).editPerson)
const showProfilePicker = openLater(async () => (await import('../profile/ProfilePicker')).showProfilePicker)

/** The chart of the current person, and the ways to another one. */
export function ChartTab({ workspace }: { readonly workspace: Workspace }) {
  const services = useServices()
  const { stores } = services
  const { current, chartType, view } = useObservable(workspace)
  const person = personWithId(useObservable(stores.profiles)!, current!)!
  const { globalDisplaySettings } = useObservable(stores.settings)!

  async function switchPerson(): Promise<void> {
    const [chosen] = (await showProfilePicker({ count: 1, start: [person.id] })) ?? []
    if (chosen) await workspace.choosePerson(chosen.id)
  }

  async function edit(before: PersonProfile): Promise<void> {
    const edited = await editPerson(services, before)
    // In place of the built-in person it is a copy.
    if (edited && edited.id !== before.id) await workspace.choosePerson(edited.id)
  }

  return (
    <ChartPage
      people={[person]}
      onSwitchPerson={() => void switchPerson()}
      onEditPerson={(shown) => void edit(shown)}
      chartType={chartType}
      onChooseType={(type) => void workspace.chooseChartType(type)}
      drawn={'model' in view ? view : undefined}
      failure={
        'error' in view
          ? { message: calculationErrorText(view.error), onRetry: () => void workspace.retry() }
          : undefined
      }
      display={globalDisplaySettings}
    />
  )
}
