import { buildChartDetailModel } from '../src/astro/charts/chartDetailModel'
import { advancedCapabilityJson } from '../src/astro/charts/json/advancedCapabilityJson'
import { chartJson } from '../src/astro/charts/json/chartJson'
import { writeChartResultJson } from '../src/astro/charts/json/chartResultJson'
import { natalChart } from '../src/astro/charts/natalChart'
import type { Sky } from '../src/astro/core/sky/sky'
import { AppError } from '../src/base/AppError'
import type { Json } from '../src/base/json'
import type { Clock } from '../src/platform/Clock'
import { describeError, flagField, instantField, parseLine } from './lineFields'
import { requestOfLine } from './lineRequest'

/**
 * The chart for one line, or what is wrong with it. A line needs `date` (1990-06-15), `time` (08:30), `timezone`
 * (Asia/Shanghai), `latitude` and `longitude`. It may have `name`, `personId`, `place`, `country`, `utcOffset` (+08:00),
 * `timeAccuracy` (accurate, approximate, or unknown: then it needs no time), `now` (an ISO text with its offset),
 * `settings` (any fields of a request's settings, over those of its chart type) and
 * - `chartType`: natal by default;
 * - `partner`: the second person of a pair, with the fields of a birth;
 * - `target`: any of `date`, `time`, `timezone`, `latitude`, `longitude` and `place`, by default now at the birth place;
 * - `details`: true adds `advancedCapability` to a natal chart, with every technique, light relations included.
 */
export function answerLine(sky: Sky, text: string, clock: Clock): Json {
  try {
    const line = parseLine(text)
    const now = line.now === undefined ? clock() : instantField(line, 'now')
    const request = requestOfLine(sky.zones, line, now)
    if (!flagField(line, 'details', false)) return chartJson(sky, request)
    if (request.chartType !== 'natal') throw new AppError('line-field', 'details')
    const chart = natalChart(sky, request.person, { now, withLightRelations: true })
    const advancedCapability = advancedCapabilityJson(buildChartDetailModel(chart))
    return { ...writeChartResultJson(chart), advancedCapability }
  } catch (error) {
    return { error: describeError(error) }
  }
}
