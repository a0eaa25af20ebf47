import { arcsBetween } from '../../../core/angles'
import { type ChartNote, notesOf } from '../../../core/notes'
import type { ChartCore, HouseCusp } from '../../../core/sky/chartCore'
import { areInOrder } from '../../../core/sky/houses'
import { shortArcMidpointLongitude } from '../../../techniques/midpoints/midpoints'

interface CompositeHouses {
  /** Twelve, or none. */
  readonly cusps: readonly HouseCusp[]
  /** Why there are none. */
  readonly notes: readonly ChartNote[]
}

const CLOSEST = 0.001

/** The cusps midway between those of two charts. */
export function compositeHouses(a: ChartCore, b: ChartCore): CompositeHouses {
  const isMissing = a.cusps.length !== 12 || b.cusps.length !== 12
  const differs = !isMissing && a.effectiveHouseSystem !== b.effectiveHouseSystem
  const cusps = isMissing || differs ? [] : a.cusps.map((cusp, i) => cuspBetween(cusp, b.cusps[i]!))
  const longitudes = cusps.map(({ longitude }) => longitude)
  // The shorter way can lead to one side of the circle for a cusp, and to the other for the next one.
  const isDisordered =
    cusps.length > 0 && (!areInOrder(longitudes) || arcsBetween(longitudes).some((arc) => arc < CLOSEST))
  return {
    cusps: isDisordered ? [] : cusps,
    notes: notesOf({
      'cusps-missing': isMissing && '至少一方缺少完整宫头：组合宫位不可用。',
      'cusps-differ': differs && '双方实际宫位制不同：组合宫位不可用，请统一宫位制后重算。',
      'cusps-disordered': isDisordered && '组合宫头发生重合或顺序异常：组合宫位已隐藏。',
    }),
  }
}

function cuspBetween(cusp: HouseCusp, other: HouseCusp): HouseCusp {
  return { ...cusp, longitude: shortArcMidpointLongitude(cusp.longitude, other.longitude) }
}
