import { savePersonProfile } from '../../astro/records/people'
import { defaultSelfProfile, type PersonProfile } from '../../astro/records/personProfile'
import type { Stores } from '../../astro/records/stores'
import { showProgressPage } from '../kit/ProgressPage'
import { FIRST_CHART_STAGES } from './firstChartStages'
import { copyOfPerson, newPerson } from './newPerson'
import { showProfileEditor } from './ProfileEditor'

/** What a new person needs once they are saved: their first chart. */
export type PreparePerson = (person: PersonProfile) => Promise<unknown>

/** Answers the new person, or nothing when the editor was left. */
export async function createPerson(
  stores: Stores,
  prepare?: PreparePerson,
): Promise<PersonProfile | undefined> {
  const person = await showProfileEditor({ title: '新增档案', start: newPerson(stores.clock()) })
  return person && introducePerson(stores, person, prepare)
}

/** Answers the person as edited. The built-in one stays as they are: a copy is edited. */
export async function editPerson(
  stores: Stores,
  person: PersonProfile,
  prepare?: PreparePerson,
): Promise<PersonProfile | undefined> {
  if (person.id !== defaultSelfProfile.id)
    return showProfileEditor({
      title: '编辑档案',
      start: person,
      save: (edited) => savePersonProfile(stores, edited),
    })
  const copy = await showProfileEditor({
    title: '复制编辑档案',
    start: copyOfPerson(person, stores.clock()),
  })
  return copy && introducePerson(stores, copy, prepare)
}

/** Saves first: whatever fails afterwards, nobody has to be typed in again. */
export function introducePerson(
  stores: Stores,
  person: PersonProfile,
  prepare?: PreparePerson,
): Promise<PersonProfile | undefined> {
  return showProgressPage(FIRST_CHART_STAGES, async () => {
    await savePersonProfile(stores, person)
    await prepare?.(person)
    return person
  })
}
