import { normalizeDegrees } from './angles'
import { type BodyPosition, positionOf } from './positions'
import type { ChartCalculationSettings } from './requests'

export function southNodeOf(northNode: BodyPosition): BodyPosition {
  return {
    ...northNode,
    object: 'southNode',
    longitude: normalizeDegrees(northNode.longitude + 180),
    latitude: -northNode.latitude,
  }
}

/** What the Part of Fortune and the spirit point are drawn from. */
export interface LotBasis {
  readonly asc: number
  readonly sun: number
  readonly moon: number
  readonly isDay: boolean
}

export function partOfFortune({ asc, sun, moon, isDay }: LotBasis): number {
  return normalizeDegrees(isDay ? asc + moon - sun : asc + sun - moon)
}

/** The mirror of the Part of Fortune: its day is the other's night. */
export function spiritPoint(basis: LotBasis): number {
  return partOfFortune({ ...basis, isDay: !basis.isDay })
}

/** The mean ziqi point of the Shoushi calendar, which goes round in 28 years. */
const ZIQI = { epoch: 2188918.5622222223, longitude: 299.8709841687029, speed: 0.035216636253142954 }

export function ziqiPointOf(
  { ziqiMode, zodiacType }: Pick<ChartCalculationSettings, 'ziqiMode' | 'zodiacType'>,
  ayanamsa: number,
  julianDay: number,
): BodyPosition {
  const tropical = (julianDay - ZIQI.epoch) * ZIQI.speed + ZIQI.longitude
  return positionOf({
    object: 'ziqi',
    julianDay,
    longitude: zodiacType === 'sidereal' ? tropical - ayanamsa : tropical,
    speedLongitude: ZIQI.speed,
    source: `derived:ziqi:${ziqiMode}:shoushiEpochJD2188918.56222222:Nu2deg:annual13.050460TraditionalDegrees:circle365.2575`,
  })
}
