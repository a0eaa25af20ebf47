import type { Json } from '../../base/json'
import { calculationMetadataOf, fullCalculationMetadataJson } from '../core/calculationMetadata'
import { chartAspect } from '../core/chartAspect'
import { ephemerisResultJson, housesResultJson } from '../core/chartCoreJson'
import { chartInputSummaryJson } from '../core/inputSummary'
import { chartInput } from '../core/requests'
import { ANNUAL_PROFECTIONS_POLICY, annualProfectionResult } from '../techniques/annualProfections'
import { CORE_LOTS_POLICY, coreLotsResult } from '../techniques/coreLotsModule'
import { FIRDARIA_POLICY, firdariaResult } from '../techniques/firdariaModule'
import { FIXED_STAR_POLICY, fixedStarResult } from '../techniques/fixedStarModule'
import { raysResult } from '../techniques/lightRelations'
import { RAYS_POLICY } from '../techniques/lightRelationsPolicy'
import { MIDPOINT_POLICY, midpointResult } from '../techniques/midpointModule'
import { CHECK_STATUSES, type CheckStatus, checkSection, selfCheckItem } from './checkRecords'
import { hasCompleteCoreOutput } from './completeness'
import type { NatalChartResult } from './natalChartResult'

const NO_FIRDARIA = { firdariaPolicyStatus: 'notCalculated' } as const

/** A chart as other programs read it, and as derived charts embed it. */
export function writeChartResultJson(chart: NatalChartResult): { readonly [key: string]: Json } {
  const { core, coreArabicLots, midpoints, fixedStars, annualProfections, firdaria, rays } = chart
  return {
    inputSummary: chartInput.write(chart.input),
    calculationMetadata: fullCalculationMetadataJson(calculationMetadataOf(core)),
    timeLocation: chartInputSummaryJson(core.snapshot.inputSummary),
    ephemeris: ephemerisResultJson(core.snapshot),
    house: housesResultJson(core),
    coreArabicLots: coreLotsResult.write(coreArabicLots),
    formulaCatalogMetadata: CORE_LOTS_POLICY,
    sectSnapshot: coreArabicLots.sectSnapshot,
    midpointPolicyMetadata: MIDPOINT_POLICY,
    midpointResults: midpointResult.write(midpoints),
    midpointCacheKey: midpoints.cacheKeyComponents,
    fixedStarPolicyMetadata: FIXED_STAR_POLICY,
    fixedStarResults: fixedStarResult.write(fixedStars),
    fixedStarCacheKey: fixedStars.cacheKeyComponents,
    annualProfectionsPolicyMetadata: ANNUAL_PROFECTIONS_POLICY,
    annualProfectionsResult: annualProfectionResult.write(annualProfections),
    annualProfectionsCacheKey: annualProfections.cacheKeyComponents,
    firdariaPolicyMetadata: firdaria ? FIRDARIA_POLICY : NO_FIRDARIA,
    firdariaResult: firdaria ? firdariaResult.write(firdaria) : NO_FIRDARIA,
    firdariaCacheKey: firdaria?.cacheKeyComponents ?? { ...NO_FIRDARIA, reuseAllowed: false },
    raysPolicyMetadata: RAYS_POLICY,
    raysResult: raysResult.write(rays),
    raysCacheKey: rays.cacheKeyComponents,
    aspectProfile: { id: chart.aspectProfile.id, name: chart.aspectProfile.label },
    enabledAspectTypes: chart.enabledAspectTypes,
    aspectOverrideOrb: chart.aspectOverrideOrb ?? null,
    aspects: chart.aspects.map(chartAspect.write),
    validationItems: chart.validationItems.map(checkSection.write),
    diagnosticRules: chart.diagnosticRules.map(selfCheckItem.write),
    warnings: chart.warnings.map((note) => note.text),
    counts: {
      positions: core.snapshot.positions.length,
      cusps: core.cusps.length,
      placements: core.placements.length,
      aspects: chart.aspects.length,
      ...sectionCounts(chart),
    },
    hasCompleteCoreOutput: hasCompleteCoreOutput(chart),
  }
}

function sectionCounts({ validationItems }: NatalChartResult): Record<string, number> {
  const statuses = Object.keys(CHECK_STATUSES) as CheckStatus[]
  return Object.fromEntries(
    statuses.map((status) => [status, validationItems.filter((item) => item.status === status).length]),
  )
}
