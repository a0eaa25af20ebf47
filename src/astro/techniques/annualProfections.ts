import {
  derived,
  integer,
  list,
  member,
  optional,
  record,
  type RecordOf,
  stamp,
  text,
} from '../../base/record'
import { ASTRO_OBJECTS } from '../core/astroObjects'
import { ZODIAC_SIGNS } from '../core/zodiacSigns'
import { instant, jsonMap, localDateTime } from './resultFields'

export const ANNUAL_PROFECTIONS_POLICY = {
  moduleId: 'annual_profections',
  systemId: 'whole-sign-annual-profections-v1',
  policyId: 'annualProfectionsCommercialPolicyV1',
  policyVersion: '1.0.0',
  leapDayPolicyId: 'annualProfectionsLeapDayFeb28PolicyV1',
  leapDayPolicyVersion: '1.0.0',
  calculationVersion: '1.0.0',
} as const

const cycleIndex = optional(integer())
const house = optional(integer())
const sign = optional(member(ZODIAC_SIGNS, 'aries'))
const lord = optional(member(ASTRO_OBJECTS, 'sun'))

/** The year of life at a moment, and the house, sign and lord that rule it. */
export const annualProfectionResult = record({
  ...stamp(ANNUAL_PROFECTIONS_POLICY),
  targetUtcInstant: optional(instant),
  resolvedTargetLocalDateTime: optional(localDateTime),
  /** The birthday in the calendar year of the target. */
  birthdayBoundaryInstantUtc: optional(instant),
  nextBirthdayBoundaryInstantUtc: optional(instant),
  currentCycleStartLocalDateTime: optional(localDateTime),
  currentCycleEndLocalDateTime: optional(localDateTime),
  currentCycleStartInstantUtc: optional(instant),
  currentCycleEndInstantUtc: optional(instant),
  completedAge: optional(integer()),
  /** 0 to 11: completed years of the twelve-year cycle. */
  cycleIndex,
  /** 1 to 12. Without a birth time there is neither house nor sign nor lord. */
  profectedHouseIndex: house,
  profectedSignId: sign,
  annualLordId: lord,
  previousCycleIndex: cycleIndex,
  previousProfectedHouseIndex: house,
  previousProfectedSignId: sign,
  previousAnnualLordId: lord,
  nextCycleIndex: cycleIndex,
  nextProfectedHouseIndex: house,
  nextProfectedSignId: sign,
  nextAnnualLordId: lord,
  remainingDurationMicroseconds: optional(integer()),
  ...stamp({ calculationStandard: 'whole_sign_from_ascendant_sign_completed_age_local_birthday_boundary' }),
  timeAccuracy: text('unknown'),
  /** 'calculated', 'requiresKnownBirthTime' or 'notCalculated' */
  formalAnnualProfectionStatus: text('notCalculated'),
  confidence: text('none'),
  warningCodes: list(text()),
  timezoneSnapshot: jsonMap,
  settingsSnapshot: jsonMap,
  inputHash: text(),
  cacheKeyComponents: jsonMap,
  readyForProductionPersistence: derived(
    (result: { formalAnnualProfectionStatus: string }) =>
      result.formalAnnualProfectionStatus !== 'notCalculated',
  ),
})
export type AnnualProfectionResult = RecordOf<typeof annualProfectionResult>
