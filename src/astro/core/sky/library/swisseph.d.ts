declare module '#swisseph/swisseph.js' {
  /** The parts of the compiled Swiss Ephemeris that are used here. Pointers are byte addresses in its memory. */
  export interface SwissephModule {
    /** Replaced when the memory grows: read it anew for each access. */
    readonly HEAPF64: Float64Array
    readonly FS: {
      mkdirTree(path: string): void
      readFile(path: string): Uint8Array
      writeFile(path: string, bytes: Uint8Array): void
    }
    ccall(name: string, result: null, types: readonly string[], values: readonly unknown[]): void
    UTF8ToString(pointer: number): string
    _malloc(bytes: number): number
    _swe_version(text: number): number
    _swe_set_sid_mode(mode: number, t0: number, ayanamsaAtT0: number): void
    /** Takes dynamical time, the next one universal time. */
    _swe_calc(julianDay: number, body: number, flags: number, result: number, error: number): number
    _swe_calc_ut(julianDay: number, body: number, flags: number, result: number, error: number): number
    _swe_get_ayanamsa_ex_ut(julianDay: number, flags: number, result: number, error: number): number
    /** Hours. */
    _swe_sidtime(julianDay: number): number
    _swe_houses_armc_ex2(
      siderealTime: number,
      latitude: number,
      obliquity: number,
      system: number,
      cusps: number,
      angles: number,
      cuspSpeeds: number,
      angleSpeeds: number,
      error: number,
    ): number
  }

  export interface SwissephOptions {
    getPreloadedPackage(name: string, size: number): ArrayBuffer
    instantiateWasm(imports: WebAssembly.Imports, receive: (instance: WebAssembly.Instance) => void): void
  }

  export default function createSwisseph(options: SwissephOptions): Promise<SwissephModule>
}
