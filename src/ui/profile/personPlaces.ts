import { placeDisplayText, type PlaceSelection } from '../../astro/core/places'
import { type PersonPlace, type PersonProfile, withOwnResidence } from '../../astro/records/personProfile'

export function personPlaceOf(selection: PlaceSelection): PersonPlace {
  const { latitude, longitude, timezone, utcOffset } = selection
  return { placeName: placeDisplayText(selection), latitude, longitude, timezone, utcOffset }
}

/** A residence that was never told does not stay behind when the birth place is corrected. */
export function withBirthPlace(person: PersonProfile, place: Partial<PersonPlace>): PersonProfile {
  return { ...withOwnResidence(person), ...place }
}
