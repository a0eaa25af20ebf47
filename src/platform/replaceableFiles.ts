import type { FileStore } from './FileStore'
import { memoryFiles } from './memoryFiles'

export interface ReplaceableFiles extends FileStore {
  /** From now on everything lasts only as long as the page; the device's files stay as they are. */
  readonly leaveDevice: () => void
}

/** The files of a device, for as long as they can be used. */
export function replaceableFiles(device: FileStore): ReplaceableFiles {
  let files = device
  return {
    read: (path) => files.read(path),
    update: (path, change) => files.update(path, change),
    removeAll: () => files.removeAll(),
    watch: (changed) => device.watch(changed),
    persist: () => files.persist(),
    leaveDevice() {
      files = memoryFiles()
    },
  }
}
