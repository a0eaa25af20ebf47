import type { JsonMap } from '../../../base/json'
import { normalizeDegrees } from '../../core/angles'
import { angularSeparation } from '../../core/aspects/aspects'
import { NODE_TYPES } from '../../core/calculationModes'
import { pointKeyOf } from '../../core/chartPoints'
import { bodyPosition } from '../../core/positions'
import { findBody, pointsOf } from '../../core/sky/chartCore'
import type { Derivative } from '../chartReading'
import { hasCompleteCoreOutput } from '../checks/completeness'
import { type Division, DIVISIONS, type Draconic, HARMONIC } from '../derived/mappedTypes'
import { writeChartResultJson } from './chartResultJson'
import { COMMERCIAL_GATES } from './commercialGates'
import { metadataJson, warningsJson } from './sharedJson'

const chartsJson = ({ natal, chart }: Derivative) => ({
  natal: writeChartResultJson(natal),
  chart: writeChartResultJson(chart),
})

const HARMONIC_METHOD = {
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

export function harmonicJson(reading: Derivative): JsonMap {
  return {
    chartType: 'harmonic',
    ...HARMONIC_METHOD,
    ...chartsJson(reading),
    hasCompleteCoreOutput: hasCompleteCoreOutput(reading.chart),
  }
}

export const harmonicFacts = (): JsonMap => ({
  ...HARMONIC_METHOD,
  commercialGateVersion: 'harmonic-chart-commercial-gate-v1',
})

function draconicMethod({ chart, node }: Draconic): JsonMap {
  return {
    calculationVersion: 'draconic-chart-north-node-v1',
    formula: 'derivedLongitude = natalLongitude - northNodeLongitude mod 360',
    nodeType: NODE_TYPES[chart.input.settings.nodeType].key,
    referenceNorthNode: bodyPosition.write(node),
    rotationDegrees: normalizeDegrees(-node.longitude),
    externalCalibration: [
      'North node is set to 0 Aries by subtracting the selected north-node longitude from every ecliptic longitude.',
      'Angles and house cusps are rotated with the same ecliptic-longitude offset for a full-chart draconic view.',
    ],
  }
}

export function draconicJson(reading: Draconic): JsonMap {
  const { core } = reading.chart
  const node = findBody(core, core.input.settings.nodeType)
  return {
    chartType: 'draconic',
    ...draconicMethod(reading),
    ...chartsJson(reading),
    hasCompleteCoreOutput:
      hasCompleteCoreOutput(reading.chart) && !!node && angularSeparation(node.longitude, 0) <= 1e-9,
  }
}

export const draconicFacts = (reading: Draconic): JsonMap => ({
  ...draconicMethod(reading),
  commercialGateVersion: 'draconic-chart-commercial-gate-v1',
})

const DIVISION_VERSION = 'sign-local-degree-multiplied-by-factor-v1'

export const divisionalJson =
  (division: Division) =>
  (reading: Derivative): JsonMap => {
    const { factor, name } = DIVISIONS[division]
    const { natal, chart } = reading
    return {
      calculationMetadata: metadataJson(chart),
      chartType: division,
      displayName: name,
      kind: division,
      factor,
      method: {
        version: DIVISION_VERSION,
        formula: 'signStart + degreeInSign * factor',
        houseCusps: 'preserveNatalCusps',
        anglesAsPoints: 'transformedBySameFormula',
        physicalCoordinates: 'preserveSourceLatitudeDistanceAndSpeed',
      },
      ...chartsJson(reading),
      sourceLongitudes: Object.fromEntries(
        pointsOf(natal.core).map(({ object, longitude }) => [pointKeyOf(object), longitude]),
      ),
      warnings: warningsJson(reading),
      commercialGate: COMMERCIAL_GATES.divisional,
      hasCompleteCoreOutput: hasCompleteCoreOutput(chart),
    }
  }

export const divisionalFacts = (division: Division): JsonMap => ({
  factor: DIVISIONS[division].factor,
  methodVersion: DIVISION_VERSION,
})
