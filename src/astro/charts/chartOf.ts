import { enabledAspectTypes, selectAspectPositions } from '../core/aspects/aspects'
import { resolveOrbProfile } from '../core/aspects/orbProfiles'
import type { AspectType } from '../core/aspectTypes'
import { notesOf, uniqueNotes } from '../core/notes'
import type { ChartCore } from '../core/sky/chartCore'
import type { ChartResult } from './chartResult'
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

/** Adds aspects to the core of any chart, and the techniques that it has. */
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
  const results = { ...NOT_CALCULATED, ...techniques }
  const warnings = uniqueNotes([
    ...core.warnings,
    ...notesOf({ 'no-aspect-types': aspectTypes.length === 0 && '未启用任何相位类型：相位表会为空。' }),
    ...techniqueNotes(results),
  ])
  return { input, core, aspectProfile, enabledAspectTypes: aspectTypes, aspects, warnings, ...results }
}
