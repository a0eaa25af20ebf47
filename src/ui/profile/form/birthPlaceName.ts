import { hemisphereLabel } from '../../../astro/core/requests/inputSummary'
import type { PersonDraft } from './personDraft'
import { PLACE_FIGURES } from './placeFigures'

/** In degrees: coordinates that are typed nearer to a chosen place tell where in it somebody was born. */
const REACH_OF_A_PLACE = 2

/** The chosen place. No list has the places abroad: coordinates that were typed for one are its name. */
export function birthPlaceName({ person, typed }: PersonDraft): string {
  const { placeName } = person
  const read = (figure: 'latitude' | 'longitude') =>
    typed[figure] === undefined ? person[figure] : PLACE_FIGURES[figure].read(typed[figure])
  const latitude = read('latitude')
  const longitude = read('longitude')
  if (latitude === undefined || longitude === undefined) return placeName
  const wasChosen = placeName !== '' && placeName !== coordinatesText(person)
  const distance = Math.hypot(latitude - person.latitude, longitude - person.longitude)
  return distance <= (wasChosen ? REACH_OF_A_PLACE : 0) ? placeName : coordinatesText({ latitude, longitude })
}

/** 40.7128°N 74.0060°W */
export function coordinatesText({ latitude, longitude }: { latitude: number; longitude: number }): string {
  return `${hemisphereLabel(latitude, ['N', 'S'])} ${hemisphereLabel(longitude, ['E', 'W'])}`
}
