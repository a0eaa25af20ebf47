import type { TechniqueResults } from './natalChartResult'

const UNKNOWN = {
  timeAccuracy: 'unknown',
  resultConfidence: 'none',
  inputHash: 'unknownLegacy',
  timezoneSnapshotHash: 'unknownLegacy',
  settingsSnapshotHash: 'unknownLegacy',
} as const

/** What a chart holds where its techniques were not asked for. */
export const NOT_CALCULATED: TechniqueResults = {
  coreArabicLots: {
    ...UNKNOWN,
    status: 'notCalculatedLegacyConstructor',
    lots: [],
    sectSnapshot: { status: 'notCalculatedLegacyConstructor' },
    warningCodes: ['legacy_constructor_without_core_lots'],
    cacheKeyComponents: { policyStatus: 'legacyModuleUnknown', reuseAllowed: false },
  },
  midpoints: {
    ...UNKNOWN,
    status: 'notCalculatedLegacyConstructor',
    midpoints: [],
    warningCodes: ['legacy_constructor_without_midpoints'],
    cacheKeyComponents: { midpointPolicyStatus: 'legacyModuleUnknown', reuseAllowed: false },
  },
  fixedStars: {
    ...UNKNOWN,
    status: 'legacyModuleUnknown',
    fixedStarContacts: [],
    warningCodes: ['legacyModuleUnknown'],
    cacheKeyComponents: { fixedStarPolicyStatus: 'legacyModuleUnknown', reuseAllowed: false },
  },
  annualProfections: {
    timeAccuracy: 'unknown',
    formalAnnualProfectionStatus: 'notCalculated',
    confidence: 'none',
    warningCodes: ['notCalculated'],
    timezoneSnapshot: {},
    settingsSnapshot: {},
    inputHash: '',
    cacheKeyComponents: { reuseAllowed: false },
  },
  rays: {
    ...UNKNOWN,
    status: 'legacyModuleUnknown',
    suroundPoints: [],
    passPoints: [],
    collectPoints: [],
    cuttingPoints: [],
    candidateEvents: [],
    selectedEvents: [],
    eventOrder: [],
    relations: [],
    warningCodes: ['legacyModuleUnknown'],
    cacheKeyComponents: { raysPolicyStatus: 'legacyModuleUnknown', reuseAllowed: false },
  },
}
