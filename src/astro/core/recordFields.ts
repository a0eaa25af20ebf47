import { derivedFrom, mapOf, member, memberKey, real } from '../../base/record'
import { formatDms } from './angles'
import { ASPECT_TYPES } from './aspectTypes'
import { ASTRO_OBJECTS, POINT_KEYS } from './astroObjects'
import {
  AYANAMSAS,
  LILITH_MODES,
  NODE_TYPES,
  ORB_MODES,
  SYZYGY_MODES,
  TIMEZONE_RESOLUTION_MODES,
  TRADITION_MODES,
  UTC_OFFSET_MODES,
  ZIQI_MODES,
  ZODIAC_TYPES,
} from './calculationModes'
import { HOUSE_SYSTEMS } from './houseSystems'
import { degreeInSign, signNameOf, signOf, ZODIAC_SIGNS } from './zodiacSigns'

// Fields that many records share, named after their usual keys.

export const astroObject = member(ASTRO_OBJECTS, 'sun')
export const pointKey = member(POINT_KEYS, 'sun')
export const zodiacSign = member(ZODIAC_SIGNS, 'aries')

/** Keys that say in words where a `longitude` stands. */
export const signKeys = {
  sign: derivedFrom('longitude', signOf),
  signName: derivedFrom('longitude', signNameOf),
}
export const longitudeDms = derivedFrom('longitude', formatDms)
export const signDegreeDms = derivedFrom('longitude', (longitude: number) =>
  formatDms(degreeInSign(longitude)),
)

// How a chart is calculated.
export const zodiacType = member(ZODIAC_TYPES, 'tropical')
export const ayanamsa = member(AYANAMSAS, 'lahiri')
export const traditionMode = member(TRADITION_MODES, 'modern')
export const houseSystem = member(HOUSE_SYSTEMS, 'placidus')
export const nodeType = memberKey(NODE_TYPES, 'meanNode')
export const lilithMode = member(LILITH_MODES, 'mean')
export const syzygyMode = member(SYZYGY_MODES, 'nearestPrenatal')
export const ziqiMode = member(ZIQI_MODES, 'classicalMean28Year')
export const utcOffsetMode = member(UTC_OFFSET_MODES, 'automatic')
export const timezoneResolutionMode = member(TIMEZONE_RESOLUTION_MODES, 'historicalIana')

// Which aspects count, and how wide.
export const aspectType = member(ASPECT_TYPES, 'conjunction')
export const orbMode = member(ORB_MODES, 'modernAspect')
export const orbs = mapOf(real(), ASPECT_TYPES)
export const objectOrbs = mapOf(real())
