import {
  derived,
  flag,
  integer,
  list,
  member,
  optional,
  real,
  record,
  type RecordOf,
  stamp,
  text,
} from '../../base/record'
import { ASTRO_OBJECTS, type AstroObject } from '../core/astroObjects'
import { instant, jsonMap, localDateTime } from './resultFields'

export const FIRDARIA_POLICY = {
  moduleId: 'firdaria',
  systemId: 'medieval-firdaria-day-night-v1',
  policyId: 'firdariaCommercialPolicyV1',
  policyVersion: '1.0.0',
  calculationVersion: '1.0.0',
  calculationStandard:
    'traditional_day_night_sequence_local_calendar_year_major_two_cycles_minor_equal_7_node_single_v1',
  timelineSchemaVersion: 'firdaria-timeline-schema-v1',
} as const

export const FIRDARIA_SEQUENCES = { day: { name: '昼生序列' }, night: { name: '夜生序列' } } as const
export type FirdariaSequence = keyof typeof FIRDARIA_SEQUENCES

const lord = member(ASTRO_OBJECTS, 'sun')

interface Lords {
  readonly majorLord: AstroObject
  readonly minorLord?: AstroObject
}
const majorLordName = derived((period: Lords) => ASTRO_OBJECTS[period.majorLord].name)
const minorLordName = derived((period: Lords) =>
  period.minorLord ? ASTRO_OBJECTS[period.minorLord].name : null,
)

/** A part of life under one planet, or a seventh of it under a second one. */
export const firdariaPeriod = record({
  /** 'major' or 'minor' */
  level: text('major'),
  majorIndex: integer(),
  minorIndex: optional(integer()),
  majorLord: lord,
  majorLordName,
  minorLord: optional(lord),
  minorLordName,
  displayLord: derived((period: Lords) => period.minorLord ?? period.majorLord),
  displayLordName: derived((period: Lords) => ASTRO_OBJECTS[period.minorLord ?? period.majorLord].name),
  startLocalDateTime: localDateTime,
  endLocalDateTime: localDateTime,
  startInstantUtc: instant,
  endInstantUtc: instant,
  startAgeYears: real(),
  endAgeYears: real(),
  /** Contains the target moment. */
  active: flag(),
})
export type FirdariaPeriod = RecordOf<typeof firdariaPeriod>

export const firdariaResult = record({
  ...stamp(FIRDARIA_POLICY),
  sequence: member(FIRDARIA_SEQUENCES, 'day'),
  sequenceName: derived((result: { sequence: FirdariaSequence }) => FIRDARIA_SEQUENCES[result.sequence].name),
  majorLord: lord,
  majorLordName,
  minorLord: lord,
  minorLordName,
  periodIndex: integer(),
  subPeriodIndex: integer(),
  majorStart: instant,
  majorEnd: instant,
  minorStart: instant,
  minorEnd: instant,
  targetUtcInstant: instant,
  resolvedTargetLocalDateTime: localDateTime,
  birthLocalDateTime: localDateTime,
  majorStartLocalDateTime: localDateTime,
  majorEndLocalDateTime: localDateTime,
  minorStartLocalDateTime: localDateTime,
  minorEndLocalDateTime: localDateTime,
  /** Two rounds of the sequence: 18 periods in 150 years. */
  majorTimeline: list(firdariaPeriod),
  /** The parts of the current major period. */
  minorTimeline: list(firdariaPeriod),
  fullMinorTimeline: list(firdariaPeriod),
  /** How much of the current minor period has passed, 0 to 1. */
  currentProgress: real(),
  remainingDurationMicroseconds: integer(),
  warningCodes: list(text()),
  warnings: list(text()),
  timezoneSnapshot: jsonMap,
  settingsSnapshot: jsonMap,
  inputHash: text(),
  cacheKeyComponents: jsonMap,
})
export type FirdariaResult = RecordOf<typeof firdariaResult>
