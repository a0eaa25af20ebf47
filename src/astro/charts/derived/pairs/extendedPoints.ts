import type { AstroObject } from '../../../core/astroObjects'
import type { ChartCore } from '../../../core/sky/chartCore'
import { dayRangesOf } from '../../../core/sky/dayRanges'
import { housePlacements } from '../../../core/sky/houses'
import type { Sky } from '../../../core/sky/sky'
import type { Pair } from '../../chartReading'

/** Asteroids and hypothetical planets, which the tables of a Davison chart list whether they were selected or not. */
const EXTENDED_POINTS: readonly AstroObject[] = [
  'lilith',
  'chiron',
  'pholus',
  'ceres',
  'pallas',
  'juno',
  'vesta',
  'cupido',
  'hades',
  'zeus',
  'kronos',
  'apollon',
  'admetos',
  'vulkanus',
  'poseidon',
]

/** A chart with more points in its tables than on its wheel. */
export interface ExtendedPair extends Pair {
  readonly listed: ChartCore
}

const HALF_A_DAY = 43_200_000

export function withExtendedPoints(sky: Sky, pair: Pair): ExtendedPair {
  const { core } = pair.chart
  const { input, snapshot, cusps, dayRanges } = core
  const { julianDay, instant } = snapshot.inputSummary.time
  const known: readonly AstroObject[] = snapshot.positions.map(({ object }) => object)
  const added = EXTENDED_POINTS.filter(
    (object) => !known.includes(object) && sky.provider.capabilities.supportedObjects.includes(object),
  ).map((object) => sky.provider.position(object, input.settings, julianDay))
  // Two days without a time meet in one day, of which this moment is the middle.
  const span = [instant - HALF_A_DAY, instant + HALF_A_DAY] as const
  const positions = [...snapshot.positions, ...added]
  return {
    ...pair,
    listed: {
      ...core,
      snapshot: { ...snapshot, positions },
      placements: housePlacements(cusps, positions),
      dayRanges: dayRanges && { ...dayRanges, ...dayRangesOf(sky, { ...snapshot, positions: added }, span) },
    },
  }
}
