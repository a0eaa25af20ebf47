import { useState } from 'react'
import { calculationErrorText } from '../../astro/core/calculationErrors'
import type { ChartDisplayPreferences } from '../../astro/core/displaySettings'
import { findPersonProfile } from '../../astro/records/people'
import { ChartPage, type ChartPageContent } from '../chart/ChartPage'
import { useServices } from '../kit/services'
import { useObservable } from '../kit/useObservable'
import { editPerson } from '../profile/editPeople'
import { showProfilePicker } from '../profile/ProfilePicker'
import { firstChart } from './firstChart'
import type { Workspace } from './workspace'

/** The chart of the current person, and the ways to another one. */
export function ChartTab({ workspace }: { readonly workspace: Workspace }) {
  const { stores } = useServices()
  const { current, chartType } = useObservable(workspace)
  const person = findPersonProfile(useObservable(stores.profiles)!, current!)!
  const { globalDisplaySettings } = useObservable(stores.settings)!
  const [infoHidden, setInfoHidden] = useState(false)
  const prepare = firstChart(workspace)

  async function switchPerson(): Promise<void> {
    const [chosen] = (await showProfilePicker({ count: 1, start: [person.id], prepare })) ?? []
    if (chosen) await workspace.choosePerson(chosen.id)
  }

  return (
    <ChartPage
      people={[person]}
      infoHidden={infoHidden}
      onToggleInfo={() => setInfoHidden(!infoHidden)}
      onSwitchPerson={() => void switchPerson()}
      onEditPerson={(edited) => void editPerson(stores, edited, prepare)}
      chartType={chartType}
      onChooseType={(type) => void workspace.chooseChartType(type)}
      content={contentOf(workspace, globalDisplaySettings)}
    />
  )
}

function contentOf(workspace: Workspace, display: ChartDisplayPreferences): ChartPageContent {
  const { view } = workspace.get()
  const failure =
    'error' in view
      ? { message: calculationErrorText(view.error), onRetry: () => void workspace.retry() }
      : undefined
  if ('model' in view) {
    const notes = (view.model.metadata['userNotes'] ?? []) as readonly string[]
    return { ...view, state: 'shown', notes, display, failure }
  }
  return failure ? { state: 'failed', ...failure } : { state: 'busy' }
}
