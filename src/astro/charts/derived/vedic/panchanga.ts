import { dayNumber, mondayOf } from '../../../../base/dates'
import { normalizeDegrees } from '../../../core/angles'
import { type ChartCore, findBody } from '../../../core/sky/chartCore'
import { type Nakshatra, nakshatraOf } from './nakshatras'

/** From Monday on. */
const VARAS = ['Soma', 'Mangala', 'Budha', 'Guru', 'Shukra', 'Shani', 'Ravi'] as const

/** The five limbs of the day of a birth, in the Indian calendar. */
export interface Panchanga {
  readonly vara: (typeof VARAS)[number]
  /** The day of the Moon, 1 to 30. */
  readonly tithi: number
  /** Waxing or waning. */
  readonly paksha: 'Shukla' | 'Krishna'
  /** That of the Moon. */
  readonly nakshatra: Nakshatra
  /** 1 to 27. */
  readonly yoga: number
  /** Half a tithi, 1 to 60. */
  readonly karana: number
  readonly dayNight: 'day' | 'night'
}

export function panchangaOf(core: ChartCore): Panchanga {
  const [sun, moon] = [findBody(core, 'sun')!.longitude, findBody(core, 'moon')!.longitude]
  const elongation = normalizeDegrees(moon - sun)
  const day = dayNumber(core.snapshot.inputSummary.time.localDate)
  return {
    vara: VARAS[day - mondayOf(day)]!,
    tithi: Math.floor(elongation / 12) + 1,
    paksha: elongation < 180 ? 'Shukla' : 'Krishna',
    nakshatra: nakshatraOf(moon),
    yoga: Math.floor(normalizeDegrees(sun + moon) / (360 / 27)) + 1,
    karana: Math.floor(elongation / 6) + 1,
    dayNight: core.isDay ? 'day' : 'night',
  }
}
