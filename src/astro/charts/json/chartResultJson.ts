import type { JsonMap } from '../../../base/json'
import { mapValues } from '../../../base/tables'
import { chartAspect } from '../../core/aspects/chartAspect'
import { chartInput } from '../../core/chartInput'
import { chartInputSummaryJson } from '../../core/requests/inputSummary'
import { calculationMetadataOf, fullCalculationMetadataJson } from '../../core/sky/calculationMetadata'
import { ephemerisResultJson, housesResultJson } from '../../core/sky/chartCoreJson'
import {
  ANNUAL_PROFECTIONS_POLICY,
  annualProfectionResultJson,
} from '../../techniques/lifetime/annualProfectionResult'
import { FIRDARIA_POLICY, firdariaResultJson } from '../../techniques/lifetime/firdariaResult'
import { raysResultJson } from '../../techniques/lightRelations/lightRelations'
import { RAYS_POLICY } from '../../techniques/lightRelations/lightRelationsPolicy'
import { CORE_LOTS_POLICY, coreLotsResultJson } from '../../techniques/lots/coreLotsResult'
import { MIDPOINT_POLICY, midpointResultJson } from '../../techniques/midpoints/midpointResult'
import { requestTrace } from '../../techniques/requestTrace'
import { FIXED_STAR_POLICY, fixedStarResultJson } from '../../techniques/stars/fixedStarResult'
import type { ChartResult } from '../chartResult'
import { CHECK_STATUSES, type CheckSection, checkSection, selfCheckItem } from '../checks/checkRecords'
import { hasCompleteCoreOutput } from '../checks/completeness'
import { selfCheckItems, selfCheckReportSections } from '../checks/selfCheck'

const NO_FIRDARIA = { firdariaPolicyStatus: 'notCalculated' } as const

/** A chart as other programs read it, and as derived charts embed it; `method` tells how these were made. */
export function writeChartResultJson(chart: ChartResult, method?: JsonMap): JsonMap {
  const { core } = chart
  const trace = requestTrace(core, method)
  const coreArabicLots = coreLotsResultJson(chart.coreArabicLots, trace)
  const midpointResults = midpointResultJson(chart.midpoints, trace)
  const fixedStarResults = fixedStarResultJson(chart.fixedStars, trace)
  const annualProfectionsResult = annualProfectionResultJson(chart.annualProfections, trace)
  const firdariaResult = chart.firdaria ? firdariaResultJson(chart.firdaria, trace) : NO_FIRDARIA
  const rays = raysResultJson(chart.rays, core, trace)
  const checks = selfCheckReportSections(chart)
  return {
    inputSummary: chartInput.write(chart.input),
    calculationMetadata: fullCalculationMetadataJson(calculationMetadataOf(core)),
    timeLocation: chartInputSummaryJson(core.snapshot.inputSummary),
    ephemeris: ephemerisResultJson(core.snapshot),
    house: housesResultJson(core),
    coreArabicLots,
    formulaCatalogMetadata: CORE_LOTS_POLICY,
    sectSnapshot: chart.coreArabicLots.sectSnapshot,
    midpointPolicyMetadata: MIDPOINT_POLICY,
    midpointResults,
    midpointCacheKey: cacheKeyOf(midpointResults),
    fixedStarPolicyMetadata: FIXED_STAR_POLICY,
    fixedStarResults,
    fixedStarCacheKey: cacheKeyOf(fixedStarResults),
    annualProfectionsPolicyMetadata: ANNUAL_PROFECTIONS_POLICY,
    annualProfectionsResult,
    annualProfectionsCacheKey: cacheKeyOf(annualProfectionsResult),
    firdariaPolicyMetadata: chart.firdaria ? FIRDARIA_POLICY : NO_FIRDARIA,
    firdariaResult,
    firdariaCacheKey: chart.firdaria ? cacheKeyOf(firdariaResult) : { ...NO_FIRDARIA, reuseAllowed: false },
    raysPolicyMetadata: RAYS_POLICY,
    raysResult: rays,
    raysCacheKey: cacheKeyOf(rays),
    aspectProfile: { id: chart.aspectProfile.id, name: chart.aspectProfile.label },
    enabledAspectTypes: chart.enabledAspectTypes,
    aspectOverrideOrb: null,
    aspects: chart.aspects.map(chartAspect.write),
    validationItems: checks.map(checkSection.write),
    diagnosticRules: selfCheckItems(chart).map(selfCheckItem.write),
    warnings: chart.warnings.map((note) => note.text),
    counts: {
      positions: core.snapshot.positions.length,
      cusps: core.cusps.length,
      placements: core.placements.length,
      aspects: chart.aspects.length,
      ...statusCounts(checks),
    },
    hasCompleteCoreOutput: hasCompleteCoreOutput(chart),
  }
}

const cacheKeyOf = (result: JsonMap) => result['cacheKeyComponents'] ?? null

function statusCounts(checks: readonly CheckSection[]): Record<string, number> {
  return mapValues(CHECK_STATUSES, (_, status) => checks.filter((check) => check.status === status).length)
}
