/** With the letter by which the ephemeris library knows each system, and its name on the screens. */
export const HOUSE_SYSTEMS = {
  placidus: { letter: 'P', name: 'Placidus 宫位制' },
  koch: { letter: 'K', name: 'Koch 宫位制' },
  wholeSign: { letter: 'W', name: '整宫制' },
  equalHouse: { letter: 'E', name: '等宫制' },
  alcabitius: { letter: 'B', name: 'Alcabitius 宫位制' },
  regiomontanus: { letter: 'R', name: 'Regiomontanus 宫位制' },
  equalMc: { letter: 'D', name: 'Equal MC 宫位制' },
  morinus: { letter: 'M', name: 'Morinus 宫位制' },
  porphyry: { letter: 'O', name: 'Porphyry 宫位制' },
  sripati: { letter: 'S', name: 'Sripati 宫位制' },
  topocentric: { letter: 'T', name: 'Topocentric 宫位制' },
  meridian: { letter: 'X', name: 'Meridian 宫位制' },
  campanus: { letter: 'C', name: 'Campanus 宫位制' },
  neoPorphyry: { letter: 'L', name: 'Neo-Porphyry 宫位制' },
  krusinskiPisa: { letter: 'U', name: 'Krusinski-Pisa 宫位制' },
} as const
export type HouseSystem = keyof typeof HOUSE_SYSTEMS

/** Placidus: the name for sentences that speak of houses anyway. */
export function houseSystemShortName(system: HouseSystem): string {
  return HOUSE_SYSTEMS[system].name.replace(' 宫位制', '')
}
