import type { Json } from '../../../base/json'
import { chartInput } from '../chartInput'
import { bodyPosition } from '../positions'
import { chartInputSummaryJson } from '../requests/inputSummary'
import {
  type ChartCore,
  chartAngles,
  type EphemerisSnapshot,
  houseCusp,
  housePlacement,
  zodiacCalculation,
} from './chartCore'

export function ephemerisResultJson(snapshot: EphemerisSnapshot): Json {
  const { ayanamsaPolicyStatus, ...zodiac } = zodiacCalculation.write(snapshot.zodiacCalculation)
  return {
    inputSummary: chartInput.write(snapshot.inputSummary.input),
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
    placements: core.placements.map(housePlacement.write),
    warnings: core.warnings.map((note) => note.text),
  }
}
