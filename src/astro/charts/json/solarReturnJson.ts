import type { JsonMap } from '../../../base/json'
import { julianDayOf } from '../../core/time/birthTime'
import { timeAccuracyOf } from '../../techniques/reliability'
import { hasCompleteCoreOutput } from '../checks/completeness'
import { SOLAR_REACH, type SolarReturn } from '../derived/returns'
import { writeChartResultJson } from './chartResultJson'
import { COMMERCIAL_GATES, GATE_VERSIONS } from './commercialGates'
import { natalSpecialPointStamp } from './natalSpecialPoints'
import {
  ARC_SECOND,
  aspectLists,
  isoText,
  localKeys,
  localMomentJson,
  longitudeErrorOf,
  longitudes,
  momentOf,
  standard,
  universalTime,
  whenAndWhere,
} from './returnJson'
import { metadataJson, warningsJson } from './sharedJson'

const PRECISION = {
  accurate: { solarReturnPrecisionLevel: 'exact', approximateReason: null },
  approximate: {
    solarReturnPrecisionLevel: 'approximate',
    approximateReason: '出生时间不准确：四轴、宫位和福点可能随时间误差产生偏移。',
  },
  unknown: {
    solarReturnPrecisionLevel: 'unsupportedFullChart',
    approximateReason: '出生时间未知：不能生成完整太阳返照盘。',
  },
} as const

function solarSearch(result: SolarReturn) {
  const { against, year, birthday } = result
  const accuracy = timeAccuracyOf(against)
  return {
    runtimeBirthSecondResolution: 'exact',
    natalTimeAccuracy: accuracy,
    ...PRECISION[accuracy],
    targetReturnYear: year,
    searchAnchorUtc: isoText(birthday),
    searchWindowStartJulianDay: julianDayOf(birthday) - SOLAR_REACH,
    searchWindowEndJulianDay: julianDayOf(birthday) + SOLAR_REACH,
    exactReturnJulianDay: momentOf(result).julianDay,
    exactReturnUtc: isoText(momentOf(result).instant),
  }
}

export function solarReturnJson(result: SolarReturn): JsonMap {
  const { chart, against, year, moment, crossAspects } = result
  const lists = aspectLists(result)
  return {
    calculationMetadata: metadataJson(chart),
    natal: writeChartResultJson(against),
    targetYear: year,
    ...whenAndWhere(result),
    ...longitudes('Sun', result),
    ...standard('sun', result),
    ...solarSearch(result),
    exactReturnLocal: localMomentJson(moment),
    sunReturnResidualDegrees: longitudeErrorOf(result),
    returnChart: writeChartResultJson(chart),
    ...lists,
    returnToNatalPointAspects: lists.returnToNatalAspects,
    methodVersion: 'solar-return-commercial-v1',
    warnings: warningsJson(result),
    commercialGate: COMMERCIAL_GATES.solarReturn,
    hasCompleteCoreOutput:
      hasCompleteCoreOutput(against) &&
      hasCompleteCoreOutput(chart) &&
      Math.abs(longitudeErrorOf(result)) <= ARC_SECOND / 2 &&
      lists.returnInternalAspects.length > 0 &&
      crossAspects.length > 0,
  }
}

export function solarReturnFacts(result: SolarReturn): JsonMap {
  const { against, year, place } = result
  return {
    natalPersonId: against.input.personId,
    targetYear: year,
    ...localKeys(result),
    ...universalTime(result),
    ...longitudes('Sun', result),
    ...standard('sun', result),
    ...solarSearch(result),
    sunReturnResidualDegrees: longitudeErrorOf(result),
    returnLocation: place.name,
    methodVersion: 'solar-return-commercial-v1',
    commercialGateVersion: GATE_VERSIONS.solarReturn,
    ...natalSpecialPointStamp(against.core),
  }
}
