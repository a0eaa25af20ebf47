import { type ChartNote, notesOf } from '../../core/notes'
import { chartOf } from '../chartOf'
import { type ChartReading, readAlone } from '../chartReading'
import type { ChartResult } from '../chartResult'
import { type ChartMap, mapChart, mappedTechniques } from './mappedChart'

/** A chart whose longitudes follow from those of a birth. */
export interface MappedReading extends ChartReading {
  readonly natal: ChartResult
}

function mapped(
  natal: ChartResult,
  name: string,
  map: ChartMap,
  notes: readonly ChartNote[] = [],
): MappedReading {
  const { input } = natal
  const identity = { personId: `${input.personId}-${name}`, name: `${input.name} · ${name}` }
  const core = mapChart(natal, map, identity)
  return { ...readAlone(chartOf(core, mappedTechniques(natal, core, map), { notes })), natal }
}

export const HARMONIC = 9

/** Every longitude nine times over: points that stand a ninth of the circle apart come together. */
export function harmonic(natal: ChartResult): MappedReading {
  const map: ChartMap = {
    longitude: (longitude) => longitude * HARMONIC,
    speed: (speed) => speed * HARMONIC,
    stretch: HARMONIC,
    houses: 'equal',
    source: () => `harmonic:harmonic-chart-ecliptic-v1:n${HARMONIC}`,
  }
  const notes = notesOf({ 'harmonic-map': `泛音盘采用黄经乘以 ${HARMONIC} 后对 360° 取模。` })
  return mapped(natal, `${HARMONIC} 泛音盘`, map, notes)
}
