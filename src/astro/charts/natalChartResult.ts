import type { AspectType } from '../core/aspectTypes'
import type { ChartAspect } from '../core/chartAspect'
import type { ChartCore } from '../core/chartCore'
import type { ChartNote } from '../core/notes'
import type { ChartInput } from '../core/requests'
import type { AnnualProfectionResult } from '../techniques/annualProfections'
import type { CoreLotsResult } from '../techniques/coreLots'
import type { FirdariaResult } from '../techniques/firdaria'
import type { FixedStarResult } from '../techniques/fixedStars'
import type { RaysResult } from '../techniques/lightRelations'
import type { MidpointResult } from '../techniques/midpoints'
import type { CheckSection, SelfCheckItem } from './selfCheck'

/** A whole chart. Derived charts fill the same fields; a technique that was not asked for says so itself. */
export interface NatalChartResult {
  readonly input: ChartInput
  readonly core: ChartCore
  readonly aspectProfile: { readonly id: string; readonly label: string }
  /** In the order in which they were sought. */
  readonly enabledAspectTypes: readonly AspectType[]
  readonly aspectOverrideOrb?: number
  readonly aspects: readonly ChartAspect[]
  readonly validationItems: readonly CheckSection[]
  readonly diagnosticRules: readonly SelfCheckItem[]
  readonly warnings: readonly ChartNote[]
  readonly coreArabicLots: CoreLotsResult
  readonly midpoints: MidpointResult
  readonly fixedStars: FixedStarResult
  readonly annualProfections: AnnualProfectionResult
  /** None without a birth time. */
  readonly firdaria?: FirdariaResult
  readonly rays: RaysResult
}
