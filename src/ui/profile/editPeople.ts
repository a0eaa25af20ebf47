import { savePersonProfile } from '../../records/people'
import { defaultSelfProfile, type PersonProfile } from '../../records/personProfile'
import type { AppServices } from '../kit/services'
import { showProgressPage } from '../kit/views/ProgressPage'
import { FIRST_CHART_STAGES } from './firstChartStages'
import { copyOfPerson, newPerson } from './newPerson'
import { showProfileEditor } from './ProfileEditor'

type Services = Pick<AppServices, 'stores' | 'clock' | 'sky' | 'preparePerson'>

/** Answers the new person, or nothing when the editor was left. */
export async function createPerson(services: Services): Promise<PersonProfile | undefined> {
  const person = await showProfileEditor({ title: '新增档案', start: newPerson(services.clock()) })
  return person && showFirstChart(services, person)
}

/** Answers the person as edited. The built-in one stays as they are: a copy is edited. */
export async function editPerson(
  services: Services,
  person: PersonProfile,
): Promise<PersonProfile | undefined> {
  if (person.id !== defaultSelfProfile.id)
    return showProfileEditor({ title: '编辑档案', start: person, isKnown: true })
  const copy = await showProfileEditor({
    title: '复制编辑档案',
    start: copyOfPerson(person, services.clock()),
  })
  return copy && showFirstChart(services, copy)
}

/** Saves first: whatever fails afterwards, nobody has to be typed in again. */
export function introducePerson(
  services: Services,
  person: PersonProfile,
): Promise<PersonProfile | undefined> {
  return showFirstChart(services, person, () => savePersonProfile(services.stores, person))
}

function showFirstChart(
  { sky, preparePerson }: Services,
  person: PersonProfile,
  save?: () => Promise<void>,
): Promise<PersonProfile | undefined> {
  return showProgressPage({
    content: FIRST_CHART_STAGES,
    loads: sky,
    async task() {
      await save?.()
      await preparePerson(person)
      return person
    },
  })
}
