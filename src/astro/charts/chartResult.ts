import type { ChartAspect } from '../core/aspects/chartAspect'
import type { OrbProfile } from '../core/aspects/orbProfiles'
import type { AspectType } from '../core/aspectTypes'
import type { ChartInput } from '../core/chartInput'
import type { ChartNote } from '../core/notes'
import type { ChartCore } from '../core/sky/chartCore'
import type { TechniqueResults } from './techniqueResults'

/** A whole chart. Derived charts fill the same fields. */
export interface ChartResult extends TechniqueResults {
  readonly input: ChartInput
  readonly core: ChartCore
  readonly aspectProfile: OrbProfile
  /** In the order in which they were sought. */
  readonly enabledAspectTypes: readonly AspectType[]
  readonly aspects: readonly ChartAspect[]
  readonly warnings: readonly ChartNote[]
}
