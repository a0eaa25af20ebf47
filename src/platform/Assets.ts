/** Files that ship with the application, by their path below `assets/`. Fails for a file that is not there. */
export interface Assets {
  bytes(path: string): Promise<Uint8Array<ArrayBuffer>>
  text(path: string): Promise<string>
}
