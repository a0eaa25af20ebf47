import { Real } from '../../../base/json'
import type { HouseSystem } from '../houseSystems'
import { type BirthTimeSnapshot, calculationTimezoneSnapshotOf } from '../time/birthTimeSnapshot'
import type { ChartCore } from './chartCore'

/** Under which rules a chart was computed. */
export interface CalculationMetadata {
  readonly houseSystem: HouseSystem
  readonly timezone: ReturnType<typeof calculationTimezoneSnapshotOf>
}

export function calculationMetadata(houseSystem: HouseSystem, time: BirthTimeSnapshot): CalculationMetadata {
  return { houseSystem, timezone: calculationTimezoneSnapshotOf(time) }
}

export function calculationMetadataOf(core: ChartCore): CalculationMetadata {
  return calculationMetadata(core.effectiveHouseSystem, core.snapshot.inputSummary.time)
}

const VERSION = { calculationVersion: '1.0.0' }

/** A house begins with its cusp and ends before the next one; the latitude of a body plays no part. */
const PLACEMENT = {
  policyId: 'productCommercialHousePlacementV1',
  policyVersion: '1.0.0',
  method: 'cuspLongitudeInterval',
} as const
const PLACEMENT_KEYS = {
  housePlacementPolicyId: PLACEMENT.policyId,
  housePlacementPolicyVersion: PLACEMENT.policyVersion,
  housePlacementMethod: PLACEMENT.method,
} as const

export function housePlacementPolicyJson(houseSystem: HouseSystem) {
  return {
    ...PLACEMENT,
    applicableChartTypes: [
      'natal',
      'synastry',
      'transit',
      'secondaryProgression',
      'tertiaryProgression',
      'solarArc',
      'solarReturn',
      'lunarReturn',
      'composite',
      'davison',
    ],
    houseSystem,
    exactCuspPolicy: 'startInclusiveEndExclusive',
    epsilon: new Real(1e-9),
    planetLatitudePolicy: 'ignoredForCuspIntervalPlacement',
    fallbackPolicy: 'preserveRequestedAndResolvedHouseSystem',
  }
}

/** The short form: what the key of a cached result needs to know. */
export function calculationMetadataJson({ houseSystem, timezone }: CalculationMetadata) {
  return {
    ...VERSION,
    ...PLACEMENT_KEYS,
    houseSystem,
    timezoneMode: timezone.mode,
    timezoneId: timezone.ianaId,
    resolvedUtcOffsetSeconds: timezone.resolvedUtcOffsetSeconds,
    utcInstant: timezone.utcInstant,
  }
}

export function fullCalculationMetadataJson(metadata: CalculationMetadata) {
  const { houseSystem, timezone } = metadata
  return {
    calculationStandard: 'highPrecisionEphemeris',
    ...VERSION,
    ...PLACEMENT_KEYS,
    housePlacementPolicy: housePlacementPolicyJson(houseSystem),
    timezoneResolutionMode: timezone.mode,
    timezoneId: timezone.ianaId,
    resolvedUtcOffsetSeconds: timezone.resolvedUtcOffsetSeconds,
    historicalOffsetApplied: timezone.historicalOffsetApplied,
    dstApplied: timezone.dstApplied,
    timezoneDatabaseVersion: timezone.databaseVersion,
    timezone,
    policyStatus: 'current',
    cacheKeyComponents: calculationMetadataJson(metadata),
  }
}
