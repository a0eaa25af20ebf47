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
import { ASTRO_OBJECTS, type AstroObject } from '../core/astroObjects'
import type { BirthTimeSnapshot } from '../core/birthTimeTypes'
import type { ChartCore } from '../core/chartCore'
import { wallClockAtBirthZone } from '../core/localMoment'
import { SIGN_ORDER, signOf, ZODIAC_SIGNS, type ZodiacSign } from '../core/zodiacSigns'
import type { ZoneTable } from '../core/zones'
import { birthdayIn, type Boundary } from './birthdays'
import { isBirthTimeAccurate, timeAccuracyOf } from './classicalContext'
import type { RequestTrace } from './requestTrace'
import { clockReading, instant, jsonMap, resultStamp } from './resultFields'

export const ANNUAL_PROFECTIONS_POLICY = {
  moduleId: 'annual_profections',
  systemId: 'whole-sign-annual-profections-v1',
  policyId: 'annualProfectionsCommercialPolicyV1',
  policyVersion: '1.0.0',
  leapDayPolicyId: 'annualProfectionsLeapDayFeb28PolicyV1',
  leapDayPolicyVersion: '1.0.0',
  calculationVersion: '1.0.0',
} as const

const index = optional(integer())
const house = optional(integer())
const sign = optional(member(ZODIAC_SIGNS, 'aries'))
const lord = optional(member(ASTRO_OBJECTS, 'sun'))

/** The year of life that holds a moment, and the house, sign and lord that rule it. */
export const annualProfectionResult = record({
  ...stamp(ANNUAL_PROFECTIONS_POLICY),
  targetUtcInstant: optional(instant),
  resolvedTargetLocalDateTime: optional(clockReading),
  /** The birthday in the calendar year of the target. */
  birthdayBoundaryInstantUtc: optional(instant),
  nextBirthdayBoundaryInstantUtc: optional(instant),
  currentCycleStartLocalDateTime: optional(clockReading),
  currentCycleEndLocalDateTime: optional(clockReading),
  currentCycleStartInstantUtc: optional(instant),
  currentCycleEndInstantUtc: optional(instant),
  completedAge: optional(integer()),
  /** 0 to 11: completed years within a round of the twelve houses. */
  cycleIndex: index,
  /** 1 to 12. Without a birth time there is neither house nor sign nor lord. */
  profectedHouseIndex: house,
  profectedSignId: sign,
  annualLordId: lord,
  /** None in the first year of life. */
  previousCycleIndex: index,
  previousProfectedHouseIndex: house,
  previousProfectedSignId: sign,
  previousAnnualLordId: lord,
  nextCycleIndex: index,
  nextProfectedHouseIndex: house,
  nextProfectedSignId: sign,
  nextAnnualLordId: lord,
  remainingDurationMicroseconds: optional(integer()),
  ...stamp({ calculationStandard: 'whole_sign_from_ascendant_sign_completed_age_local_birthday_boundary' }),
  timeAccuracy: resultStamp.timeAccuracy,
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

interface ProfectionYear {
  readonly index: number
  readonly house?: number
  readonly sign?: ZodiacSign
  readonly lord?: AstroObject
}

/** Without an ascendant only the place in the round is known. */
function profectionYear(age: number, asc: number | undefined): ProfectionYear {
  const index = age % 12
  if (asc === undefined) return { index }
  const sign = SIGN_ORDER[(SIGN_ORDER.indexOf(signOf(asc)) + age) % 12]!
  return { index, house: index + 1, sign, lord: ZODIAC_SIGNS[sign].ruler }
}

export interface ProfectionCycle {
  readonly birthdayThisYear: Boundary
  readonly start: Boundary
  readonly end: Boundary
  readonly completedAge: number
}

/** The year of life that holds the target; the first one for a moment before the birth. */
export function profectionCycle(zones: ZoneTable, time: BirthTimeSnapshot, target: number): ProfectionCycle {
  const { year } = wallClockAtBirthZone(zones, time, target)
  const birthdayThisYear = birthdayIn(zones, time, year)
  const birthYear = time.localDate.year
  const startYear = Math.max(target < birthdayThisYear.instant ? year - 1 : year, birthYear)
  return {
    birthdayThisYear,
    start: birthdayIn(zones, time, startYear),
    end: birthdayIn(zones, time, startYear + 1),
    completedAge: startYear - birthYear,
  }
}

export function computeAnnualProfection(
  zones: ZoneTable,
  core: ChartCore,
  target: number,
  trace: RequestTrace,
): AnnualProfectionResult {
  const { time } = core.snapshot.inputSummary
  const { birthdayThisYear, start, end, completedAge } = profectionCycle(zones, time, target)
  const asc = time.timeKnown && core.cusps.length === 12 ? core.angles?.asc : undefined
  const current = profectionYear(completedAge, asc)
  const previous = completedAge > 0 ? profectionYear(completedAge - 1, asc) : undefined
  const next = profectionYear(completedAge + 1, asc)
  const { timezoneSnapshot, settingsSnapshot, timelineHashes } = trace
  const isAccurate = isBirthTimeAccurate(core)
  return {
    targetUtcInstant: target,
    resolvedTargetLocalDateTime: wallClockAtBirthZone(zones, time, target),
    birthdayBoundaryInstantUtc: birthdayThisYear.instant,
    nextBirthdayBoundaryInstantUtc: end.instant,
    currentCycleStartLocalDateTime: start.local,
    currentCycleEndLocalDateTime: end.local,
    currentCycleStartInstantUtc: start.instant,
    currentCycleEndInstantUtc: end.instant,
    completedAge,
    cycleIndex: current.index,
    profectedHouseIndex: current.house,
    profectedSignId: current.sign,
    annualLordId: current.lord,
    previousCycleIndex: previous?.index,
    previousProfectedHouseIndex: previous?.house,
    previousProfectedSignId: previous?.sign,
    previousAnnualLordId: previous?.lord,
    nextCycleIndex: next.index,
    nextProfectedHouseIndex: next.house,
    nextProfectedSignId: next.sign,
    nextAnnualLordId: next.lord,
    remainingDurationMicroseconds: Math.max(end.instant - target, 0) * 1000,
    timeAccuracy: timeAccuracyOf(core),
    ...(asc === undefined
      ? { formalAnnualProfectionStatus: 'requiresKnownBirthTime', confidence: 'requiresKnownBirthTime' }
      : { formalAnnualProfectionStatus: 'calculated', confidence: isAccurate ? 'full' : 'reduced' }),
    warningCodes: [
      ...(time.timeKnown ? [] : ['requiresKnownBirthTime']),
      ...(isAccurate ? [] : ['approximateBirthTime']),
    ],
    timezoneSnapshot,
    settingsSnapshot,
    inputHash: timelineHashes.inputHash,
    cacheKeyComponents: {
      ...trace.metadata,
      moduleId: ANNUAL_PROFECTIONS_POLICY.moduleId,
      birthInputHash: timelineHashes.inputHash,
      targetUtcInstant: new Date(target).toISOString(),
      annualProfectionsPolicyVersion: ANNUAL_PROFECTIONS_POLICY.policyVersion,
      leapDayPolicyVersion: ANNUAL_PROFECTIONS_POLICY.leapDayPolicyVersion,
      calculationVersion: ANNUAL_PROFECTIONS_POLICY.calculationVersion,
      annualProfectionsTimelineSchemaVersion: 'annual-profections-timeline-schema-v1',
      timezoneSnapshotHash: timelineHashes.timezoneSnapshotHash,
      settingsSnapshotHash: timelineHashes.settingsSnapshotHash,
      reuseAllowed: true,
    },
  }
}
