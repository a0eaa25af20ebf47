import type { Transact } from './database'
import type { FileStore, WriteFile } from './FileStore'

/** Files in IndexedDB; changes are told to the other tabs. */
export function browserFiles(transact: Transact): FileStore {
  const tabs = new BroadcastChannel('chengyao-files')

  return {
    read: (path) =>
      transact(
        'files',
        'readonly',
        (files) => files.get(path),
        (text: string | undefined) => text,
      ),

    async update(path, change) {
      const changed = await transact(
        'files',
        'readwrite',
        (files) => files.get(path),
        (text: string | undefined, files) => {
          const paths: string[] = []
          const write: WriteFile = (name, next) => {
            if (next === undefined) files.delete(name)
            else files.put(next, name)
            paths.push(name)
          }
          const next = change(text, write)
          if (next !== text) write(path, next)
          return paths
        },
      )
      changed.forEach((name) => tabs.postMessage(name))
    },

    list: (prefix) =>
      transact(
        'files',
        'readonly',
        (files) => files.getAllKeys(IDBKeyRange.bound(prefix, `${prefix}\uffff`)),
        (paths) => paths.map(String),
      ),

    watch: (changed) => tabs.addEventListener('message', ({ data }) => changed(data)),

    async persist() {
      await navigator.storage?.persist?.()
    },
  }
}
