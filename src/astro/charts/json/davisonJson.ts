import { formatDateTime } from '../../../base/dates'
import type { JsonMap } from '../../../base/json'
import { degrees, radians, signedDifference } from '../../core/angles'
import { type ChartLocation, chartLocation } from '../../core/chartInput'
import { formatUtcOffset, utcOffsetJson } from '../../core/time/utcOffset'
import { shortArcMidpointLongitude } from '../../techniques/midpoints/midpoints'
import type { Pair } from '../chartReading'
import type { ChartResult } from '../chartResult'
import { meanPlace } from '../derived/pairs/davison'
import { writeChartResultJson } from './chartResultJson'
import { COMMERCIAL_GATES, GATE_VERSIONS } from './commercialGates'
import { commonChartFacts, commonChartJson, peopleJson } from './pairJson'
import { metadataJson } from './sharedJson'

const timeOf = ({ core }: ChartResult) => core.snapshot.inputSummary.time
const utcText = (chart: ChartResult) => new Date(timeOf(chart).instant).toISOString()

function eventTimes({ chart }: Pair) {
  const { localDate, localTime } = timeOf(chart)
  return {
    eventUtcDateTime: utcText(chart),
    eventLocalDateTime: formatDateTime({ ...localDate, ...localTime }),
  }
}

export function davisonJson(reading: Pair): JsonMap {
  const { chart } = reading
  return {
    calculationMetadata: metadataJson(chart),
    ...peopleJson(reading),
    eventChart: writeChartResultJson(chart),
    ...eventTimes(reading),
    midpointLocation: chartLocation.write(chart.input.location),
    midpointUtcOffset: utcOffsetJson({ ...timeOf(chart).resolvedUtcOffset, source: 'midpointLongitude' }),
    midpointDiagnostics: diagnosticsJson(reading),
    ...commonChartJson(reading, COMMERCIAL_GATES.davison),
  }
}

const REFERENCE = {
  geographicMidpointMethod: 'referencePan-arithmetic-longitude',
  referenceProvider: 'ReferencePan',
  referenceChartType: 22,
}

export function davisonFacts(reading: Pair): JsonMap {
  const { location } = reading.chart.input
  return {
    ...commonChartFacts(reading),
    ...eventTimes(reading),
    midpointLatitude: location.latitude,
    midpointLongitude: location.longitude,
    midpointUtcOffset: formatUtcOffset(timeOf(reading.chart).resolvedUtcOffset),
    ...REFERENCE,
    commercialGateVersion: GATE_VERSIONS.davison,
  }
}

function diagnosticsJson({ people: [a, b], chart }: Pair): JsonMap {
  const { location } = chart.input
  return {
    resolvedUtcA: utcText(a),
    resolvedUtcB: utcText(b),
    julianDayA: timeOf(a).julianDay,
    julianDayB: timeOf(b).julianDay,
    midpointUtc: utcText(chart),
    midpointJulianDay: timeOf(chart).julianDay,
    midpointLatitude: location.latitude,
    midpointLongitude: location.longitude,
    ...REFERENCE,
    geographicMidpointCandidates: candidatesJson(a.input.location, b.input.location),
  }
}

/** The place of the chart, and where two other rules would have put it. */
function candidatesJson(a: ChartLocation, b: ChartLocation): readonly JsonMap[] {
  const mean = meanPlace(a, b, '参考盘经度平均中点')
  const shortWay = {
    ...meanPlace(a, b, '算术短弧中点'),
    longitude: signedDifference(shortArcMidpointLongitude(a.longitude, b.longitude), 0),
  }
  const onSphere = midwayOnSphere(a, b)
  const spherical = onSphere
    ? { ...meanPlace(a, b, '球面大圆中点'), ...onSphere }
    : { ...shortWay, name: meanPlace(a, b, '球面中点不可唯一').name }
  return [
    { method: REFERENCE.geographicMidpointMethod, location: chartLocation.write(mean), warnings: [] },
    { method: 'arithmetic-shortest-longitude', location: chartLocation.write(shortWay), warnings: [] },
    {
      method: 'spherical-great-circle',
      location: chartLocation.write(spherical),
      warnings: onSphere ? [] : ['near_antipodal_geographic_midpoint_ambiguous'],
    },
  ]
}

/** None for two places on opposite sides of the globe. */
function midwayOnSphere(...places: readonly ChartLocation[]) {
  const sum = (part: (latitude: number, longitude: number) => number) =>
    places.reduce((total, { latitude, longitude }) => total + part(radians(latitude), radians(longitude)), 0)
  const x = sum((latitude, longitude) => Math.cos(latitude) * Math.cos(longitude))
  const y = sum((latitude, longitude) => Math.cos(latitude) * Math.sin(longitude))
  const z = sum((latitude) => Math.sin(latitude))
  if (Math.hypot(x, y, z) < 1e-12) return undefined
  return {
    latitude: degrees(Math.atan2(z, Math.hypot(x, y))),
    longitude: signedDifference(degrees(Math.atan2(y, x)), 0),
  }
}
