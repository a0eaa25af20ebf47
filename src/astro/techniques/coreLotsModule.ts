import { derived, list, record, type RecordOf, stamp, text } from '../../base/record'
import type { ChartCore } from '../core/chartCore'
import { isBirthTimeAccurate, timeAccuracyOf } from './classicalContext'
import { coreLot, coreLotsOf } from './coreLots'
import type { RequestTrace } from './requestTrace'
import { jsonMap, resultStamp } from './resultFields'
import { determineSect, sectLabel } from './sect'

export const CORE_LOTS_POLICY = {
  policyId: 'coreSevenArabicLotsCommercialPolicyV1',
  policyVersion: '1.0.0',
  formulaCatalogId: 'coreSevenArabicLotsFormulaCatalogV1',
  formulaCatalogVersion: '1.0.0',
  calculationVersion: '1.0.0',
  enabledLotIds: ['fortune', 'spirit', 'eros', 'necessity', 'courage', 'victory', 'nemesis'],
  deferredLotIds: ['marriage', 'father', 'mother', 'children', 'career', 'wealth', 'illness', 'travel'],
  deferredLotStatus: 'deferredFormulaSourceConflict',
  externalCalibrationReady: true,
} as const

export const coreLotsResult = record({
  /** 'calculated', 'incomplete', 'requiresKnownBirthTime' or 'notCalculatedLegacyConstructor' */
  status: text(),
  ...stamp({
    ...CORE_LOTS_POLICY,
    coreLotsPolicyId: CORE_LOTS_POLICY.policyId,
    coreLotsPolicyVersion: CORE_LOTS_POLICY.policyVersion,
    formulaCatalogMetadata: CORE_LOTS_POLICY,
  }),
  lots: list(coreLot),
  sectSnapshot: jsonMap,
  ...resultStamp,
  readyForProductionPersistence: derived(
    (result: { status: string; lots: readonly unknown[] }) =>
      result.status === 'calculated' && result.lots.length === CORE_LOTS_POLICY.enabledLotIds.length,
  ),
})
export type CoreLotsResult = RecordOf<typeof coreLotsResult>

export function computeCoreLotsModule(core: ChartCore, trace: RequestTrace): CoreLotsResult {
  const timeAccuracy = timeAccuracyOf(core)
  const cacheKey = {
    ...trace.metadata,
    chartInputHash: trace.hashes.inputHash,
    timezoneSnapshotHash: trace.hashes.timezoneSnapshotHash,
    settingsSnapshotHash: trace.hashes.settingsSnapshotHash,
    coreLotsCalculationVersion: '1.0.0',
    formulaCatalogVersion: '1.0.0',
    policyVersion: '1.0.0',
    zodiacSystem: core.input.settings.zodiacType,
  }
  const sect = determineSect(core)
  if (!core.angles || core.cusps.length !== 12 || sect.isDayChart === undefined)
    return {
      status: 'requiresKnownBirthTime',
      lots: [],
      sectSnapshot: {
        isDayChart: null,
        label: '未知',
        method: 'requiresKnownBirthTime',
        confidence: 'none',
      },
      timeAccuracy,
      resultConfidence: 'none',
      warningCodes: ['requiresKnownBirthTime'],
      ...trace.hashes,
      cacheKeyComponents: { ...cacheKey, sectResult: 'unknown', reuseAllowed: false },
    }

  const branch = sect.isDayChart ? 'day' : 'night'
  const confidence = isBirthTimeAccurate(core)
    ? { resultConfidence: 'high', warningCodes: [] }
    : { resultConfidence: 'approximateTime', warningCodes: ['timeAccuracyWarning'] }
  const lots = coreLotsOf(core, branch).map((lot) => ({ ...lot, dayNightMode: sect.method, ...confidence }))
  const sunHouse = core.placements.find(({ position }) => position.object === 'sun')?.house
  const complete = lots.length === CORE_LOTS_POLICY.enabledLotIds.length
  return {
    status: complete ? 'calculated' : 'incomplete',
    lots,
    sectSnapshot: {
      isDayChart: sect.isDayChart,
      label: sectLabel(sect),
      method: sect.method,
      confidence: sect.confidence,
      ...(sunHouse !== undefined && { sunHouse }),
      policyVersion: '1.0.0',
    },
    timeAccuracy,
    ...confidence,
    ...trace.hashes,
    cacheKeyComponents: { ...cacheKey, sectResult: branch, reuseAllowed: complete },
  }
}
