import type { JsonMap } from '../../../base/json'
import { hasCompleteCoreOutput } from '../checks/completeness'
import { HARMONIC, type MappedReading } from '../derived/mappedTypes'
import { writeChartResultJson } from './chartResultJson'

export function harmonicFacts(): JsonMap {
  return {
    calculationVersion: 'harmonic-chart-ecliptic-v1',
    harmonicNumber: HARMONIC,
    formula: 'derivedLongitude = natalLongitude * harmonicNumber mod 360',
    defaultHarmonicNumber: HARMONIC,
    supportedHarmonicRange: [1, 360],
    externalCalibration: [
      'Each ecliptic longitude is multiplied by the selected harmonic number and normalized to 0-360 degrees.',
      'Default harmonic number is 9; callers may select any integer from 1 through 360.',
    ],
  }
}

export function harmonicJson({ natal, chart }: MappedReading): JsonMap {
  return {
    chartType: 'harmonic',
    ...harmonicFacts(),
    natal: writeChartResultJson(natal),
    chart: writeChartResultJson(chart),
    hasCompleteCoreOutput: hasCompleteCoreOutput(chart),
  }
}
