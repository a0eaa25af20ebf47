import { signedDifference } from '../../../astro/core/angles'
import { validateChartInputForProduction } from '../../../astro/core/requests/chartInputChecks'
import { buildChartRequest } from '../../../astro/core/requests/chartRequest'
import { buildInputSummary } from '../../../astro/core/requests/inputSummary'
import { defaultChartSettingsProfile } from '../../../astro/core/settings/chartSettings'
import { calculationErrorText } from '../../../astro/core/sky/calculationErrors'
import { formatUtcOffset, type UtcOffset } from '../../../astro/core/time/utcOffset'
import type { ZoneTable } from '../../../astro/core/time/zones'
import { entriesOf } from '../../../base/tables'
import type { PersonPlace, PersonProfile } from '../../../records/personProfile'
import { birthPlaceName, coordinatesText } from './birthPlaceName'
import { PLACE_FIGURES, type PlaceFigure } from './placeFigures'

/** Somebody in a form. */
export interface PersonDraft {
  readonly person: PersonProfile
  /** Figures of the birth place as they stand in their fields; the person keeps the old ones until these are valid. */
  readonly typed: Readonly<Partial<Record<PlaceFigure, string>>>
}

export interface Mistake {
  readonly field: 'name' | 'birthTime' | 'birthPlace' | PlaceFigure
  readonly message: string
}

/** The person as they can be saved, or the first thing that is missing or wrong. */
export function checkDraft(draft: PersonDraft, zones: ZoneTable): PersonProfile | Mistake {
  const { person, typed } = draft
  const name = person.name.trim()
  if (!name) return { field: 'name', message: '请输入姓名' }

  const place: Partial<Record<PlaceFigure, string | number>> = {}
  for (const [figure, text] of entriesOf(typed)) {
    const value = PLACE_FIGURES[figure].read(text, zones)
    if (value === undefined) return { field: figure, message: PLACE_FIGURES[figure].mistake }
    place[figure] = value
  }
  const placeName = birthPlaceName(draft)
  if (!placeName.trim()) return { field: 'birthPlace', message: '请选择出生地点' }

  const checked = { ...person, ...(place as Partial<PersonPlace>), name, placeName }
  try {
    const request = buildChartRequest(checked, defaultChartSettingsProfile('natal').calculation)
    const summary = buildInputSummary(zones, request)
    validateChartInputForProduction(summary)
    const offset = summary.time.resolvedUtcOffset
    if (!isOffsetNear(offset, checked.longitude)) return { field: 'timezone', message: ZONE_ELSEWHERE }
    // Places of the list keep their customary offset.
    const isOwnPlace = typed.timezone !== undefined || placeName === coordinatesText(checked)
    return isOwnPlace && typed.utcOffset === undefined
      ? { ...checked, utcOffset: formatUtcOffset(offset) }
      : checked
  } catch (error) {
    return { field: 'birthTime', message: calculationErrorText(error) }
  }
}

const ZONE_ELSEWHERE = '时区与经度不符，请填写出生地的时区，例如 America/New_York。'

/** At the western end of Xinjiang, clocks were 4.1 hours ahead of the sun in the summers from 1986 to 1991. */
const FARTHEST_FROM_SUN_HOURS = 4.2

/** Whether clocks with this offset can have stood at the longitude. Beyond the date line they are a day apart. */
function isOffsetNear({ seconds }: UtcOffset, longitude: number): boolean {
  const difference = signedDifference((seconds / 3600) * 15, longitude)
  return Math.abs(difference) / 15 <= FARTHEST_FROM_SUN_HOURS
}
