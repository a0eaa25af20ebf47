import { useEffect, useRef, useState } from 'react'
import { loadRegions } from '../../../astro/core/places/regions'
import { loadZones } from '../../../astro/core/time/zones'
import { storageErrorText } from '../../../platform/storageErrors'
import type { PersonProfile } from '../../../records/personProfile'
import { openLater } from '../../kit/later'
import { useServices } from '../../kit/services'
import { useAction } from '../../kit/useAction'
import { showToast } from '../../kit/views/toast'
import { useUnsavedChanges } from '../../kit/views/unsavedChanges'
import { askAboutBirth } from './askAboutBirth'
import { checkDraft, hasChanges, type Mistake, type PersonDraft } from './personDraft'

const showBirthDateTimePicker = openLater(
  async () => (await import('../pickers/BirthDateTimePicker')).showBirthDateTimePicker,
)

interface PersonFormInput {
  /** Whoever the fields show at first. */
  readonly start: () => PersonProfile
  /** Whether they are stored already: their birth was told then. */
  readonly isKnown?: boolean
  /** Begins the keys of all controls. */
  readonly keyPrefix: string
  readonly onType?: () => void
  /** Gets the person once nothing is missing or wrong. */
  readonly finish: (person: PersonProfile) => Promise<void>
}

/** The state of a form about somebody. */
export function usePersonForm({ start, isKnown = false, keyPrefix, onType, finish }: PersonFormInput) {
  const { assets } = useServices()
  const [before] = useState(start)
  const [draft, setDraft] = useState<PersonDraft>({ person: before, typed: {} })
  const [mistake, setMistake] = useState<Mistake>()
  useUnsavedChanges(hasChanges(draft, before))
  /** A form about somebody new begins with a birth that is hardly ever theirs: somebody has looked at it since. */
  const isBirthTold = useRef(isKnown)

  // On their way while somebody types. Whoever needs them later asks again, and tells when they cannot be read.
  useEffect(() => {
    for (const load of [loadZones, loadRegions]) load(assets).catch(() => {})
  }, [assets])

  async function checkAndFinish(): Promise<void> {
    const [regions, zones] = await Promise.all([loadRegions(assets), loadZones(assets)])
    const checked = checkDraft(draft, { regions, zones })
    if ('message' in checked) {
      setMistake(checked)
      showToast(checked.message)
    } else if (isBirthTold.current || (await confirmBirth(checked))) await finish(checked)
  }
  const save = useAction(checkAndFinish, {
    failure: (error) => storageErrorText(error, '保存失败，请检查网络后重试。'),
  })

  async function confirmBirth(person: PersonProfile): Promise<boolean> {
    const answer = await askAboutBirth(person)
    if (answer === 'isWrong') void chooseBirthTime()
    if (answer === 'isRight') isBirthTold.current = true
    return answer === 'isRight'
  }

  async function chooseBirthTime(): Promise<void> {
    isBirthTold.current = true
    const { person } = draft
    const birth = await showBirthDateTimePicker(person, `${keyPrefix}-birth-time-picker`)
    if (birth) onChange({ ...draft, person: { ...person, ...birth } })
  }

  function onChange(next: PersonDraft): void {
    onType?.()
    setDraft(next)
    setMistake(undefined)
  }
  const form = {
    draft,
    onChange,
    mistake,
    isKnown,
    keyPrefix,
    onChooseBirthTime: () => void chooseBirthTime(),
  }
  return { form, save }
}
