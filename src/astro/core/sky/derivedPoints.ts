import { normalizeDegrees } from '../angles'
import type { ChartCalculationSettings } from '../chartInput'
import { type BodyPosition, positionOf } from '../positions'
import { type ChartCore, findBody } from './chartCore'

export function southNodeOf(northNode: BodyPosition): BodyPosition {
  return {
    ...northNode,
    object: 'southNode',
    longitude: normalizeDegrees(northNode.longitude + 180),
    latitude: -northNode.latitude,
  }
}

/** What the Part of Fortune and the spirit point are drawn from. */
interface LotBasis {
  readonly asc: number
  readonly sun: number
  readonly moon: number
  readonly isDay: boolean
}

/** None without angles, Sun or Moon. */
export function lotBasisOf(core: Pick<ChartCore, 'snapshot' | 'angles' | 'isDay'>): LotBasis | undefined {
  const [sun, moon] = [findBody(core, 'sun'), findBody(core, 'moon')]
  const { angles, isDay } = core
  if (!angles || !sun || !moon || isDay === undefined) return undefined
  return { asc: angles.asc, sun: sun.longitude, moon: moon.longitude, isDay }
}

export function partOfFortuneOf({ asc, sun, moon, isDay }: LotBasis, julianDay: number): BodyPosition {
  const longitude = isDay ? asc + moon - sun : asc + sun - moon
  const source = `derived:fortune:${isDay ? 'day:ASC+Moon-Sun' : 'night:ASC+Sun-Moon'}`
  return positionOf({ object: 'partOfFortune', julianDay, longitude, source })
}

/** The mirror of the Part of Fortune. */
export function spiritPointOf({ asc, sun, moon, isDay }: LotBasis, julianDay: number): BodyPosition {
  const longitude = isDay ? asc + sun - moon : asc + moon - sun
  const source = `derived:spirit:${isDay ? 'day:ASC+Sun-Moon' : 'night:ASC+Moon-Sun'}`
  return positionOf({ object: 'spiritPoint', julianDay, longitude, source })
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
