import type { AstroObject } from '../../astro/core/astroObjects'
import { plainName } from '../../astro/core/chartPoints'
import type { ChartPlace } from '../../astro/core/chartTarget'
import { placeText } from '../../astro/core/places/places'
import type { ChartCore } from '../../astro/core/sky/chartCore'
import type { Sky } from '../../astro/core/sky/sky'
import { returnLocationMoment } from '../../astro/core/time/localMoment'
import { profectionYear } from '../../astro/techniques/lifetime/annualProfections'
import { birthdayIn } from '../../astro/techniques/lifetime/birthdays'
import { dateOfDayNumber, formatDateTime } from '../../base/dates'
import type { HoroscopeEvidence, HoroscopePeriod } from '../../records/homeReport'
import { horoscopeCategoryWeights } from './evidence'
import { reportDateText } from './sentences'
import { clockTextOf, midnightOf, type ReadingWindow } from './window'

export interface BackgroundQuestion {
  readonly natal: ChartCore
  readonly residence: ChartPlace
  readonly period: HoroscopePeriod
  readonly window: ReadingWindow
}

/** A part of life with its own chart, or its own house and lord. */
interface Cycle {
  readonly from: number
  readonly until: number
  readonly houseSystem: 'returnChart' | 'profectedNatal'
  readonly evidence: () => readonly HoroscopeEvidence[]
}

export function referencePlaceOf({ name, timezone }: ChartPlace): string {
  return `${placeText(name)} · ${timezone}`
}

/** 年小限：2025年6月15日至2026年6月15日 */
export function periodOfCycle({ source, validFrom, validUntil }: HoroscopeEvidence): string {
  const kind = source === 'annualProfection' ? '年小限' : source.startsWith('lunar') ? '月返' : '太阳返照'
  return `${kind}：${reportDateText(validFrom!)}至${reportDateText(validUntil!)}`
}

/** What holds behind the transits for longer than they do: only with an exact birth time. */
export function computeBackgroundEvidence(
  sky: Sky,
  question: BackgroundQuestion,
): readonly HoroscopeEvidence[] {
  const cycles = { week: [], month: [], year: annualProfections(sky, question) }[question.period]
  return cycles.flatMap((cycle) => evidenceOfCycle(sky, question, cycle))
}

/** Nothing from a cycle that does not touch the window. */
function evidenceOfCycle(
  { zones }: Sky,
  { residence, window }: BackgroundQuestion,
  { from, until, houseSystem, evidence }: Cycle,
): readonly HoroscopeEvidence[] {
  const clockAt = (instant: number) =>
    formatDateTime(returnLocationMoment(zones, instant, residence.utcOffset, residence.timezone).reading)
  const [validFrom, validUntil] = [clockAt(from), clockAt(until)]
  const [firstDay, lastDay] = [clockTextOf(window.first), clockTextOf(window.last)]
  if (validFrom >= clockTextOf(window.last + 1) || validUntil <= firstDay) return []
  const [begins, ends] = [midnightOf(validFrom), midnightOf(clockAt(until - 1))]
  return evidence().map((item) => ({
    ...item,
    id: `${item.id}@${validFrom}`,
    start: begins > firstDay ? begins : firstDay,
    end: ends < lastDay ? ends : lastDay,
    validFrom,
    validUntil,
    houseSystem,
    referencePlace: referencePlaceOf(residence),
  }))
}

/** The years of life that a calendar year may touch. */
function annualProfections({ zones }: Sky, { natal, window }: BackgroundQuestion): readonly Cycle[] {
  const { time } = natal.snapshot.inputSummary
  const { year } = dateOfDayNumber(window.first)
  return [year - 2, year - 1, year]
    .filter((begins) => begins >= time.localDate.year)
    .map((begins) => ({
      from: birthdayIn(zones, time, begins).instant,
      until: birthdayIn(zones, time, begins + 1).instant,
      houseSystem: 'profectedNatal',
      evidence() {
        const { house, lord } = profectionYear(begins - time.localDate.year, natal.angles!.asc)
        return [annualProfectionEvidence(house!, lord!, clockTextOf(window.first))]
      },
    }))
}

function annualProfectionEvidence(house: number, lord: AstroObject, at: string): HoroscopeEvidence {
  return {
    id: `annualProfection:${lord}:${house}`,
    source: 'annualProfection',
    transitingPointId: lord,
    transitingPointName: plainName(lord),
    targetPointId: `house${house}`,
    targetPointName: `第${house}宫`,
    aspectId: 'profection',
    aspectName: '守护',
    strength: 1.18,
    valence: 0.12,
    categoryWeights: horoscopeCategoryWeights(lord, undefined, house),
    start: at,
    end: at,
    peak: at,
    natalHouse: house,
    samples: [],
    episodes: [],
    houseSystem: 'transitInNatal',
    referencePlace: '',
  }
}
