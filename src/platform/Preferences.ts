/** Small values by key. Reading answers `undefined` for a key that was never written; both may fail. */
export interface Preferences {
  get(key: string): Promise<boolean | string | undefined>
  set(key: string, value: boolean | string): Promise<void>
  remove(key: string): Promise<void>
}
