import { keysOf } from '../../base/tables'
import { normalizeDegrees } from './angles'

/** With the traditional domicile ruler and the planet exalted in the sign. */
export const ZODIAC_SIGNS = {
  aries: {
    name: '白羊',
    glyph: '♈',
    start: 0,
    element: 'fire',
    modality: 'cardinal',
    ruler: 'mars',
    exalted: 'sun',
  },
  taurus: {
    name: '金牛',
    glyph: '♉',
    start: 30,
    element: 'earth',
    modality: 'fixed',
    ruler: 'venus',
    exalted: 'moon',
  },
  gemini: {
    name: '双子',
    glyph: '♊',
    start: 60,
    element: 'air',
    modality: 'mutable',
    ruler: 'mercury',
    exalted: undefined,
  },
  cancer: {
    name: '巨蟹',
    glyph: '♋',
    start: 90,
    element: 'water',
    modality: 'cardinal',
    ruler: 'moon',
    exalted: 'jupiter',
  },
  leo: {
    name: '狮子',
    glyph: '♌',
    start: 120,
    element: 'fire',
    modality: 'fixed',
    ruler: 'sun',
    exalted: undefined,
  },
  virgo: {
    name: '处女',
    glyph: '♍',
    start: 150,
    element: 'earth',
    modality: 'mutable',
    ruler: 'mercury',
    exalted: 'mercury',
  },
  libra: {
    name: '天秤',
    glyph: '♎',
    start: 180,
    element: 'air',
    modality: 'cardinal',
    ruler: 'venus',
    exalted: 'saturn',
  },
  scorpio: {
    name: '天蝎',
    glyph: '♏',
    start: 210,
    element: 'water',
    modality: 'fixed',
    ruler: 'mars',
    exalted: undefined,
  },
  sagittarius: {
    name: '射手',
    glyph: '♐',
    start: 240,
    element: 'fire',
    modality: 'mutable',
    ruler: 'jupiter',
    exalted: undefined,
  },
  capricorn: {
    name: '摩羯',
    glyph: '♑',
    start: 270,
    element: 'earth',
    modality: 'cardinal',
    ruler: 'saturn',
    exalted: 'mars',
  },
  aquarius: {
    name: '水瓶',
    glyph: '♒',
    start: 300,
    element: 'air',
    modality: 'fixed',
    ruler: 'saturn',
    exalted: undefined,
  },
  pisces: {
    name: '双鱼',
    glyph: '♓',
    start: 330,
    element: 'water',
    modality: 'mutable',
    ruler: 'jupiter',
    exalted: 'venus',
  },
} as const
export type ZodiacSign = keyof typeof ZODIAC_SIGNS
export const SIGN_ORDER = keysOf(ZODIAC_SIGNS)

export const ELEMENTS = { fire: '火象', earth: '土象', air: '风象', water: '水象' } as const
export type Element = keyof typeof ELEMENTS
export const MODALITIES = { cardinal: '基本', fixed: '固定', mutable: '变动' } as const

/** Beside the traditional rulers of these signs, not in their place. */
export const MODERN_RULERS = { scorpio: 'pluto', aquarius: 'uranus', pisces: 'neptune' } as const

export function oppositeSign(sign: ZodiacSign): ZodiacSign {
  return SIGN_ORDER[(SIGN_ORDER.indexOf(sign) + 6) % 12]!
}

export function signOf(longitude: number): ZodiacSign {
  return SIGN_ORDER[Math.floor(normalizeDegrees(longitude) / 30)]!
}

export function signNameOf(longitude: number): string {
  return ZODIAC_SIGNS[signOf(longitude)].name
}

export function degreeInSign(longitude: number): number {
  return normalizeDegrees(longitude) % 30
}
