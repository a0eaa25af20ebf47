import { beforeAll, expect, test } from 'vitest'
import { nodeAssets } from '../../../platform/nodeAssets'
import { buildChartRequest } from '../../core/requests/chartRequest'
import { buildInputSummary } from '../../core/requests/inputSummary'
import { defaultChartSettingsProfile } from '../../core/settings/chartSettings'
import { type Sky, startSky } from '../../core/sky/sky'
import { birthTimeLabel } from '../../core/time/momentTexts'
import { computeSunriseSunset } from './planetaryHours'

let sky: Sky
beforeAll(async () => {
  sky = await startSky(nodeAssets)
})

const BEIJING = { placeName: '北京', latitude: 39.904989, longitude: 116.405285, timezone: 'Asia/Shanghai' }
const TROMSO = { placeName: 'Tromsø', latitude: 69.65, longitude: 18.96, timezone: 'Europe/Oslo' }
const { calculation } = defaultChartSettingsProfile('natal')

/** Sunrise, sunset, ruler of the day, ruler of the hour. */
function daylight(date: string, time: string, place = BEIJING): string {
  const timeKnown = time !== ''
  const person = {
    name: '',
    date,
    time,
    timeKnown,
    timeAccuracy: 'accurate',
    utcOffset: '+08:00',
    ...place,
  } as const
  const summary = buildInputSummary(sky.zones, buildChartRequest(person, calculation))
  const { sunrise, sunset, dayRuler, hourRuler } = computeSunriseSunset(sky, summary)
  return [sunrise && birthTimeLabel(sunrise), sunset && birthTimeLabel(sunset), dayRuler, hourRuler].join(' ')
}

test.each([
  // A Saturday; the weekend's last hours of the night still belong to it.
  ['2000-01-01', '12:00', '07:41 16:54 saturn mercury'],
  ['2000-01-02', '07:30', '07:41 16:55 saturn mars'],
  ['2000-01-02', '07:45', '07:41 16:55 sun sun'],
  ['2000-01-01', '17:00', '07:41 16:54 saturn mercury'],
  ['2000-01-01', '', '07:41 16:54  '],
])('Beijing, %s %s', (date, time, expected) => {
  expect(daylight(date, time)).toBe(expected)
})

test('under the midnight sun nothing rises, sets or rules', () => {
  expect(daylight('2000-06-21', '12:00', TROMSO)).toBe('   ')
})
