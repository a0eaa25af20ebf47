import type { Preferences } from './Preferences'

/** Preferences in localStorage, as JSON: a truth value stays one. */
export function browserPreferences(storage: Storage = localStorage): Preferences {
  return {
    async get(key) {
      const text = storage.getItem(key)
      return text === null ? undefined : JSON.parse(text)
    },
    async set(key, value) {
      storage.setItem(key, JSON.stringify(value))
    },
    async remove(key) {
      storage.removeItem(key)
    },
  }
}
