import type { AstroObject } from './astroObjects'
import type { InputSummary } from './birthTimeTypes'
import type { Ayanamsa, ZodiacType } from './calculationModes'
import type { HouseSystem } from './houseSystems'
import type { ChartNote } from './notes'
import type { BodyPosition } from './positions'
import type { ChartInput } from './requests'

export interface HouseCusp {
  /** 1 to 12. */
  readonly house: number
  readonly longitude: number
  readonly system: HouseSystem
}

export interface ChartAngles {
  readonly asc: number
  readonly mc: number
  readonly dsc: number
  readonly ic: number
  /** Degrees. */
  readonly localSiderealTime: number
}

export interface HousePlacement {
  readonly position: BodyPosition
  readonly house: number
  readonly degreeInsideHouse: number
  readonly distanceToNextCusp: number
  readonly houseArc: number
  readonly nearCusp: boolean
}

export interface ZodiacCalculation {
  readonly zodiacMode: ZodiacType
  readonly ayanamsaType?: Ayanamsa
  readonly ayanamsaDegrees?: number
  readonly ayanamsaProvider?: string
  readonly ayanamsaPolicyStatus: string
}

export interface EphemerisSnapshot {
  readonly input: ChartInput
  readonly inputSummary: InputSummary
  readonly providerId: string
  readonly providerDescription: string
  readonly positions: readonly BodyPosition[]
  readonly warnings: readonly ChartNote[]
  readonly zodiacCalculation: ZodiacCalculation
}

/** Positions, angles, cusps and placements of one moment and place: what every chart begins with. */
export interface ChartCore {
  readonly input: ChartInput
  readonly snapshot: EphemerisSnapshot
  readonly effectiveHouseSystem: HouseSystem
  readonly requestedHouseSystem: HouseSystem
  /** None without a birth time or a usable place; then there are no cusps and placements either. */
  readonly angles?: ChartAngles
  readonly cusps: readonly HouseCusp[]
  readonly placements: readonly HousePlacement[]
  readonly warnings: readonly ChartNote[]
}

/** None for an object that the chart lacks, and for all of them without houses. */
export function findBodyHouse(
  placements: readonly HousePlacement[],
  object: AstroObject,
): HousePlacement | undefined {
  return placements.find(({ position }) => position.object === object)
}
