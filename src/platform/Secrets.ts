/** Texts that are encrypted at rest. */
export interface Secrets {
  get(key: string): Promise<string | undefined>
  set(key: string, secret: string): Promise<void>
  remove(key: string): Promise<void>
  /** Calls `onChange` if another tab may have changed a secret. */
  watch(onChange: () => void): void
}
