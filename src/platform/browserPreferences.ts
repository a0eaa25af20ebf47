import type { Preferences } from './Preferences'

/**
 * Preferences in localStorage, as JSON: a truth value stays one. Where the browser refuses all storage, naming
 * localStorage fails already; so it is named only when it is used.
 */
export function browserPreferences(): Preferences {
  return {
    async get(key) {
      const text = localStorage.getItem(key)
      return text === null ? undefined : JSON.parse(text)
    },
    async set(key, value) {
      localStorage.setItem(key, JSON.stringify(value))
    },
    async remove(key) {
      localStorage.removeItem(key)
    },
  }
}
