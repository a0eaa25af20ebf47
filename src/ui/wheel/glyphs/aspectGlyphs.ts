import type { AspectType } from '../../../astro/core/aspectTypes'
import { circle } from './circle'

export const ASPECT_GLYPHS: Readonly<Record<AspectType, string>> = {
  conjunction: `${circle(-1.6, 1.6, 4.6)}M1.7 -1.7L7 -7`,
  semiSextile: 'M-7.4 3.8H7.4M-5 -5L0 3.8L5 -5',
  semiSquare: 'M5.6 -6.6L-6.2 5.6H7',
  sextile: 'M-7.8 0H7.8M-3.9 -6.75L3.9 6.75M3.9 -6.75L-3.9 6.75',
  quintile: `${circle(0, -0.6, 6)}M2.4 2.8L6.2 7.2`,
  square: 'M-6 -6H6V6H-6Z',
  trine: 'M0 -7L7.4 5.8H-7.4Z',
  sesquiquadrate: 'M-6.8 -7H2V1.8H-6.8ZM7 -1.6L-1.2 6.8H7.2',
  quincunx: 'M-7.4 -3.8H7.4M-5 5L0 -3.8L5 5',
  opposition: `${circle(-4.6, 4.6, 3)}${circle(4.6, -4.6, 3)}M-2.4 2.4L2.4 -2.4`,
}
