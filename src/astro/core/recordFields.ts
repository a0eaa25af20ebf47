import { derivedFrom, member } from '../../base/record'
import { formatDms } from './angles'
import { ASPECT_TYPES } from './aspectTypes'
import { ASTRO_OBJECTS, POINT_KEYS } from './astroObjects'
import { degreeInSign, signNameOf, signOf } from './zodiacSigns'

// Fields that many records share.

export const astroObject = member(ASTRO_OBJECTS, 'sun')
export const aspectType = member(ASPECT_TYPES, 'conjunction')
export const pointKey = member(POINT_KEYS, 'sun')

/** Keys that say in words where a `longitude` stands. */
export const signKeys = {
  sign: derivedFrom('longitude', signOf),
  signName: derivedFrom('longitude', signNameOf),
}
export const longitudeDms = derivedFrom('longitude', formatDms)
export const signDegreeDms = derivedFrom('longitude', (longitude: number) =>
  formatDms(degreeInSign(longitude)),
)
