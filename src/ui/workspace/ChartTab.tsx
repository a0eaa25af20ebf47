import { useMemo } from 'react'
import { calculationErrorText } from '../../astro/core/sky/calculationErrors'
import type { PersonProfile } from '../../records/personProfile'
import { ChartPage } from '../chart/ChartPage'
import { canOpen } from '../chart/chartViews'
import { openLater, viewLater } from '../kit/later'
import { useServices } from '../kit/services'
import { useAction } from '../kit/useAction'
import { useObservable } from '../kit/useObservable'
import { showToast } from '../kit/views/toast'
import { APPLY_SCOPES, type ChosenSettings } from '../settings/ChosenSettings'
import { settingsInEffect } from './passingSettings'
import { useCurrentPerson } from './useCurrentPerson'
import type { Workspace } from './workspace'

const ChartReports = viewLater(async () => (await import('../reports/catalogue/ChartReports')).ChartReports)
const editPerson = openLater(async () => (await import('../profile/editPeople')).editPerson)

/** The chart of the current person, and the ways to another one. */
export function ChartTab({ workspace }: { readonly workspace: Workspace }) {
  const services = useServices()
  const { stores } = services
  const { chartType, target, asked, passing, view } = useObservable(workspace)
  const { person, switchPerson } = useCurrentPerson(workspace)
  const stored = useObservable(stores.settings)!
  const settings = useMemo(() => settingsInEffect(stored, passing, chartType), [stored, passing, chartType])
  const choosing = useAction(
    async (chosen: ChosenSettings) => {
      await workspace.applySettings(chosen)
      return chosen
    },
    {
      onDone: ({ scope }) => scope && showToast(APPLY_SCOPES[scope].done),
      failure: '设置保存失败，请稍后再试。',
    },
  )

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
      target={asked && { ...asked, isNow: target.instant === undefined }}
      onChooseTarget={(chosen) => void workspace.chooseTarget(chosen)}
      isTimeMissing={view.state === 'missing' && view.part === 'birthTime'}
      drawn={'model' in view ? view : undefined}
      failure={
        'error' in view && view.error
          ? { message: calculationErrorText(view.error), onRetry: () => void workspace.retry() }
          : undefined
      }
      settings={settings}
      onChooseSettings={choosing.run}
      reports={
        <ChartReports
          chartType={chartType}
          people={[person]}
          onComparePeople={canOpen('synastry') ? () => void workspace.chooseChartType('synastry') : undefined}
        />
      }
    />
  )
}
