import { enabledAspectTypes, selectAspectPositions } from '../core/aspects/aspects'
import { resolveOrbProfile } from '../core/aspects/orbProfiles'
import type { AspectType } from '../core/aspectTypes'
import { notesOf, uniqueNotes } from '../core/notes'
import type { ChartCore } from '../core/sky/chartCore'
import { computeCoreLotsModule } from '../techniques/lots/coreLotsResult'
import type { ChartResult } from './chartResult'
import { selfCheckItems, selfCheckReportSections } from './checks/selfCheck'
import { NOT_CALCULATED } from './notCalculated'
import { aspectsAmong } from './pointAspects'
import { techniqueNotes } from './techniqueNotes'
import type { TechniqueResults } from './techniqueResults'

interface AspectChoice {
  /** Another preset than that of the settings. */
  readonly orbProfileId?: string
  /** Others than those of the settings. */
  readonly aspectTypes?: readonly AspectType[]
}

/** Adds aspects and checks to the core of any chart, and the techniques that it has. */
export function chartOf(
  core: ChartCore,
  techniques: Partial<TechniqueResults> = {},
  { orbProfileId, aspectTypes = enabledAspectTypes(core.input.settings) }: AspectChoice = {},
): ChartResult {
  const { input, snapshot } = core
  const { settings } = input
  const aspectProfile = resolveOrbProfile(settings, orbProfileId)
  const bodies = selectAspectPositions(settings, snapshot.positions)
  const aspects = aspectsAmong(core, aspectTypes, aspectProfile, bodies)
  // The Part of Fortune is a point of the chart, and comes with its lots.
  const hasFortune = settings.objects.includes('partOfFortune')
  const results = {
    ...NOT_CALCULATED,
    ...(hasFortune && !techniques.coreArabicLots && { coreArabicLots: computeCoreLotsModule(core) }),
    ...techniques,
  }
  const warnings = uniqueNotes([
    ...core.warnings,
    ...notesOf({ 'no-aspect-types': aspectTypes.length === 0 && '未启用任何相位类型：相位表会为空。' }),
    ...techniqueNotes(results),
  ])
  const chart = { input, core, aspectProfile, enabledAspectTypes: aspectTypes, aspects, warnings, ...results }
  return { ...chart, validationItems: selfCheckReportSections(chart), diagnosticRules: selfCheckItems(chart) }
}
