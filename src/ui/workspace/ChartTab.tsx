import { calculationErrorText } from '../../astro/core/sky/calculationErrors'
import type { PersonProfile } from '../../records/personProfile'
import { ChartPage } from '../chart/ChartPage'
import { openLater } from '../kit/later'
import { useServices } from '../kit/services'
import { useObservable } from '../kit/useObservable'
import { useCurrentPerson } from './useCurrentPerson'
import type { Workspace } from './workspace'

const editPerson = openLater(async () => (await import('../profile/editPeople')).editPerson)

/** The chart of the current person, and the ways to another one. */
export function ChartTab({ workspace }: { readonly workspace: Workspace }) {
  const services = useServices()
  const { stores } = services
  const { chartType, view } = useObservable(workspace)
  const { person, switchPerson } = useCurrentPerson(workspace)
  const { globalDisplaySettings } = useObservable(stores.settings)!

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
