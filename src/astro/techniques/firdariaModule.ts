import { clamp } from '../../base/clamp'
import { type ClockReading, formatIsoDate } from '../../base/dates'
import type { Json } from '../../base/json'
import { derived, integer, list, member, real, record, type RecordOf, stamp, text } from '../../base/record'
import type { ChartCore } from '../core/chartCore'
import { wallClockAtBirthZone } from '../core/localMoment'
import type { ZoneTable } from '../core/zones'
import { isBirthTimeAccurate } from './classicalContext'
import {
  currentPeriod,
  FIRDARIA_SEQUENCES,
  firdariaMajors,
  firdariaMinors,
  firdariaPeriod,
  type FirdariaPeriod,
  type FirdariaSequence,
  lordKeys,
} from './firdaria'
import type { RequestTrace } from './requestTrace'
import { clockReading, instant, jsonMap } from './resultFields'
import type { SectDetermination } from './sect'

const IDENTITY = {
  moduleId: 'firdaria',
  systemId: 'medieval-firdaria-day-night-v1',
  policyId: 'firdariaCommercialPolicyV1',
  policyVersion: '1.0.0',
  calculationVersion: '1.0.0',
  calculationStandard:
    'traditional_day_night_sequence_local_calendar_year_major_two_cycles_minor_equal_7_node_single_v1',
  timelineSchemaVersion: 'firdaria-timeline-schema-v1',
} as const

export const FIRDARIA_POLICY = {
  ...IDENTITY,
  commercialGateVersion: 'p5-firdaria-commercial-gate-v1',
  commercialReady: true,
  enabledInProduction: true,
} as const

/** The parts of a life under their lords, and the part that holds the target moment. */
export const firdariaResult = record({
  ...stamp(IDENTITY),
  sequence: member(FIRDARIA_SEQUENCES, 'day'),
  sequenceName: derived((result: { sequence: FirdariaSequence }) => FIRDARIA_SEQUENCES[result.sequence].name),
  ...lordKeys,
  periodIndex: integer(),
  subPeriodIndex: integer(),
  majorStart: instant,
  majorEnd: instant,
  minorStart: instant,
  minorEnd: instant,
  targetUtcInstant: instant,
  resolvedTargetLocalDateTime: clockReading,
  birthLocalDateTime: clockReading,
  majorStartLocalDateTime: clockReading,
  majorEndLocalDateTime: clockReading,
  minorStartLocalDateTime: clockReading,
  minorEndLocalDateTime: clockReading,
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
  externalCalibrationSnapshot: derived(calibrationSnapshot),
  ...stamp({ readyForInternalPersistence: true, firdariaPolicyStatus: 'commercialReleaseV1' }),
})
export type FirdariaResult = RecordOf<typeof firdariaResult>

/** None without a birth time. */
export function computeFirdaria(
  zones: ZoneTable,
  core: ChartCore,
  { isDayChart }: SectDetermination,
  target: number,
  trace: RequestTrace,
): FirdariaResult | undefined {
  const { time } = core.snapshot.inputSummary
  if (isDayChart === undefined || !time.timeKnown) return undefined
  const sequence = isDayChart ? 'day' : 'night'
  const majorTimeline = firdariaMajors(zones, time, sequence, target)
  const fullMinorTimeline = majorTimeline.flatMap((period) =>
    firdariaMinors(zones, time, sequence, target, period),
  )
  const major = currentPeriod(majorTimeline, target)
  const minorTimeline = fullMinorTimeline.filter(({ majorIndex }) => majorIndex === major.majorIndex)
  const minor = currentPeriod(minorTimeline, target)
  const isAccurate = isBirthTimeAccurate(core)
  const passed = (target - minor.startInstantUtc) / (minor.endInstantUtc - minor.startInstantUtc)
  const { timezoneSnapshot, settingsSnapshot, timelineHashes } = trace
  return {
    sequence,
    majorLord: major.majorLord,
    minorLord: minor.minorLord,
    periodIndex: major.majorIndex,
    subPeriodIndex: minor.minorIndex ?? 0,
    majorStart: major.startInstantUtc,
    majorEnd: major.endInstantUtc,
    minorStart: minor.startInstantUtc,
    minorEnd: minor.endInstantUtc,
    targetUtcInstant: target,
    resolvedTargetLocalDateTime: wallClockAtBirthZone(zones, time, target),
    birthLocalDateTime: { ...time.localDate, ...time.localTime },
    majorStartLocalDateTime: major.startLocalDateTime,
    majorEndLocalDateTime: major.endLocalDateTime,
    minorStartLocalDateTime: minor.startLocalDateTime,
    minorEndLocalDateTime: minor.endLocalDateTime,
    majorTimeline,
    minorTimeline,
    fullMinorTimeline,
    currentProgress: clamp(passed, 0, 1),
    remainingDurationMicroseconds: Math.max(minor.endInstantUtc - target, 0) * 1000,
    warningCodes: isAccurate ? [] : ['approximateBirthTime'],
    warnings: [
      '法达按传统昼夜序列、主限历法年边界、普通主限七等分副限、交点主限单段输出。',
      ...(isAccurate ? [] : ['出生时间精度非准确：昼夜宗派和法达边界置信度降低。']),
    ],
    timezoneSnapshot,
    settingsSnapshot,
    inputHash: timelineHashes.inputHash,
    cacheKeyComponents: {
      moduleId: IDENTITY.moduleId,
      birthInputHash: timelineHashes.inputHash,
      targetUtcInstant: new Date(target).toISOString(),
      firdariaPolicyId: IDENTITY.policyId,
      firdariaPolicyVersion: IDENTITY.policyVersion,
      calculationVersion: IDENTITY.calculationVersion,
      firdariaTimelineSchemaVersion: IDENTITY.timelineSchemaVersion,
      timezoneSnapshotHash: timelineHashes.timezoneSnapshotHash,
      settingsSnapshotHash: timelineHashes.settingsSnapshotHash,
      commercialReady: true,
      enabledInProduction: true,
      reuseAllowed: true,
    },
  }
}

const REFERENCE_AGES = [0, 10, 18, 31, 40, 51, 63]

interface Timeline {
  readonly sequence: FirdariaSequence
  readonly birthLocalDateTime: ClockReading
  readonly majorTimeline: readonly FirdariaPeriod[]
}

/** A comparison with another tool's sample chart, born on 1 March 2000; the file format keeps it. */
function calibrationSnapshot({ sequence, birthLocalDateTime, majorTimeline }: Timeline): Json {
  const ages = majorTimeline.slice(0, 7).map((period) => period.startAgeYears)
  return {
    source: 'external-reference-chart',
    viewportWidth: 390,
    observedChartTitle: '法达星限',
    observedMajorAgeTicks: ages,
    expectedReferenceDefaultDayTicks: REFERENCE_AGES,
    defaultSampleCompatible: formatIsoDate(birthLocalDateTime) === '2000-03-01' && sequence === 'day',
    notes:
      '外部 H5 可见法达盘图年龄刻度已按 390px 移动端观察；批量参考 JSON 校准由 firdaria commercial runner 覆盖。',
  }
}
