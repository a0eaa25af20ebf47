import { placeDisplayText, type PlaceSelection } from '../../astro/core/places'
import { type PersonProfile, residenceOf } from '../../astro/records/personProfile'

/** A place as a person has it: of their birth, or where they live now. */
export type PersonPlace = ReturnType<typeof residenceOf>

export function personPlaceOf(selection: PlaceSelection): PersonPlace {
  const { latitude, longitude, timezone, utcOffset } = selection
  return { placeName: placeDisplayText(selection), latitude, longitude, timezone, utcOffset }
}

/**
 * Files name the birth place for a residence that was never told. Such a residence does not stay behind when the
 * birth place is corrected.
 */
export function withBirthPlace(person: PersonProfile, place: Partial<PersonPlace>): PersonProfile {
  const residence = residenceOf(person)
  const livesThere = (Object.keys(residence) as (keyof PersonPlace)[]).every(
    (key) => residence[key] === person[key],
  )
  return { ...(livesThere ? withResidence(person, undefined) : person), ...place }
}

export function withResidence(person: PersonProfile, place: PersonPlace | undefined): PersonProfile {
  return {
    ...person,
    currentResidencePlaceName: place?.placeName,
    currentResidenceLatitude: place?.latitude,
    currentResidenceLongitude: place?.longitude,
    currentResidenceTimezone: place?.timezone,
    currentResidenceUtcOffset: place?.utcOffset,
  }
}
