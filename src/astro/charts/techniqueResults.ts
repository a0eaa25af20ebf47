import type { ChartCore } from '../core/sky/chartCore'
import type { Sky } from '../core/sky/sky'
import {
  type AnnualProfectionResult,
  computeAnnualProfection,
} from '../techniques/lifetime/annualProfectionResult'
import { computeFirdaria, type FirdariaResult } from '../techniques/lifetime/firdariaResult'
import type { RaysResult } from '../techniques/lightRelations/lightRelations'
import { computeCoreLotsModule, type CoreLotsResult } from '../techniques/lots/coreLotsResult'
import { computeMidpointModule, type MidpointResult } from '../techniques/midpoints/midpointResult'
import { determineSect } from '../techniques/sect'
import { computeFixedStarModule, type FixedStarResult } from '../techniques/stars/fixedStarResult'
import { NOT_CALCULATED } from './notCalculated'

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

/** `now` is the moment for which profections and firdaria answer. */
export function techniqueResults(sky: Sky, core: ChartCore, now: number): TechniqueResults {
  return {
    coreArabicLots: computeCoreLotsModule(core),
    midpoints: computeMidpointModule(core),
    fixedStars: computeFixedStarModule(core),
    annualProfections: computeAnnualProfection(sky.zones, core, now),
    firdaria: computeFirdaria(sky.zones, core, determineSect(core), now),
    rays: NOT_CALCULATED.rays,
  }
}

/** Those of a chart that was asked for without them: the Part of Fortune is a point, and comes with its lots. */
export function withoutTechniques(core: ChartCore): TechniqueResults {
  const hasFortune = core.input.settings.objects.includes('partOfFortune')
  return { ...NOT_CALCULATED, ...(hasFortune && { coreArabicLots: computeCoreLotsModule(core) }) }
}
