import type { Json } from '../../../base/json'
import { record } from '../../../base/record'
import { ASTRO_OBJECTS } from '../astroObjects'
import { chartInput } from '../chartInput'
import { bodyPosition, signKeys } from '../positions'
import { chartInputSummaryJson } from '../requests/inputSummary'
import {
  type ChartCore,
  chartAngles,
  type EphemerisSnapshot,
  houseCusp,
  type HousePlacement,
  zodiacCalculation,
} from './chartCore'

export function ephemerisResultJson(snapshot: EphemerisSnapshot): Json {
  const { ayanamsaPolicyStatus, ...zodiac } = zodiacCalculation.write(snapshot.zodiacCalculation)
  return {
    inputSummary: chartInput.write(snapshot.input),
    timeLocation: chartInputSummaryJson(snapshot.inputSummary),
    provider: { id: snapshot.providerId, description: snapshot.providerDescription },
    zodiacCalculation: { ...zodiac, ayanamsaPolicyStatus: ayanamsaPolicyStatus! },
    ...zodiac,
    positions: snapshot.positions.map(bodyPosition.write),
    warnings: snapshot.warnings.map((note) => note.text),
  }
}

export function housesResultJson(core: ChartCore): Json {
  return {
    inputSummary: chartInput.write(core.input),
    ephemeris: ephemerisResultJson(core.snapshot),
    requestedSystem: core.requestedHouseSystem,
    system: core.effectiveHouseSystem,
    angles: core.angles ? chartAngles.write(core.angles) : null,
    cusps: core.cusps.map(houseCusp.write),
    placements: core.placements.map(housePlacementJson),
    warnings: core.warnings.map((note) => note.text),
  }
}

const signWords = record(signKeys)

export function housePlacementJson(placement: HousePlacement): Json {
  const { position, house, degreeInsideHouse, distanceToNextCusp, houseArc, nearCusp } = placement
  return {
    object: position.object,
    name: ASTRO_OBJECTS[position.object].name,
    longitude: position.longitude,
    ...signWords.write(position),
    house,
    degreeInsideHouse,
    distanceToPreviousCusp: degreeInsideHouse,
    distanceToNextCusp,
    houseArc,
    nearCuspWarning: nearCusp,
    nearCusp,
  }
}
