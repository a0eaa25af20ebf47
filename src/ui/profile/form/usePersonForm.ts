import { useEffect, useState } from 'react'
import { loadRegions } from '../../../astro/core/places/regions'
import { loadZones } from '../../../astro/core/time/zones'
import { storageErrorText } from '../../../platform/storageErrors'
import type { PersonProfile } from '../../../records/personProfile'
import { useServices } from '../../kit/services'
import { useAction } from '../../kit/useAction'
import { showToast } from '../../kit/views/toast'
import { checkDraft, type Mistake, type PersonDraft } from './personDraft'

/** The state of a form about somebody. `finish` gets the person once nothing is missing or wrong. */
export function usePersonForm(start: () => PersonProfile, finish: (person: PersonProfile) => Promise<void>) {
  const { assets } = useServices()
  const [draft, setDraft] = useState<PersonDraft>(() => ({ person: start(), typed: {} }))
  const [mistake, setMistake] = useState<Mistake>()

  // On their way while somebody types. Whoever needs them later asks again, and tells when they cannot be read.
  useEffect(() => {
    for (const load of [loadZones, loadRegions]) load(assets).catch(() => {})
  }, [assets])

  async function checkAndFinish(): Promise<void> {
    const [regions, zones] = await Promise.all([loadRegions(assets), loadZones(assets)])
    const checked = checkDraft(draft, { regions, zones })
    if (!('message' in checked)) return finish(checked)
    setMistake(checked)
    showToast(checked.message)
  }
  const save = useAction(checkAndFinish, {
    failure: (error) => storageErrorText(error, '保存失败，请检查网络后重试。'),
  })

  function onChange(next: PersonDraft): void {
    setDraft(next)
    setMistake(undefined)
  }
  return { form: { draft, onChange, mistake }, save }
}
