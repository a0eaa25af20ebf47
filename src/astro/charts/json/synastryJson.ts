import type { JsonMap } from '../../../base/json'
import type { ChartPointAspect } from '../../core/aspects/chartAspect'
import { CHART_TYPES } from '../../core/chartTypes'
import { crossAspectLimits } from '../derived/between'
import type { Synastry } from '../derived/pairs/synastry'
import { writeChartResultJson } from './chartResultJson'
import { COMMERCIAL_GATES } from './commercialGates'
import {
  bodyAspectsJson,
  calculationKeys,
  countsJson,
  limitsJson,
  metadataJson,
  personNames,
  placementsJson,
  pointAspectsJson,
  warningsJson,
} from './sharedJson'

const limitsOf = ({ against }: Synastry) =>
  crossAspectLimits(against.input.settings, CHART_TYPES.synastry.crossOrbPreset)

/** Files tell an aspect from the first person's side. */
const fromFirst = ({ from, to, ...aspect }: ChartPointAspect): ChartPointAspect => ({
  ...aspect,
  from: to,
  to: from,
})

export function synastryJson(reading: Synastry): JsonMap {
  const [a, b] = reading.people
  const aspects = reading.crossAspects.map(fromFirst)
  const lists = {
    interAspects: bodyAspectsJson(aspects),
    pointAspects: pointAspectsJson(aspects),
    aPlacementsInBHouses: placementsJson(reading.overlayOfFirst),
    bPlacementsInAHouses: placementsJson(reading.overlay),
  }
  return {
    calculationMetadata: metadataJson(a),
    personA: writeChartResultJson(a),
    personB: writeChartResultJson(b),
    ...limitsJson(limitsOf(reading)),
    ...lists,
    warnings: warningsJson(reading),
    commercialGate: COMMERCIAL_GATES.synastry,
    counts: countsJson(lists),
  }
}

export const synastryFacts = (reading: Synastry): JsonMap => ({
  ...calculationKeys(reading.against),
  primaryIsA: true,
  ...personNames(reading),
  aspectProfileId: limitsOf(reading).aspectProfile.id,
})
