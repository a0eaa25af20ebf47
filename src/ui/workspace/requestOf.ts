import { birthPlaceOf, type ChartTarget } from '../../astro/core/chartTarget'
import { type AppChartType, CHART_TYPES } from '../../astro/core/chartTypes'
import { buildChartRequest, type ChartRequest } from '../../astro/core/requests/chartRequest'
import type { ChartSettings } from '../../records/chartSettingsFile'
import { personWithId } from '../../records/people'
import type { PersonProfile } from '../../records/personProfile'
import { type PassingSettings, settingsInEffect } from './passingSettings'

/** What was chosen on the chart page. People are held as ids. */
export interface ChartQuestion {
  /** None until the stores were read, empty where there is nobody. */
  readonly current?: string
  /** The second person of pair charts. */
  readonly partner?: string
  readonly chartType: AppChartType
  /** What was not chosen is now, and the place of birth. */
  readonly target: Partial<ChartTarget>
  readonly passing: PassingSettings
}

/** What a chart cannot do without. */
export type MissingPart = 'person' | 'partner' | 'birthTime'

interface Stored {
  readonly profiles: readonly PersonProfile[]
  readonly settings: ChartSettings
}

/** The request that a question comes down to, or what it lacks. */
export function requestOf(
  { current = '', partner, chartType, target, passing }: ChartQuestion,
  { profiles, settings }: Stored,
  now: number,
): ChartRequest | MissingPart {
  const { people, withoutBirthTime } = CHART_TYPES[chartType]
  const { calculation } = settingsInEffect(settings, passing, chartType)
  const first = personWithId(profiles, current)
  const second = people === 2 && partner ? personWithId(profiles, partner) : undefined
  if (!first) return 'person'
  if (people === 2 && !second) return 'partner'
  if (withoutBirthTime && !first.timeKnown) return 'birthTime'
  const person = buildChartRequest(first, calculation)
  return {
    chartType,
    person,
    partner: second && buildChartRequest(second, calculation),
    target: { instant: now, place: birthPlaceOf(person), ...target },
    profection: settings.profectionChartSettings,
  }
}
