import { dateOfDayNumber, dayNumber, timeOf } from '../../base/dates'
import {
  derived,
  flag,
  integer,
  member,
  optional,
  real,
  record,
  type RecordOf,
  text,
} from '../../base/record'
import { ASTRO_OBJECTS, type AstroObject } from '../core/astroObjects'
import type { BirthTimeSnapshot } from '../core/birthTimeTypes'
import { anniversaryLocalDateTime } from '../core/localMoment'
import type { ZoneTable } from '../core/zones'
import { type Boundary, resolveLocalBoundary } from './birthdays'
import { clockReading, instant } from './resultFields'

/** Lords of a life's parts, each with its years. The nodes close both rounds. */
export const FIRDARIA_SEQUENCES = {
  day: {
    name: '昼生序列',
    lords: [
      ['sun', 10],
      ['venus', 8],
      ['mercury', 13],
      ['moon', 9],
      ['saturn', 11],
      ['jupiter', 12],
      ['mars', 7],
      ['meanNode', 3],
      ['southNode', 2],
    ],
  },
  night: {
    name: '夜生序列',
    lords: [
      ['moon', 9],
      ['saturn', 11],
      ['jupiter', 12],
      ['mars', 7],
      ['sun', 10],
      ['venus', 8],
      ['mercury', 13],
      ['meanNode', 3],
      ['southNode', 2],
    ],
  },
} as const
export type FirdariaSequence = keyof typeof FIRDARIA_SEQUENCES

interface Lords {
  readonly majorLord: AstroObject
  readonly minorLord?: AstroObject
}
const displayLordOf = ({ majorLord, minorLord = majorLord }: Lords) => minorLord

const lord = member(ASTRO_OBJECTS, 'sun')
export const lordKeys = {
  majorLord: lord,
  majorLordName: derived(({ majorLord }: Lords) => ASTRO_OBJECTS[majorLord].name),
  minorLord: optional(lord),
  minorLordName: derived(({ minorLord }: Lords) => (minorLord ? ASTRO_OBJECTS[minorLord].name : null)),
}

/** A part of life under one lord, or a share of it under a second one. */
export const firdariaPeriod = record({
  /** 'major' or 'minor' */
  level: text('major'),
  majorIndex: integer(),
  minorIndex: optional(integer()),
  ...lordKeys,
  displayLord: derived(displayLordOf),
  displayLordName: derived((period: Lords) => ASTRO_OBJECTS[displayLordOf(period)].name),
  startLocalDateTime: clockReading,
  endLocalDateTime: clockReading,
  startInstantUtc: instant,
  endInstantUtc: instant,
  startAgeYears: real(),
  endAgeYears: real(),
  /** Contains the target moment. */
  active: flag(),
})
export type FirdariaPeriod = RecordOf<typeof firdariaPeriod>

/** Two rounds of the sequence, 18 periods in 150 years, by the birthdays of the birth place. */
export function firdariaMajors(
  zones: ZoneTable,
  time: BirthTimeSnapshot,
  sequence: FirdariaSequence,
  target: number,
): readonly FirdariaPeriod[] {
  const { lords } = FIRDARIA_SEQUENCES[sequence]
  let start = resolveLocalBoundary(zones, time, { ...time.localDate, ...time.localTime })
  let startAgeYears = 0
  return [...lords, ...lords].map(([majorLord, years], majorIndex) => {
    const endYear = start.local.year + years
    const end = resolveLocalBoundary(zones, time, anniversaryLocalDateTime(start.local, start.local, endYear))
    const ages = { startAgeYears, endAgeYears: startAgeYears + years }
    const period = { level: 'major', majorIndex, majorLord, ...span(start, end, target), ...ages }
    start = end
    startAgeYears += years
    return period
  })
}

/** Seven equal parts, the first under the lord of the whole. A node rules its period alone. */
export function firdariaMinors(
  zones: ZoneTable,
  time: BirthTimeSnapshot,
  sequence: FirdariaSequence,
  target: number,
  major: FirdariaPeriod,
): readonly FirdariaPeriod[] {
  const { majorIndex, majorLord, startLocalDateTime: start, endLocalDateTime: end } = major
  const planets = FIRDARIA_SEQUENCES[sequence].lords.slice(0, 7).map(([planet]) => planet)
  const first = planets.findIndex((planet) => planet === majorLord)
  if (first < 0) return [{ ...major, level: 'minor', minorIndex: 0, minorLord: majorLord }]

  const firstDay = dayNumber(start)
  const days = dayNumber(end) - firstDay
  const ageAt = (part: number) => major.startAgeYears + ((major.endAgeYears - major.startAgeYears) * part) / 7
  const bounds = [
    { local: start, instant: major.startInstantUtc },
    ...[1, 2, 3, 4, 5, 6].map((part) => {
      const date = dateOfDayNumber(firstDay + Math.floor((days * part) / 7))
      return resolveLocalBoundary(zones, time, { ...date, ...timeOf(start) })
    }),
    { local: end, instant: major.endInstantUtc },
  ]
  return planets.map((_, minorIndex) => ({
    level: 'minor',
    majorIndex,
    minorIndex,
    majorLord,
    minorLord: planets[(first + minorIndex) % 7]!,
    ...span(bounds[minorIndex]!, bounds[minorIndex + 1]!, target),
    startAgeYears: ageAt(minorIndex),
    endAgeYears: ageAt(minorIndex + 1),
  }))
}

function span(start: Boundary, end: Boundary, target: number) {
  return {
    startLocalDateTime: start.local,
    endLocalDateTime: end.local,
    startInstantUtc: start.instant,
    endInstantUtc: end.instant,
    active: start.instant <= target && target < end.instant,
  }
}

/** The period that holds the target; for a moment outside all of them the first or the last. */
export function currentPeriod(periods: readonly FirdariaPeriod[], target: number): FirdariaPeriod {
  const first = periods[0]!
  return periods.find(({ active }) => active) ?? (target < first.startInstantUtc ? first : periods.at(-1)!)
}
