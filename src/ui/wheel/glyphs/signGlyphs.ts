import type { ZodiacSign } from '../../../astro/core/zodiacSigns'
import { circle } from './circle'

/** Two shafts and the shoulder of the third: virgo and scorpio differ in how they go on. */
const TWO_SHAFTS =
  'M-8 -5.6C-6.9 -6 -6.4 -5 -6.4 -3.4V6V-3C-6.4 -6.9 -2 -7.4 -2 -3.2V6V-3C-2 -6.9 2.4 -7.4 2.4 -3.2'
const wave = (y: number) =>
  `M-7.3 ${y + 1.3}L-4.38 ${y - 1.3}L-1.46 ${y + 1.3}L1.46 ${y - 1.3}L4.38 ${y + 1.3}L7.3 ${y - 1.3}`

export const SIGN_GLYPHS: Readonly<Record<ZodiacSign, string>> = {
  aries:
    'M0 8V-.6C-.6 -5.1 -3.4 -8.2 -6.2 -7.9C-8.2 -7.6 -8.8 -5.1 -7.5 -3M0 -.6C.6 -5.1 3.4 -8.2 6.2 -7.9C8.2 -7.6 8.8 -5.1 7.5 -3',
  taurus: `${circle(0, 2.4, 4.65)}M-7.2 -7C-6.3 -3 -3.2 -2 0 -2.5C3.2 -2 6.3 -3 7.2 -7`,
  gemini: 'M-6 -7.1C-2 -6 2 -6 6 -7.1M-6 7.1C-2 6 2 6 6 7.1M-4.2 -6.4V6.4M4.2 -6.4V6.4',
  cancer: `${circle(-4.3, -2.5, 2.3)}${circle(4.3, 2.5, 2.3)}M-6.5 -3C-5.6 -7 2.4 -7.4 7.6 -4.9M6.5 3C5.6 7 -2.4 7.4 -7.6 4.9`,
  leo: `${circle(-3.8, 2.5, 2.75)}M-1.3 1.2C.4 -4.3 3.8 -7.7 6.2 -5.7C8 -4.1 6.8 -.6 4.7 1.8C2.9 3.9 3.5 7 6.7 7.5`,
  virgo: `${TWO_SHAFTS}V3C2.4 6 4 8 6.4 8.6M2.4 -2.6C3.4 -5.2 7.4 -5 7.2 -1C7 3 3.6 6.4 .4 7.8`,
  libra: 'M-8 6.2H8M-8 2.2H-2.7C-6.6 -1.6 -4.2 -6.2 0 -6.2C4.2 -6.2 6.6 -1.6 2.7 2.2H8',
  scorpio: `${TWO_SHAFTS}V4.2C2.4 6.6 3.6 7.4 8.4 7M6.4 4.9L8.6 7L6.6 9`,
  sagittarius: 'M-6.5 6.5L7.1 -7.1M1.8 -7.1H7.1V-1.8M-3.4 -2.2L2.5 3.7',
  capricorn:
    'M-8.2 -6.2C-6.4 -6.6 -5.3 -5 -5.3 -2.6V4M-5.3 -2.4C-4.6 -5.8 -2.6 -7.2 -1.2 -6.4C.8 -5.2 -.4 1 1.2 3.6M1.2 3.4C.2 6 -1 8 -3.4 8M1 3C2 -1 7.8 -.6 7.6 2.6C7.4 6 2.8 6.6 1 3',
  aquarius: wave(-2.7) + wave(2.7),
  pisces: 'M-6 -7.6C-2.2 -3 -2.2 3 -6 7.6M6 -7.6C2.2 -3 2.2 3 6 7.6M-7 0H7',
}
