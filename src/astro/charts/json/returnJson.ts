import { formatClockTime, formatIsoDate } from '../../../base/dates'
import type { JsonMap } from '../../../base/json'
import { signedDifference } from '../../core/angles'
import { PLANETS } from '../../core/astroObjects'
import { chartLocation } from '../../core/chartInput'
import { hasReliableHouses } from '../../core/sky/chartCore'
import { julianDayOf } from '../../core/time/birthTime'
import type { LocalMoment } from '../../core/time/localMoment'
import { formatUtcOffset, utcOffsetJson } from '../../core/time/utcOffset'
import { timeAccuracyOf } from '../../techniques/reliability'
import { hasCompleteCoreOutput, hasObjects } from '../checks/completeness'
import { type LunarReturn, type Return, SOLAR_REACH, type SolarReturn } from '../derived/returns'
import { chartPointAspects } from '../pointAspects'
import { writeChartResultJson } from './chartResultJson'
import { COMMERCIAL_GATES } from './commercialGates'
import { natalSpecialPointStamp } from './natalSpecialPoints'
import { limitsJson, metadataJson, placementsJson, pointAspectsJson, warningsJson } from './sharedJson'

const ARC_SECOND = 1 / 3600

function localMomentJson({ reading, utcOffset, timezone, usedIanaTimezone, daylightSaving }: LocalMoment) {
  const [localDate, localTime] = [formatIsoDate(reading), formatClockTime(reading)]
  return {
    localDate,
    localTime,
    localDateTime: `${localDate} ${localTime}`,
    utcOffset: utcOffsetJson(utcOffset),
    timezone,
    usedIanaTimezone,
    daylightSaving,
  }
}

const momentOf = ({ chart }: Return) => chart.core.snapshot.inputSummary.time
const isoText = (instant: number) => new Date(instant).toISOString()
const longitudeErrorOf = ({ returnLongitude, natalLongitude }: Return) =>
  signedDifference(returnLongitude, natalLongitude)

function whenAndWhere(result: Return) {
  const { place, moment } = result
  return {
    returnLocation: chartLocation.write(place),
    returnTimezone: place.timezone,
    requestedUtcOffset: place.utcOffset,
    localMoment: localMomentJson(moment),
    ...universalTime(result),
  }
}

const universalTime = (result: Return) => ({
  returnUtcDateTime: isoText(momentOf(result).instant),
  returnJulianDay: momentOf(result).julianDay,
})

const longitudes = (light: 'Sun' | 'Moon', result: Return) => ({
  [`natal${light}Longitude`]: result.natalLongitude,
  [`return${light}Longitude`]: result.returnLongitude,
  longitudeErrorDegrees: longitudeErrorOf(result),
})

const standard = (light: 'sun' | 'moon', { chart }: Return) => ({
  timeStandard: `high-precision-exact-tropical-${light}-longitude-return-v1`,
  timeStandardVersion: 'v1',
  runtimeReferenceProvider: chart.core.snapshot.providerId,
  runtimeReferencePanDependency: false,
  fixedSecondsAdjustment: 0,
  sampleSpecificCorrection: false,
})

const aspectLists = ({ chart, crossAspects, overlay }: Return) => ({
  ...limitsJson(chart),
  natalPlacementsInReturnHouses: placementsJson(overlay),
  returnInternalAspects: pointAspectsJson(chartPointAspects(chart)),
  returnToNatalAspects: pointAspectsJson(crossAspects),
})

const localKeys = ({ moment }: Return) => ({
  returnLocalDate: formatIsoDate(moment.reading),
  returnLocalTime: formatClockTime(moment.reading),
  returnTimezone: moment.timezone,
  returnUtcOffset: formatUtcOffset(moment.utcOffset),
})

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
    commercialGateVersion: COMMERCIAL_GATES.solarReturn.version,
    ...natalSpecialPointStamp(against.core),
  }
}

function lunarSearch({ referenceMoment, reference }: LunarReturn) {
  const { year, month } = referenceMoment.reading
  return {
    targetYear: year,
    targetMonth: month,
    targetYearMonth: formatIsoDate(referenceMoment.reading).slice(0, 7),
    queryMode: 'previousFromReferenceTime',
    referenceUtcDateTime: isoText(reference),
    referenceJulianDay: julianDayOf(reference),
  }
}

function cycle({ chart, reference, nextReturn, isBoundary }: LunarReturn) {
  const { instant } = chart.core.snapshot.inputSummary.time
  return {
    secondsFromSelectedReturn: (reference - instant) / 1000,
    secondsToNextReturn: nextReturn === undefined ? null : (nextReturn - reference) / 1000,
    isReturnCycleBoundary: isBoundary,
  }
}

export function lunarReturnJson(result: LunarReturn): JsonMap {
  const { chart, against, crossAspects, referenceMoment, returnCount } = result
  const lists = aspectLists(result)
  return {
    calculationMetadata: metadataJson(chart),
    natal: writeChartResultJson(against),
    ...lunarSearch(result),
    referenceLocalMoment: localMomentJson(referenceMoment),
    ...whenAndWhere(result),
    ...longitudes('Moon', result),
    ...standard('moon', result),
    ...cycle(result),
    returnChart: writeChartResultJson(chart),
    ...lists,
    candidateCountInTargetMonth: returnCount,
    methodVersion: 'lunar-return-commercial-v1',
    warnings: warningsJson(result),
    commercialGate: COMMERCIAL_GATES.lunarReturn,
    hasCompleteCoreOutput:
      hasLunarObjects(against) &&
      hasLunarObjects(chart) &&
      hasObjects(chart.core.snapshot.positions, ['partOfFortune']) &&
      Math.abs(longitudeErrorOf(result)) <= ARC_SECOND &&
      lists.returnInternalAspects.length > 0 &&
      crossAspects.length > 0,
  }
}

function hasLunarObjects({ core }: LunarReturn['chart']): boolean {
  const { nodeType } = core.input.settings
  return hasReliableHouses(core) && hasObjects(core.snapshot.positions, [...PLANETS, nodeType, 'juno'])
}

export function lunarReturnFacts(result: LunarReturn): JsonMap {
  const { against, place, referenceMoment, returnCount } = result
  return {
    natalPersonId: against.input.personId,
    ...lunarSearch(result),
    referenceLocalDate: formatIsoDate(referenceMoment.reading),
    referenceLocalTime: formatClockTime(referenceMoment.reading),
    ...localKeys(result),
    ...universalTime(result),
    ...longitudes('Moon', result),
    ...standard('moon', result),
    ...cycle(result),
    returnLocation: place.name,
    candidateCountInTargetMonth: returnCount,
    methodVersion: 'lunar-return-commercial-v1',
    commercialGateVersion: COMMERCIAL_GATES.lunarReturn.version,
  }
}
