/** With the letter by which the ephemeris library knows each system, and its name on the screens. */
export const HOUSE_SYSTEMS = {
  placidus: { letter: 'P' },
  koch: { letter: 'K' },
  wholeSign: { letter: 'W' },
  equalHouse: { letter: 'E' },
  alcabitius: { letter: 'B' },
  regiomontanus: { letter: 'R' },
  equalMc: { letter: 'D' },
  morinus: { letter: 'M' },
  porphyry: { letter: 'O' },
  sripati: { letter: 'S' },
  topocentric: { letter: 'T' },
  meridian: { letter: 'X' },
  campanus: { letter: 'C' },
  neoPorphyry: { letter: 'L' },
  krusinskiPisa: { letter: 'U' },
} as const
export type HouseSystem = keyof typeof HOUSE_SYSTEMS
