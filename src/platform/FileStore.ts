/** Text files by path: `documents/<name>` and `support/<name>`. */
export interface FileStore {
  read(path: string): Promise<string | undefined>
  /**
   * Reads, changes and writes in one read-write transaction, so that two open tabs lose nothing and a save is
   * all or nothing. `change` is synchronous; its answer is the file's new text, `undefined` removes the file,
   * and `write` takes further files along. When `change` throws, nothing is written.
   */
  update(
    path: string,
    change: (text: string | undefined, write: WriteFile) => string | undefined,
  ): Promise<void>
  list(prefix: string): Promise<readonly string[]>
  /** Names every file that another tab has changed. */
  watch(changed: (path: string) => void): void
  /** Asks the device to keep the files when space runs short. It may ask the person, or refuse. */
  persist(): Promise<void>
}

export type WriteFile = (path: string, text: string | undefined) => void
