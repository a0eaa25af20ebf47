import { formatClockTime, formatIsoDate } from '../../../base/dates'
import type { JsonMap } from '../../../base/json'
import { PLANETS } from '../../core/astroObjects'
import { hasReliableHouses } from '../../core/sky/chartCore'
import { julianDayOf } from '../../core/time/birthTime'
import { hasObjects } from '../checks/completeness'
import type { LunarReturn } from '../derived/returns'
import { writeChartResultJson } from './chartResultJson'
import { COMMERCIAL_GATES, GATE_VERSIONS } from './commercialGates'
import {
  ARC_SECOND,
  aspectLists,
  isoText,
  localKeys,
  localMomentJson,
  longitudeErrorOf,
  longitudes,
  standard,
  universalTime,
  whenAndWhere,
} from './returnJson'
import { metadataJson, warningsJson } from './sharedJson'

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
    commercialGateVersion: GATE_VERSIONS.lunarReturn,
  }
}
