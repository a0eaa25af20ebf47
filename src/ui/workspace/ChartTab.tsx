import { useState } from 'react'
import { calculationErrorText } from '../../astro/core/sky/calculationErrors'
import type { ChartDisplayPreferences } from '../../astro/core/settings/displaySettings'
import { personWithId } from '../../astro/records/people'
import type { PersonProfile } from '../../astro/records/personProfile'
import { ChartPage, type ChartPageContent } from '../chart/ChartPage'
import { useServices } from '../kit/services'
import { useObservable } from '../kit/useObservable'
import { editPerson } from '../profile/editPeople'
import { showProfilePicker } from '../profile/ProfilePicker'
import type { Workspace } from './workspace'
import type { WorkspaceView } from './workspaceState'

/** The chart of the current person, and the ways to another one. */
export function ChartTab({ workspace }: { readonly workspace: Workspace }) {
  const { stores } = useServices()
  const { current, chartType, view } = useObservable(workspace)
  const person = personWithId(useObservable(stores.profiles)!, current!)!
  const { globalDisplaySettings } = useObservable(stores.settings)!
  const [infoHidden, setInfoHidden] = useState(false)
  const { prepare } = workspace

  async function switchPerson(): Promise<void> {
    const [chosen] = (await showProfilePicker({ count: 1, start: [person.id], prepare })) ?? []
    if (chosen) await workspace.choosePerson(chosen.id)
  }

  async function edit(before: PersonProfile): Promise<void> {
    const edited = await editPerson(stores, before, prepare)
    // In place of the built-in person it is a copy.
    if (edited && edited.id !== before.id) await workspace.choosePerson(edited.id)
  }

  return (
    <ChartPage
      people={[person]}
      infoHidden={infoHidden}
      onToggleInfo={() => setInfoHidden(!infoHidden)}
      onSwitchPerson={() => void switchPerson()}
      onEditPerson={(shown) => void edit(shown)}
      chartType={chartType}
      onChooseType={(type) => void workspace.chooseChartType(type)}
      content={contentOf(view, globalDisplaySettings, () => void workspace.retry())}
    />
  )
}

function contentOf(
  view: WorkspaceView,
  display: ChartDisplayPreferences,
  onRetry: () => void,
): ChartPageContent {
  const failure = 'error' in view ? { message: calculationErrorText(view.error), onRetry } : undefined
  if ('model' in view) {
    const notes = view.model.metadata.userNotes
    return { ...view, state: 'shown', notes, display, failure }
  }
  return failure ? { state: 'failed', ...failure } : { state: 'busy' }
}
