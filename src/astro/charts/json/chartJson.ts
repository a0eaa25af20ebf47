import type { JsonMap } from '../../../base/json'
import type { AppChartType } from '../../core/chartTypes'
import type { ChartRequest } from '../../core/requests/chartRequest'
import type { Sky } from '../../core/sky/sky'
import { type ForEachReading, readChart } from '../calculations'
import type { ChartReading } from '../chartReading'
import { writeChartResultJson } from './chartResultJson'
import { davisonJson } from './davisonJson'
import { firdariaJson, profectionJson } from './lifetimeJson'
import { lunarReturnJson } from './lunarReturnJson'
import { divisionalJson, draconicJson, harmonicJson } from './mappedJson'
import { compositeJson } from './pairJson'
import { mundaneJson, relocationJson } from './placeJson'
import { progressionJson } from './progressionJson'
import { solarArcJson } from './solarArcJson'
import { solarReturnJson } from './solarReturnJson'
import { synastryJson } from './synastryJson'
import { transitJson } from './transitJson'
import { vedicJson } from './vedicJson'

const birthJson = ({ chart }: ChartReading) => writeChartResultJson(chart)

const WRITERS: ForEachReading<JsonMap> = {
  natal: birthJson,
  classicalAdvanced: birthJson,
  transit: transitJson,
  mundane: mundaneJson,
  secondaryProgression: progressionJson,
  tertiaryProgression: progressionJson,
  solarArc: solarArcJson,
  solarReturn: solarReturnJson,
  lunarReturn: lunarReturnJson,
  profection: profectionJson,
  firdaria: firdariaJson,
  vedic: vedicJson,
  duodecimal: divisionalJson('duodecimal'),
  thirteenth: divisionalJson('thirteenth'),
  relocation: relocationJson,
  draconic: draconicJson,
  harmonic: harmonicJson,
  synastry: synastryJson,
  composite: compositeJson,
  davison: davisonJson,
}

/** A chart of any type as other programs read it. */
export function chartJson<T extends AppChartType>(sky: Sky, request: ChartRequest<T>): JsonMap {
  return WRITERS[request.chartType](readChart(sky, request))
}
