import { derived, integer, list, optional, real, record, type RecordOf, stamp, text } from '../../base/record'
import { degreeInSign, signOf } from '../core/zodiacSigns'
import { jsonMap, resultStamp } from './resultFields'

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

interface HasLongitude {
  readonly longitude: number
}

export const coreLot = record({
  /** 'fortune', 'spirit', or the catalogue's id. */
  lotId: text(),
  /** The catalogue's id: 'partOfFortune'. */
  localPointId: text(),
  name: text(),
  longitude: real(),
  sign: derived((lot: HasLongitude) => signOf(lot.longitude)),
  degree: derived((lot: HasLongitude) => degreeInSign(lot.longitude)),
  house: optional(integer()),
  /** 'day' or 'night' */
  formulaBranch: text(),
  formulaId: text(),
  formulaText: text(),
  ...stamp({ formulaVersion: '1.0.0' }),
  dayNightMode: text(),
  requiredPointIds: list(text()),
  ...stamp({ calculationVersion: '1.0.0', policyVersion: '1.0.0' }),
  resultConfidence: text(),
  warningCodes: list(text()),
})
export type CoreLot = RecordOf<typeof coreLot>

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
      result.status === 'calculated' && result.lots.length === 7,
  ),
})
export type CoreLotsResult = RecordOf<typeof coreLotsResult>
