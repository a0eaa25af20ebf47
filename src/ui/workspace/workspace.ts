import { buildNatalRenderModel } from '../../astro/charts/render/natalRenderModel'
import { buildChartRequest } from '../../astro/core/requests/chartRequest'
import type { AppChartType } from '../../astro/core/chartTypes'
import { type ChartInput, chartInputHash } from '../../astro/core/chartInput'
import type { Sky } from '../../astro/core/sky/sky'
import { chartSettingsOf } from '../../astro/records/chartSettingsFile'
import { findPersonProfile, markDefaultProfile } from '../../astro/records/people'
import { defaultSelfProfile, type PersonProfile } from '../../astro/records/personProfile'
import { findSavedChart, natalChartRecordFromResult, saveChartRecord } from '../../astro/records/savedCharts'
import { computeSunriseSunset } from '../../astro/techniques/planets/planetaryHours'
import { AppError } from '../../base/AppError'
import { type Observable, observable } from '../../base/observable'
import { CHART_VIEWS } from '../chart/chartViews'
import type { AppServices } from '../kit/services'
import type { PreparePerson } from '../profile/editPeople'
import type { ShownChart, WorkspaceState, WorkspaceView } from './workspaceState'

export interface Workspace extends Observable<WorkspaceState> {
  /** Reads what is stored; then the natal chart of the current person stands, or is on its way. */
  readonly open: () => Promise<void>
  readonly choosePerson: (id: string) => Promise<void>
  readonly chooseChartType: (type: AppChartType) => Promise<void>
  /** After a chart that has failed. */
  readonly retry: () => Promise<void>
  /** Makes the first chart of somebody new. Chooses only the user in place of the built-in person. */
  readonly prepare: PreparePerson
}

type WorkspaceServices = Pick<AppServices, 'stores' | 'sky' | 'clock' | 'reportError'>

/** The road from the chosen person to the chart on the screen. */
export function createWorkspace({ stores, sky, clock, reportError }: WorkspaceServices): Workspace {
  const { profiles, settings, charts, workspace } = stores
  const state = observable<WorkspaceState>({ chartType: 'natal', view: { state: 'busy' } })
  let ephemeris: Sky | undefined
  /** The request whose chart is shown, or on its way. */
  let request: string | undefined

  // Whoever edits a person or the settings, here or in another tab, changes the chart.
  for (const store of [profiles, settings])
    store.subscribe(() => {
      if (state.get().current !== undefined) void show()
    })

  /** Once the ephemeris has started nothing here waits: the new chart takes the place of the old one at once. */
  async function show(choice: Pick<Partial<WorkspaceState>, 'current' | 'chartType'> = {}): Promise<void> {
    const { current, chartType } = { ...state.get(), ...choice }
    const person = findPersonProfile(profiles.get()!, current!)
    // Whoever follows somebody deleted stays, also when the list comes into another order.
    const chosen = { chartType, current: person?.id ?? '' }
    const put = (view: WorkspaceView) => state.set({ ...chosen, view })
    const input = person && requestOf(person, chartType)
    const asked = input ? `${chartType}:${chartInputHash(input)}` : ''
    if (asked === request) return put(state.get().view)
    request = asked
    if (!input) return put({ state: 'onboarding' })

    const model = ephemeris ? undefined : findSavedChart(charts.get()!, input)
    if (!ephemeris) put(model ? { state: 'stored', model } : { state: 'busy' })
    try {
      const started = ephemeris ?? (await startEphemeris())
      if (request !== asked) return
      const shown = calculate(started, chartType, input)
      put({ state: 'shown', ...shown })
      if (chartType === 'natal') await keep(saveDrawing(shown))
    } catch (error) {
      if (request !== asked) return
      request = undefined
      reportError(error)
      put(model ? { state: 'stored', model, error } : { state: 'failed', error })
    }
  }

  function requestOf(person: PersonProfile, chartType: AppChartType): ChartInput {
    return buildChartRequest(person, chartSettingsOf(settings.get()!, chartType).calculation)
  }

  async function startEphemeris(): Promise<Sky> {
    try {
      ephemeris = await sky()
      return ephemeris
    } catch (cause) {
      throw new AppError('ephemeris-file', String(cause), { cause })
    }
  }

  function calculate(started: Sky, chartType: AppChartType, input: ChartInput): ShownChart {
    const chart = CHART_VIEWS[chartType].open!.calculate(started, input, { now: clock() })
    const daylight = computeSunriseSunset(started, chart.core.snapshot.inputSummary)
    return { chart, model: buildNatalRenderModel(chart), daylight }
  }

  /** With it the chart stands at once after a restart. */
  async function saveDrawing({ chart }: ShownChart): Promise<void> {
    const display = settings.get()!.globalDisplaySettings
    await saveChartRecord(stores, natalChartRecordFromResult(chart, display, clock()))
  }

  /** What cannot be saved is told, and takes nothing from the screen. */
  async function keep(saving: Promise<unknown>): Promise<void> {
    try {
      await saving
    } catch (error) {
      reportError(error)
      stores.announce('未能保存到本机，请检查存储空间。')
    }
  }

  async function choosePerson(id: string): Promise<void> {
    await Promise.all([show({ current: id }), keep(markDefaultProfile(stores, id))])
  }

  return {
    get: state.get,
    subscribe: state.subscribe,
    async open() {
      const stored = [workspace.load(), profiles.load(), settings.load(), charts.load()] as const
      const [{ activeProfileId }] = await Promise.all(stored)
      void show({ current: activeProfileId })
    },
    choosePerson,
    async chooseChartType(chartType) {
      const saving = workspace.update((stored) => ({ ...stored, activeChartType: chartType }))
      await Promise.all([show({ chartType }), keep(saving)])
    },
    retry: () => show(),
    async prepare(person) {
      // The built-in person stands for the user until the user is known, and then in no list any more.
      const takesPlace = person.relationship === 'self' && state.get().current === defaultSelfProfile.id
      if (takesPlace) await choosePerson(person.id)
      const started = await startEphemeris()
      await keep(saveDrawing(calculate(started, 'natal', requestOf(person, 'natal'))))
    },
  }
}
