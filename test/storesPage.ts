import { uniqueDigits } from '../src/base/uniqueDigits'
import { browserFiles } from '../src/platform/browserFiles'
import { browserSecrets } from '../src/platform/browserSecrets'
import { openDatabase } from '../src/platform/database'
import { deletePersonProfile, savePersonProfile } from '../src/records/people'
import { defaultSelfProfile, type PersonProfile } from '../src/records/personProfile'
import { createStores } from '../src/records/stores'

// The stores as they run in the application, without its screens.
const transact = openDatabase()
const stores = createStores({ files: browserFiles(transact), clock: Date.now, announce: console.info })

const storesPage = {
  secrets: browserSecrets(transact),

  /** Saves so many new people, one after the other, and names each that was saved. */
  async savePeople(count: number, saved: (id: string) => void = () => {}): Promise<void> {
    for (let i = 0; i < count; i++) {
      const id = `profile-${uniqueDigits(Date.now())}`
      await savePersonProfile(stores, { ...defaultSelfProfile, id, isDefault: false })
      saved(id)
    }
  },

  savePerson: (person: Partial<PersonProfile>) =>
    savePersonProfile(stores, { ...defaultSelfProfile, isDefault: false, ...person }),

  deletePerson: (id: string) => deletePersonProfile(stores, id),

  /** The people as a screen sees them, without reading the file again. */
  shownIds: () => stores.profiles.get()?.map(({ id }) => id) ?? [],

  loadPeople: () => stores.profiles.load(),

  async loadIds(): Promise<string[]> {
    return (await stores.profiles.load()).map(({ id }) => id)
  },
}

declare global {
  interface Window {
    storesPage: typeof storesPage
    personSaved: (id: string) => void
  }
}
window.storesPage = storesPage
