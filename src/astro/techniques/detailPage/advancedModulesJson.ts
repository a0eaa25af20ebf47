import type { Json } from '../../../base/json'
import { ADVANCED_MODULES, DETAIL_CATEGORIES } from './advancedModules'

export function moduleRegistryJson(): Json {
  return Object.entries(ADVANCED_MODULES).map(([moduleId, module]) => ({
    moduleId,
    phase: module.phase,
    displayName: module.displayName,
    implemented: module.implemented,
    commercialReady: module.released,
    enabledInProduction: module.released,
    experimental: !module.released,
    calculationVersion: module.calculationVersion,
    policyVersion: module.policyVersion,
    requiresKnownBirthTime: module.requiresKnownBirthTime,
    resultAvailable: true,
    recordCompatibilityStatus: 'current',
    recalculationRequired: false,
    hardBlockerCount: 0,
    blockers: [],
  }))
}

export function moduleSupportJson(): Json {
  return Object.entries(ADVANCED_MODULES).map(([moduleId, { chartTypes, reason }]) => ({
    moduleId,
    supportedChartTypes: chartTypes.toSorted(),
    reason,
  }))
}

export function detailCategoriesJson(): Json {
  return Object.entries(DETAIL_CATEGORIES).map(([categoryId, category]) => ({
    categoryId,
    displayName: category.displayName,
    sourceModuleIds: category.sourceModuleIds,
    supportedChartTypes: category.chartTypes.toSorted(),
    requiresKnownBirthTime: category.needsTime === true,
  }))
}
