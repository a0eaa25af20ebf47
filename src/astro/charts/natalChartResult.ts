import type { ChartAspect } from '../core/aspects/chartAspect'
import type { OrbProfile } from '../core/aspects/orbProfiles'
import type { AspectType } from '../core/aspectTypes'
import type { ChartInput } from '../core/chartInput'
import type { ChartNote } from '../core/notes'
import type { ChartCore } from '../core/sky/chartCore'
import type { AnnualProfectionResult } from '../techniques/lifetime/annualProfectionResult'
import type { FirdariaResult } from '../techniques/lifetime/firdariaResult'
import type { RaysResult } from '../techniques/lightRelations/lightRelations'
import type { CoreLotsResult } from '../techniques/lots/coreLotsResult'
import type { MidpointResult } from '../techniques/midpoints/midpointResult'
import type { FixedStarResult } from '../techniques/stars/fixedStarResult'
import type { CheckSection, SelfCheckItem } from './checks/checkRecords'

/** What the classical techniques found; one that was not asked for says so itself. */
export interface TechniqueResults {
  readonly coreArabicLots: CoreLotsResult
  readonly midpoints: MidpointResult
  readonly fixedStars: FixedStarResult
  readonly annualProfections: AnnualProfectionResult
  /** None without a birth time. */
  readonly firdaria?: FirdariaResult
  readonly rays: RaysResult
}

/** A whole chart. Derived charts fill the same fields. */
export interface NatalChartResult extends TechniqueResults {
  readonly input: ChartInput
  readonly core: ChartCore
  readonly aspectProfile: OrbProfile
  /** In the order in which they were sought. */
  readonly enabledAspectTypes: readonly AspectType[]
  readonly aspectOverrideOrb?: number
  readonly aspects: readonly ChartAspect[]
  readonly validationItems: readonly CheckSection[]
  readonly diagnosticRules: readonly SelfCheckItem[]
  readonly warnings: readonly ChartNote[]
  /** Without a birth time: the Moon's longitudes at the beginning and at the end of the day. */
  readonly moonRange?: readonly [number, number]
}
