/**
 * Files that ship with the application, by their path below `assets/`; those of the ephemeris library's own package
 * stand at `ephemeris/swisseph.*`. Reading a file that is not there fails with the code `asset-missing`.
 */
export interface Assets {
  bytes(path: string): Promise<Uint8Array<ArrayBuffer>>
  text(path: string): Promise<string>
}
