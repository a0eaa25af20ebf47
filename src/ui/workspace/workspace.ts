import { buildNatalRenderModel } from '../../astro/charts/natalRenderModel'
import { buildChartRequest } from '../../astro/core/chartRequest'
import type { AppChartType } from '../../astro/core/chartTypes'
import { type ChartInput, chartInputHash } from '../../astro/core/requests'
import { chartSettingsOf } from '../../astro/records/chartSettingsFile'
import { findPersonProfile, markDefaultProfile } from '../../astro/records/people'
import { findSavedChart, natalChartRecordFromResult, saveChartRecord } from '../../astro/records/savedCharts'
import { computeSunriseSunset } from '../../astro/techniques/planetaryHours'
import { AppError } from '../../base/AppError'
import { latest } from '../../base/latest'
import { type Observable, observable } from '../../base/observable'
import { CHART_VIEWS } from '../chart/chartViews'
import type { AppServices } from '../kit/services'
import type { ShownChart, WorkspaceState } from './workspaceState'

export interface Workspace extends Observable<WorkspaceState> {
  /** Reads what is stored; then the natal chart of the current person is on its way. */
  readonly open: () => Promise<void>
  /** Ends when the person's chart stands, or has failed. */
  readonly choosePerson: (id: string) => Promise<void>
  readonly chooseChartType: (type: AppChartType) => Promise<void>
  /** After a chart that has failed. */
  readonly retry: () => Promise<void>
}

type WorkspaceServices = Pick<AppServices, 'stores' | 'sky' | 'clock' | 'reportError'>

/** The road from the chosen person to the chart on the screen. */
export function createWorkspace({ stores, sky, clock, reportError }: WorkspaceServices): Workspace {
  const { profiles, settings, charts, workspace } = stores
  const state = observable<WorkspaceState>({ chartType: 'natal', view: { state: 'busy' } })
  const change = (changes: Partial<WorkspaceState>) => state.set({ ...state.get(), ...changes })
  let run: { readonly hash: string; readonly done: Promise<void> } | undefined

  // Whoever edits a person or the settings, here or in another tab, changes the chart.
  for (const store of [profiles, settings])
    store.subscribe(() => {
      if (state.get().current !== undefined) void show()
    })

  /** A request that is shown already, or on its way, is not made again. */
  function show(): Promise<void> {
    const input = currentRequest()
    const hash = input ? chartInputHash(input) : ''
    if (run?.hash !== hash) run = { hash, done: draw(input) }
    return run.done
  }

  /** None as long as there is nobody. */
  function currentRequest(): ChartInput | undefined {
    const { current, chartType } = state.get()
    const person = findPersonProfile(profiles.get()!, current!)
    return person && buildChartRequest(person, chartSettingsOf(settings.get()!, chartType).calculation)
  }

  async function draw(input: ChartInput | undefined): Promise<void> {
    const { chartType } = state.get()
    const model = input && findSavedChart(charts.get()!, input)
    change({ view: model ? { state: 'stored', model } : { state: input ? 'busy' : 'onboarding' } })
    try {
      const shown = await calculate(chartType, input)
      if (!shown) return
      change({ view: { state: 'shown', ...shown } })
      if (chartType === 'natal') await keep(saveDrawing(shown))
    } catch (error) {
      run = undefined
      reportError(error)
      change({ view: model ? { state: 'stored', model, error } : { state: 'failed', error } })
    }
  }

  const calculate = latest(async (type: AppChartType, input: ChartInput | undefined) => {
    if (!input) return undefined
    const started = await sky().catch((cause: unknown) => {
      throw new AppError('ephemeris-file', String(cause), { cause })
    })
    const chart = CHART_VIEWS[type].open!.calculate(started, input, { now: clock() })
    const daylight = computeSunriseSunset(started, chart.core.snapshot.inputSummary)
    return { chart, model: buildNatalRenderModel(chart), daylight }
  })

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

  return {
    get: state.get,
    subscribe: state.subscribe,
    async open() {
      const stored = [workspace.load(), profiles.load(), settings.load(), charts.load()] as const
      const [{ activeProfileId }] = await Promise.all(stored)
      change({ current: activeProfileId })
      void show()
    },
    async choosePerson(id) {
      change({ current: id })
      await Promise.all([show(), keep(markDefaultProfile(stores, id))])
    },
    async chooseChartType(chartType) {
      change({ chartType })
      const saving = workspace.update((stored) => ({ ...stored, activeChartType: chartType }))
      await Promise.all([show(), keep(saving)])
    },
    retry: show,
  }
}
