import type { ChartPointId } from '../../../astro/core/chartPoints'
import { circle } from './circle'

const NORTH_NODE = `M-3.7 2.9C-7.9 -1.4 -6.4 -6.3 0 -6.3C6.4 -6.3 7.9 -1.4 3.7 2.9${circle(-5, 4.3, 1.95)}${circle(5, 4.3, 1.95)}`
const SOUTH_NODE = `M-3.7 -2.9C-7.9 1.4 -6.4 6.3 0 6.3C6.4 6.3 7.9 1.4 3.7 -2.9${circle(-5, -4.3, 1.95)}${circle(5, -4.3, 1.95)}`

/** Stroked drawings after the printed symbols, each within ten units around its centre. */
export const BODY_GLYPHS: Readonly<Record<ChartPointId, string>> = {
  sun: circle(0, 0, 5.9) + circle(0, 0, 0.4),
  moon: 'M3.9 -7.6A7.9 7.9 0 1 0 3.9 7.6A9.2 9.2 0 0 1 3.9 -7.6Z',
  mercury: `${circle(0, -1.2, 4)}M-3.9 -8.9A3.9 3.7 0 0 0 3.9 -8.9M0 2.8V8.8M-3.3 5.7H3.3`,
  venus: `${circle(0, -2.35, 4.55)}M0 2.25V8.8M-3.65 5.2H3.65`,
  mars: `${circle(-1.9, 1.9, 4.7)}M1.35 -1.35L7.05 -7.05M2.8 -7.05H7.05V-2.8`,
  jupiter: 'M-5.9 -3.7C-5.9 -8.9 2.1 -8.9 2.1 -3.7C2.1 .3 -2.6 2.9 -6.3 3.3H6.7M3.9 -7.8V8',
  saturn: 'M-1.7 -8.1V7M-5.5 -4.6H2.2M-1.7 -.6C4.3 -2.3 6.4 1.2 4.2 4C2.8 5.6 1.8 7 4 8',
  uranus: `M0 -7.7V3.5M-5.6 -5.8V3.4M5.6 -5.8V3.4M-5.6 -1H5.6${circle(0, 5.8, 2.25)}`,
  neptune:
    'M0 -8.4V8.6M-3.5 5.2H3.5M-6.4 -6.8C-6.4 3.6 6.4 3.6 6.4 -6.8M-8.1 -4.9L-6.4 -7.1L-4.7 -4.9M8.1 -4.9L6.4 -7.1L4.7 -4.9M-1.7 -6.3L0 -8.5L1.7 -6.3',
  pluto: `${circle(0, -6, 2.6)}M-5.7 -5.6A5.7 5.9 0 0 0 5.7 -5.6M0 .3V8.8M-3.8 4.6H3.8`,
  juno: 'M0 -8.8V8.8M-4.7 -4H4.7M-3.3 -7.3L3.3 -.7M3.3 -7.3L-3.3 -.7M-3.5 5.4H3.5',
  trueNode: NORTH_NODE,
  meanNode: NORTH_NODE,
  southNode: SOUTH_NODE,
  partOfFortune: `${circle(0, 0, 6)}M-4.2 -4.2L4.2 4.2M4.2 -4.2L-4.2 4.2`,
  /** The angles stand in lists as letters; on the wheel they are axes. */
  asc: 'M-4.6 5.5L0 -5.5L4.6 5.5M-2.9 1.6H2.9',
  dsc: 'M-3.9 -5.5V5.5H-.9C2.9 5.5 4.5 3.2 4.5 0C4.5 -3.2 2.9 -5.5 -.9 -5.5Z',
  mc: 'M-5.2 5.5V-5.5L0 3L5.2 -5.5V5.5',
  ic: 'M-5.6 -5.5V5.5M5.8 -3.5C5 -4.8 3.8 -5.5 2.4 -5.5C-.6 -5.5 -2 -3 -2 0C-2 3 -.6 5.5 2.4 5.5C3.8 5.5 5 4.8 5.8 3.5',
  lilith: 'M2.5 -8.9A5.3 5.3 0 1 0 2.5 1.1A6.2 6.2 0 0 1 2.5 -8.9ZM0 1.4V9M-3.5 5.2H3.5',
  chiron: `M-.6 -9V2.2M4.1 -8.3L-.6 -4L4.1 .3${circle(-0.6, 5.5, 3.3)}`,
  pholus: `${circle(-1, -3, 5)}M3 -6L6 -7.8M4 -2H8M-1 2V9M-5 6H3`,
  asteroidEros:
    'M-1.4 7.6C-9.4 1.4 -9 -5.2 -5 -5.2C-2.6 -5.2 -1.4 -3.4 -1.4 -1.6C-1.4 -3.4 -.2 -5.2 2.2 -5.2C6.2 -5.2 6.6 1.4 -1.4 7.6M5 -3.8L6.8 -5.6M3.5 -6.8H7.2V-3.1',
  psyche: 'M0 -1C-2 -8 -9 -8 -7 -2C-6 2 -2 2 0 -1C2 -8 9 -8 7 -2C6 2 2 2 0 -1M0 -1V9M-4 6H4',
  quaoar: `${circle(-1, -1, 6)}M3.3 3.3L7 7M3 7H7`,
  ceres: 'M-3.4 -7.6A4.8 4.8 0 1 1 0 .6V9M-3.6 4.9H3.6',
  pallas: 'M0 -8.8L5.2 -3.4L0 2L-5.2 -3.4ZM0 2V9M-3.6 5.4H3.6',
  vesta: 'M0 -8.8V-4M-4.4 -2.6L0 1.6L4.4 -2.6M-8 2.2H-5L0 7L5 2.2H8',
  cupido: 'M8 -1A8 6 0 0 1 -8 -1ZM0 -1V9',
  hades: 'M7 -2A7 6 0 0 1 -7 -2M-7 -2L7 7M7 -2L-7 7',
  zeus: 'M2 -9L-5 1H0L-2 9L7 -2H2Z',
  kronos: 'M-8 4L-7 -6L-2 -1L0 -8L3 -1L8 -5.6L7 4ZM-7 7H7',
  apollon: `${circle(-4, -2, 4)}${circle(4, -2, 4)}M0 2V9M-5 6H5`,
  admetos: `${circle(0, -1, 6)}M-8 -1H8M0 5V9M-4 8H4`,
  vulkanus: 'M-6 -8L3 8M6 -8L-3 8M-8 -5H8M-5 5H5',
  poseidon: `M0 -8V9M-7 -6.4C-6 1.4 6 1.4 7 -6.4M-8.7 -4.4L-7 -6.6L-5.2 -4.6M8.7 -4.4L7 -6.6L5.2 -4.6${circle(0, 5.6, 2.5)}`,
  spiritPoint: `${circle(0, 0, 4)}M6 0H9M-6 0H-9M0 6V9M0 -6V-9M4.24 4.24L6.36 6.36M-4.24 4.24L-6.36 6.36M4.24 -4.24L6.36 -6.36M-4.24 -4.24L-6.36 -6.36`,
  vertex: 'M-8.2 -5.6L-3.9 6L.4 -5.6M1.9 -.4L7.5 6M7.5 -.4L1.9 6',
  eastPoint: `${circle(0, 0, 6)}M-9 0H9M0 -9V9M5 -5H8`,
  syzygy: `${circle(-3.5, 0, 4.5)}M3.5 -5A4.5 5 0 0 1 3.5 5${circle(-3.5, 0, 1.1)}`,
  ziqi: 'M-8 3C-9 -1 -5 -4 -2 -2C-1 -8 7 -8 7 -2C10 -1 10 4 6 5H-5C-2 9 4 8 5 5',
}
