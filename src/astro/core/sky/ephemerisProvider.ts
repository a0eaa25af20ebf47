import { flag, list, record, type RecordOf, text } from '../../../base/record'
import { keysOf } from '../../../base/tables'
import type { AstroObject } from '../astroObjects'
import { AYANAMSAS } from '../calculationModes'
import type { ChartCalculationSettings } from '../chartInput'
import { HOUSE_SYSTEMS, type HouseSystem } from '../houseSystems'
import type { BodyPosition } from '../positions'
import { astroObject, ayanamsa, houseSystem } from '../recordFields'
import type { ChartAngles, HouseCusp } from './chartCore'

/** What of a chart's settings bears on a position. */
export type PositionSettings = Pick<
  ChartCalculationSettings,
  'zodiacType' | 'ayanamsa' | 'nodeType' | 'lilithMode'
>

export interface HousesRequest {
  readonly settings: Pick<ChartCalculationSettings, 'zodiacType' | 'ayanamsa' | 'houseSystem'>
  readonly location: { readonly latitude: number; readonly longitude: number }
  /** Universal time. */
  readonly julianDay: number
  /** Local sidereal time in degrees, where it is another than that of the moment, as in progressions. */
  readonly siderealTime?: number
}

export interface Houses {
  /** Another than the one asked for where that has no cusps. */
  readonly system: HouseSystem
  readonly angles: ChartAngles
  readonly cusps: readonly HouseCusp[]
  readonly vertex?: number
  readonly eastPoint?: number
}

export const ephemerisProviderCapabilities = record({
  providerId: text(),
  supportedObjects: list(astroObject),
  supportedHouseSystems: list(houseSystem, keysOf(HOUSE_SYSTEMS)),
  supportedAyanamsas: list(ayanamsa, keysOf(AYANAMSAS)),
  supportsSpeed: flag(true),
  supportsRetrograde: flag(true),
})
export type EphemerisProviderCapabilities = RecordOf<typeof ephemerisProviderCapabilities>

/** Where positions and houses come from. Every answer is immediate and depends on the arguments alone. */
export interface EphemerisProvider {
  readonly id: 'high_precision' | 'mvp'
  readonly description: string
  readonly capabilities: EphemerisProviderCapabilities
  position(object: AstroObject, settings: PositionSettings, julianDay: number): BodyPosition
  houses(request: HousesRequest): Houses
}
