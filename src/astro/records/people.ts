import { listFile } from '../../platform/jsonFormats'
import {
  defaultSelfProfile,
  isCompleteProfile,
  type PersonProfile,
  personProfileJson,
  readPersonProfile,
} from './personProfile'
import type { Stores } from './stores'

/** Examples that earlier versions brought along; nobody's data, so never listed. */
const retiredExampleProfileIds = [
  'velloran-default-profile-kesh-andor',
  'velloran-default-profile-tolva-renn',
]

export const PERSON_PROFILES_FILE = listFile<PersonProfile>(
  { path: 'documents/person_profiles_v1.json', setAside: '个人档案文件无法读取，原文件已另存。' },
  {
    id: (profile) => profile.id,
    parse(json) {
      const profile = readPersonProfile(json)
      return profile && !retiredExampleProfileIds.includes(profile.id) ? profile : undefined
    },
    write: personProfileJson,
  },
)

/** The people of a list, latest first. The built-in person stands for the user until there is a profile for that. */
export function normalizeStoredProfiles(stored: readonly PersonProfile[]): readonly PersonProfile[] {
  const knowsUser = stored.some(
    (profile) =>
      profile.id === defaultSelfProfile.id || (profile.relationship === 'self' && isCompleteProfile(profile)),
  )
  const people = knowsUser ? stored : [defaultSelfProfile, ...stored]
  return people.toSorted((a, b) => b.updatedAt - a.updatedAt)
}

/** The person with whom the application opens: the chosen one, else whoever is most likely meant. */
export function findPersonProfile(
  stored: readonly PersonProfile[],
  activeProfileId: string,
): PersonProfile | undefined {
  const complete = stored.filter(isCompleteProfile)
  return (
    [...stored, defaultSelfProfile].find((profile) => profile.id === activeProfileId) ??
    complete.find((profile) => profile.isDefault) ??
    complete.find((profile) => profile.relationship === 'self') ??
    complete[0]
  )
}

/** Adds somebody, or replaces them. Creation date and choice stay as they were stored. */
export async function savePersonProfile(stores: Stores, profile: PersonProfile): Promise<void> {
  let isFirst = false
  await stores.profiles.update((people) => {
    isFirst = people.length === 0
    const { createdAt, isDefault } = people.find(({ id }) => id === profile.id) ?? profile
    const others = people.filter(({ id }) => id !== profile.id)
    return [
      { ...profile, createdAt, isDefault, updatedAt: stores.clock() },
      ...(isDefault ? others.map(withoutChoice) : others),
    ]
  })
  // The browser may refuse; the person is saved in any case.
  if (isFirst) stores.files.persist().catch(() => {})
}

/** Chooses the person whose charts are shown. */
export async function markDefaultProfile(stores: Stores, id: string): Promise<void> {
  await stores.profiles.update((people) =>
    people.map((profile) =>
      profile.id === id ? { ...profile, isDefault: true, updatedAt: stores.clock() } : withoutChoice(profile),
    ),
  )
  await stores.workspace.update((state) => ({ ...state, activeProfileId: id }))
}

export async function deletePersonProfile(stores: Stores, id: string): Promise<void> {
  await stores.profiles.update((people) => people.filter((profile) => profile.id !== id))
}

function withoutChoice(profile: PersonProfile): PersonProfile {
  return profile.isDefault ? { ...profile, isDefault: false } : profile
}
