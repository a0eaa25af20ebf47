import { dateOfDayNumber, dayNumber } from '../../base/dates'
import { enabledAspectTypes, findAspects, selectAspectPositions } from '../core/aspects/aspects'
import { resolveOrbProfile } from '../core/aspects/orbProfiles'
import type { AspectType } from '../core/aspectTypes'
import type { ChartInput } from '../core/chartInput'
import { notesOf, uniqueNotes } from '../core/notes'
import {
  requireProfessionalProvider,
  validateChartInputForProduction,
} from '../core/requests/chartInputChecks'
import { buildInputSummary } from '../core/requests/inputSummary'
import type { ChartCore } from '../core/sky/chartCore'
import { computeChartCore } from '../core/sky/computeChartCore'
import type { Sky } from '../core/sky/sky'
import { julianDayOf } from '../core/time/birthTime'
import { computeAnnualProfection } from '../techniques/lifetime/annualProfectionResult'
import { resolveLocalBoundary } from '../techniques/lifetime/birthdays'
import { computeFirdaria } from '../techniques/lifetime/firdariaResult'
import { computeCoreLotsModule } from '../techniques/lots/coreLotsResult'
import { computeMidpointModule } from '../techniques/midpoints/midpointResult'
import { determineSect } from '../techniques/sect'
import { computeFixedStarModule } from '../techniques/stars/fixedStarResult'
import { selfCheckItems, selfCheckReportSections } from './checks/selfCheck'
import type { NatalChartResult, TechniqueResults } from './natalChartResult'
import { NOT_CALCULATED } from './notCalculated'
import { techniqueNotes } from './techniqueNotes'

interface NatalChartOptions {
  /** Epoch milliseconds: profections and firdaria answer for this moment. */
  readonly now: number
}

export interface ChartOptions extends NatalChartOptions {
  /** Another preset than that of the settings. */
  readonly orbProfileId?: string
  /** Others than those of the settings. */
  readonly aspectTypes?: readonly AspectType[]
  /** Lots, midpoints, fixed stars, profections and firdaria. */
  readonly techniques?: boolean
}

/** From a birth to its whole chart. Fails for a request that may not be shown to anybody. */
export function natalChart(sky: Sky, input: ChartInput, options: NatalChartOptions): NatalChartResult {
  requireProfessionalProvider(sky.provider.id)
  const summary = buildInputSummary(sky.zones, input)
  validateChartInputForProduction(summary)
  return completeChart(sky, computeChartCore(sky, input, { summary }), options)
}

/** Adds aspects, techniques and checks to the core of any chart. */
export function completeChart(
  sky: Sky,
  core: ChartCore,
  { now, orbProfileId, aspectTypes, techniques = true }: ChartOptions,
): NatalChartResult {
  const { input, snapshot } = core
  const { settings } = input
  const aspectProfile = resolveOrbProfile(settings, orbProfileId)
  const types = aspectTypes ?? enabledAspectTypes(settings)
  const aspects = findAspects(types, aspectProfile, selectAspectPositions(settings, snapshot.positions))
  const results = techniqueResults(sky, core, now, techniques)
  const warnings = uniqueNotes([
    ...core.warnings,
    ...notesOf({ 'no-aspect-types': types.length === 0 && '未启用任何相位类型：相位表会为空。' }),
    ...techniqueNotes(results),
  ])
  const chart = { input, core, aspectProfile, enabledAspectTypes: types, aspects, warnings, ...results }
  return {
    validationItems: selfCheckReportSections(chart),
    diagnosticRules: selfCheckItems(chart),
    moonRange: snapshot.inputSummary.time.timeKnown ? undefined : moonRange(sky, core),
    ...chart,
  }
}

function techniqueResults(sky: Sky, core: ChartCore, now: number, techniques: boolean): TechniqueResults {
  if (techniques)
    return {
      coreArabicLots: computeCoreLotsModule(core),
      midpoints: computeMidpointModule(core),
      fixedStars: computeFixedStarModule(core),
      annualProfections: computeAnnualProfection(sky.zones, core, now),
      firdaria: computeFirdaria(sky.zones, core, determineSect(core), now),
      rays: NOT_CALCULATED.rays,
    }
  if (core.input.settings.objects.includes('partOfFortune'))
    return { ...NOT_CALCULATED, coreArabicLots: computeCoreLotsModule(core) }
  return NOT_CALCULATED
}

/** From midnight to midnight on the clocks of the birth place. */
function moonRange(sky: Sky, { input, snapshot }: ChartCore): readonly [number, number] {
  const { time } = snapshot.inputSummary
  const day = dayNumber(time.localDate)
  const moonAt = (midnight: number) => {
    const local = { ...dateOfDayNumber(midnight), hour: 0, minute: 0, second: 0 }
    const { instant } = resolveLocalBoundary(sky.zones, time, local)
    return sky.provider.position('moon', input.settings, julianDayOf(instant)).longitude
  }
  return [moonAt(day), moonAt(day + 1)]
}
