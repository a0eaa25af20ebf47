import { buildChartDetailModel } from '../src/astro/charts/chartDetailModel'
import { advancedCapabilityJson } from '../src/astro/charts/json/advancedCapabilityJson'
import { writeChartResultJson } from '../src/astro/charts/json/chartResultJson'
import { natalChart } from '../src/astro/charts/natalChart'
import { astroObjectByKey, POINT_KEYS, type PointKey } from '../src/astro/core/astroObjects'
import { TIME_ACCURACIES, type TimeAccuracy } from '../src/astro/core/calculationModes'
import {
  type ChartCalculationSettings,
  chartCalculationSettings,
  type ChartInput,
} from '../src/astro/core/chartInput'
import { requireProfessionalProvider } from '../src/astro/core/requests/chartInputChecks'
import { buildChartRequest } from '../src/astro/core/requests/chartRequest'
import { defaultChartSettingsProfile } from '../src/astro/core/settings/chartSettings'
import { pointsInOrder } from '../src/astro/core/settings/defaultPoints'
import { calculationErrorText } from '../src/astro/core/sky/calculationErrors'
import type { Sky } from '../src/astro/core/sky/sky'
import { parseBirthDate, parseBirthTime, resolveIanaOffset } from '../src/astro/core/time/birthTime'
import { formatUtcOffset } from '../src/astro/core/time/utcOffset'
import type { ZoneTable } from '../src/astro/core/time/zones'
import { AppError } from '../src/base/AppError'
import type { Json } from '../src/base/json'
import { isJsonObject } from '../src/base/record'
import type { Clock } from '../src/platform/Clock'

/** What is wrong with a line itself. */
const CHART_LINE_ERRORS = {
  'line-json': '每行必须是一个 JSON 对象。',
  'line-field': '字段缺失或类型不正确：',
  'line-zone': '时区无法识别，请填写 IANA 时区名称，或同时给出 utcOffset：',
  'settings-key': '未知的设置项：',
  'settings-value': '设置项的值无效：',
}

type JsonObject = Readonly<Record<string, unknown>>

/**
 * The chart for one line, or what is wrong with it. A line needs `date` (1990-06-15), `time` (08:30), `timezone`
 * (Asia/Shanghai), `latitude` and `longitude`. It may have `name`, `personId`, `place`, `country`, `utcOffset` (+08:00),
 * `timeAccuracy` (accurate, approximate, or unknown: then it needs no time), `now` (an ISO text with its offset),
 * `settings` (any fields of a request's settings, over those of natal charts) and `details`: true adds
 * `advancedCapability` with every technique, light relations included.
 */
export function answerLine(sky: Sky, text: string, clock: Clock): Json {
  try {
    const line = parseLine(text)
    const now = line.now === undefined ? clock() : instantField(line, 'now')
    const withDetails = flagField(line, 'details')
    const chart = natalChart(sky, chartInputOf(sky.zones, line), { now, withLightRelations: withDetails })
    return {
      ...writeChartResultJson(chart),
      ...(withDetails && { advancedCapability: advancedCapabilityJson(buildChartDetailModel(chart)) }),
    }
  } catch (error) {
    return { error: describe(error) }
  }
}

function describe(error: unknown): Json {
  // A fault of ours must not keep the next lines from their answers.
  if (!(error instanceof AppError)) console.error(error)
  const code = error instanceof AppError ? error.code : 'unexpected'
  return { code, text: calculationErrorText(error, CHART_LINE_ERRORS) }
}

function parseLine(text: string): JsonObject {
  let line: unknown
  try {
    line = JSON.parse(text)
  } catch {
    line = undefined
  }
  if (!isJsonObject(line)) throw new AppError('line-json')
  return line
}

/** The request that a line asks for: a birth, and settings over those of natal charts. */
function chartInputOf(zones: ZoneTable, line: JsonObject): ChartInput {
  const timeAccuracy = textField(line, 'timeAccuracy', 'accurate')
  if (!isTimeAccuracy(timeAccuracy)) throw new AppError('line-field', 'timeAccuracy')
  const { timeKnown } = TIME_ACCURACIES[timeAccuracy]
  const date = textField(line, 'date')
  const time = timeKnown ? textField(line, 'time') : '12:00'
  const timezone = textField(line, 'timezone')
  const { calculation } = defaultChartSettingsProfile('natal')
  const input = buildChartRequest(
    {
      id: textField(line, 'personId', ''),
      name: textField(line, 'name', ''),
      date,
      time,
      timeKnown,
      timeAccuracy,
      timezone,
      utcOffset: textField(line, 'utcOffset', '') || offsetOfZone(zones, date, time, timezone),
      placeName: textField(line, 'place', ''),
      latitude: numberField(line, 'latitude'),
      longitude: numberField(line, 'longitude'),
    },
    calculation,
  )
  return {
    ...input,
    location: { ...input.location, country: textField(line, 'country', input.location.country) },
    settings: settingsOver(input.settings, line.settings ?? {}),
  }
}

function textField(line: JsonObject, key: string, fallback?: string): string {
  const value = line[key] ?? fallback
  if (typeof value !== 'string') throw new AppError('line-field', key)
  return value
}

function numberField(line: JsonObject, key: string): number {
  const value = line[key]
  if (typeof value !== 'number') throw new AppError('line-field', key)
  return value
}

function flagField(line: JsonObject, key: string): boolean {
  const value = line[key] ?? false
  if (typeof value !== 'boolean') throw new AppError('line-field', key)
  return value
}

/** An ISO text that names its offset: without one it would mean the clock of this machine. */
function instantField(line: JsonObject, key: string): number {
  const text = textField(line, key)
  const instant = /T.*(Z|[+-]\d\d:\d\d)$/.test(text) ? Date.parse(text) : Number.NaN
  if (Number.isNaN(instant)) throw new AppError('line-field', key)
  return instant
}

function isTimeAccuracy(text: string): text is TimeAccuracy {
  return Object.hasOwn(TIME_ACCURACIES, text)
}

function offsetOfZone(zones: ZoneTable, date: string, time: string, timezone: string): string {
  const reading = { ...parseBirthDate(date), ...parseBirthTime(time) }
  const found = resolveIanaOffset(zones, reading, timezone.trim())
  if (!found) throw new AppError('line-zone', timezone)
  return formatUtcOffset(found)
}

/** Where a stored file would fall back in silence, somebody who types a setting learns that it is wrong. */
function settingsOver(defaults: ChartCalculationSettings, given: unknown): ChartCalculationSettings {
  if (!isJsonObject(given)) throw new AppError('line-field', 'settings')
  const known = chartCalculationSettings.write(defaults)
  const unknownKey = Object.keys(given).find((key) => !Object.hasOwn(known, key))
  if (unknownKey !== undefined) throw new AppError('settings-key', unknownKey)
  if (typeof given.ephemerisProvider === 'string') requireProfessionalProvider(given.ephemerisProvider)

  const { objects } = given
  const asked = Array.isArray(objects) ? { ...given, objects: objects.map(pointKeyOf) } : given
  const settings = chartCalculationSettings.read({ ...plain(known), ...asked })
  const written = plain(chartCalculationSettings.write(settings))
  // The true node may be asked for as `true`, as files have it, or as `trueNode`.
  const understood = (key: string, value: unknown) =>
    holds(written[key], value) || holds((settings as JsonObject)[key], value)
  const misread = Object.entries(asked).find(([key, value]) => !understood(key, value))
  if (misread) throw new AppError('settings-value', `${misread[0]} = ${JSON.stringify(misread[1])}`)
  const { nodeType } = settings
  return {
    ...settings,
    objects: pointsInOrder(settings.objects, nodeType),
    aspectObjects: pointsInOrder(settings.aspectObjects, nodeType),
  }
}

function pointKeyOf(typed: unknown): PointKey {
  const text = String(typed)
  return Object.hasOwn(POINT_KEYS, text) ? (text as PointKey) : astroObjectByKey(text)
}

const plain = (json: unknown) => JSON.parse(JSON.stringify(json)) as JsonObject

/** Whether all that was given is there, in whatever order. */
function holds(whole: unknown, part: unknown): boolean {
  if (Array.isArray(part)) return Array.isArray(whole) && part.every((item) => whole.includes(item))
  if (isJsonObject(part))
    return isJsonObject(whole) && Object.keys(part).every((key) => holds(whole[key], part[key]))
  return whole === part
}
