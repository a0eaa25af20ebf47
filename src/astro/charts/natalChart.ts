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
import { midnightAtBirthZone } from '../core/time/localMoment'
import { selfCheckItems, selfCheckReportSections } from './checks/selfCheck'
import type { NatalChartResult } from './natalChartResult'
import { techniqueNotes } from './techniqueNotes'
import { techniqueResults, withoutTechniques } from './techniqueResults'

interface NatalChartOptions {
  /** Epoch milliseconds: profections and firdaria answer for this moment. */
  readonly now: number
}

interface ChartOptions extends NatalChartOptions {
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
  return completeChart(sky, computeChartCore(sky, summary), options)
}

/** Adds aspects, techniques and checks to the core of any chart. */
export function completeChart(
  sky: Sky,
  core: ChartCore,
  {
    now,
    orbProfileId,
    aspectTypes = enabledAspectTypes(core.input.settings),
    techniques = true,
  }: ChartOptions,
): NatalChartResult {
  const { input, snapshot } = core
  const { settings } = input
  const aspectProfile = resolveOrbProfile(settings, orbProfileId)
  const bodies = selectAspectPositions(settings, snapshot.positions)
  const aspects = findAspects(aspectTypes, aspectProfile, bodies)
  const results = techniques ? techniqueResults(sky, core, now) : withoutTechniques(core)
  const warnings = uniqueNotes([
    ...core.warnings,
    ...notesOf({ 'no-aspect-types': aspectTypes.length === 0 && '未启用任何相位类型：相位表会为空。' }),
    ...techniqueNotes(results),
  ])
  const chart = { input, core, aspectProfile, enabledAspectTypes: aspectTypes, aspects, warnings, ...results }
  return {
    validationItems: selfCheckReportSections(chart),
    diagnosticRules: selfCheckItems(chart),
    moonRange: snapshot.inputSummary.time.timeKnown ? undefined : moonRange(sky, core),
    ...chart,
  }
}

/** From midnight to midnight on the clocks of the birth place. */
function moonRange(sky: Sky, { input, snapshot }: ChartCore): readonly [number, number] {
  const moonAtMidnight = (daysLater: number) => {
    const midnight = midnightAtBirthZone(sky.zones, snapshot.inputSummary.time, daysLater)
    return sky.provider.position('moon', input.settings, julianDayOf(midnight)).longitude
  }
  return [moonAtMidnight(0), moonAtMidnight(1)]
}
