import type { FileStore } from './FileStore'

/** Files that last as long as the object: for tests, the gallery and tools. */
export function memoryFiles(texts = new Map<string, string>()): FileStore {
  return {
    async read(path) {
      return texts.get(path)
    },
    async update(path, change) {
      const changes = new Map<string, string | undefined>()
      changes.set(
        path,
        change(texts.get(path), (other, text) => changes.set(other, text)),
      )
      for (const [name, text] of changes) {
        if (text === undefined) texts.delete(name)
        else texts.set(name, text)
      }
    },
    async list(prefix) {
      return [...texts.keys()].filter((path) => path.startsWith(prefix)).toSorted()
    },
    watch() {},
    async persist() {},
  }
}
