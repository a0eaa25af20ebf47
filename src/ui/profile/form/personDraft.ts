import { validateChartInputForProduction } from '../../../astro/core/requests/chartInputChecks'
import { buildChartRequest } from '../../../astro/core/requests/chartRequest'
import { buildInputSummary } from '../../../astro/core/requests/inputSummary'
import { defaultChartSettingsProfile } from '../../../astro/core/settings/chartSettings'
import { calculationErrorText } from '../../../astro/core/sky/calculationErrors'
import type { ZoneTable } from '../../../astro/core/time/zones'
import type { PersonPlace, PersonProfile } from '../../../astro/records/personProfile'
import { birthPlaceName } from './birthPlaceName'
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
  for (const [figure, text] of Object.entries(typed) as [PlaceFigure, string][]) {
    const value = PLACE_FIGURES[figure].read(text, zones)
    if (value === undefined) return { field: figure, message: PLACE_FIGURES[figure].mistake }
    place[figure] = value
  }
  const placeName = birthPlaceName(draft)
  if (!placeName.trim()) return { field: 'birthPlace', message: '请选择出生地点' }

  const checked = { ...person, ...(place as Partial<PersonPlace>), name, placeName }
  try {
    const request = buildChartRequest(checked, defaultChartSettingsProfile('natal').calculation)
    validateChartInputForProduction(buildInputSummary(zones, request))
    return checked
  } catch (error) {
    return { field: 'birthTime', message: calculationErrorText(error) }
  }
}
