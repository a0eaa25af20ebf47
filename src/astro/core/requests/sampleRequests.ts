import type { ChartCalculationSettings, ChartInput } from '../chartInput'
import { defaultChartSettingsProfile } from '../settings/chartSettings'
import { type BirthDetails, buildChartRequest } from './chartRequest'

// For the tests, the gallery and the benchmark.

export const BEIJING = {
  placeName: '北京',
  latitude: 39.904989,
  longitude: 116.405285,
  timezone: 'Asia/Shanghai',
  utcOffset: '+08:00',
} as const

/** Beyond the polar circle. */
export const TROMSO = {
  placeName: 'Tromsø',
  latitude: 69.65,
  longitude: 18.96,
  timezone: 'Europe/Oslo',
  utcOffset: '+01:00',
} as const

/** On a summer morning, by summer time. */
export const SAMPLE_BIRTH: BirthDetails = {
  name: '小满',
  date: '1990-06-15',
  time: '08:30',
  timeKnown: true,
  timeAccuracy: 'accurate',
  ...BEIJING,
}

/** The natal chart of the sample birth, or of one that differs from it. */
export function sampleRequest(
  birth: Partial<BirthDetails> = {},
  settings: Partial<ChartCalculationSettings> = {},
): ChartInput {
  const { calculation } = defaultChartSettingsProfile('natal')
  const input = buildChartRequest({ ...SAMPLE_BIRTH, ...birth }, calculation)
  return { ...input, settings: { ...input.settings, ...settings } }
}
