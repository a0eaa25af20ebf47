import { degreeInSign, signOf, type ZodiacSign } from './zodiacSigns'

type BoundRuler = 'mercury' | 'venus' | 'mars' | 'jupiter' | 'saturn'

/** The five unequal parts of each sign, in their order: the ruler of each and the degree at which it ends. */
export const BOUNDS = {
  egyptian: {
    aries: { jupiter: 6, venus: 12, mercury: 20, mars: 25, saturn: 30 },
    taurus: { venus: 8, mercury: 14, jupiter: 22, saturn: 27, mars: 30 },
    gemini: { mercury: 6, jupiter: 12, venus: 17, mars: 24, saturn: 30 },
    cancer: { mars: 7, venus: 13, mercury: 19, jupiter: 26, saturn: 30 },
    leo: { jupiter: 6, venus: 11, saturn: 18, mercury: 24, mars: 30 },
    virgo: { mercury: 7, venus: 17, jupiter: 21, mars: 28, saturn: 30 },
    libra: { saturn: 6, mercury: 14, jupiter: 21, venus: 28, mars: 30 },
    scorpio: { mars: 7, venus: 11, mercury: 19, jupiter: 24, saturn: 30 },
    sagittarius: { jupiter: 12, venus: 17, mercury: 21, saturn: 26, mars: 30 },
    capricorn: { mercury: 7, jupiter: 14, venus: 22, saturn: 26, mars: 30 },
    aquarius: { mercury: 7, venus: 13, jupiter: 20, mars: 25, saturn: 30 },
    pisces: { venus: 12, jupiter: 16, mercury: 19, mars: 28, saturn: 30 },
  },
  ptolemaic: {
    aries: { jupiter: 6, venus: 14, mercury: 21, mars: 26, saturn: 30 },
    taurus: { venus: 8, mercury: 15, jupiter: 22, saturn: 26, mars: 30 },
    gemini: { mercury: 7, jupiter: 13, venus: 20, mars: 26, saturn: 30 },
    cancer: { mars: 6, jupiter: 13, mercury: 20, venus: 27, saturn: 30 },
    leo: { saturn: 6, mercury: 13, venus: 19, jupiter: 25, mars: 30 },
    virgo: { mercury: 7, venus: 13, jupiter: 18, saturn: 24, mars: 30 },
    libra: { saturn: 6, venus: 11, jupiter: 19, mercury: 24, mars: 30 },
    scorpio: { mars: 6, jupiter: 14, venus: 21, mercury: 27, saturn: 30 },
    sagittarius: { jupiter: 8, venus: 14, mercury: 19, saturn: 25, mars: 30 },
    capricorn: { venus: 6, mercury: 12, jupiter: 19, mars: 25, saturn: 30 },
    aquarius: { saturn: 6, mercury: 12, venus: 20, jupiter: 25, mars: 30 },
    pisces: { venus: 8, jupiter: 14, mercury: 20, mars: 26, saturn: 30 },
  },
} as const satisfies Record<string, Record<ZodiacSign, Record<BoundRuler, number>>>
export type ChartTermsSystem = keyof typeof BOUNDS

export const TERMS_SYSTEMS = {
  egyptian: { name: '埃及界' },
  ptolemaic: { name: '托勒密界' },
} as const satisfies Record<ChartTermsSystem, unknown>

/** The planet in whose bounds a longitude stands. */
export function termRulerAt(longitude: number, system: ChartTermsSystem): BoundRuler {
  const degree = degreeInSign(longitude)
  const bounds = Object.entries(BOUNDS[system][signOf(longitude)]) as [BoundRuler, number][]
  return bounds.find(([, end]) => degree < end)![0]
}
