import { keysOf } from '../../base/tables'
import { angularSeparation } from '../core/aspects/aspects'
import type { ChartPoint } from '../core/chartPoints'

/** What a longitude and its mirror image add up to: across the beginning of Cancer, and across that of Aries. */
const MIRRORS = { antiscion: 180, contraAntiscion: 360 } as const
const MAX_ORB = 2

interface MirroredPair<Point> {
  readonly first: Point
  readonly second: Point
  readonly kind: keyof typeof MIRRORS
  readonly orb: number
}

/** The points that stand where others are mirrored, each pair once. */
export function antisciaBetween<Point extends ChartPoint>(
  points: readonly Point[],
): readonly MirroredPair<Point>[] {
  const kinds = keysOf(MIRRORS)
  return points
    .flatMap((first, i) =>
      points.slice(i + 1).flatMap((second) => kinds.map((kind) => ({ first, second, kind }))),
    )
    .map((pair) => ({
      ...pair,
      orb: angularSeparation(MIRRORS[pair.kind] - pair.first.longitude, pair.second.longitude),
    }))
    .filter(({ orb }) => orb <= MAX_ORB)
}
