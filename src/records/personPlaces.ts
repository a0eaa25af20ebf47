import type { ChartPlace } from '../astro/core/chartTarget'
import type { PersonPlace } from './personProfile'

/** A person's place as charts have it: they name China as the country of every place. */
export function chartPlaceOf(place: PersonPlace): ChartPlace {
  const { placeName: name, latitude, longitude, timezone, utcOffset } = place
  return { name, country: 'CN', latitude, longitude, timezone, utcOffset }
}

export function personPlaceOf(place: ChartPlace): PersonPlace {
  const { name: placeName, latitude, longitude, timezone, utcOffset } = place
  return { placeName, latitude, longitude, timezone, utcOffset }
}
