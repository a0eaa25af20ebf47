import type { AspectBetween } from '../core/aspects/chartAspect'
import type { ChartPoint } from '../core/chartPoints'
import type { ChartCore } from '../core/sky/chartCore'

/** The beginning and the end of a day without a birth time, as `dayRanges` lists them. */
export const DAY_ENDS = [0, 1] as const

/** The points of a chart as they stood at one end of the day; with a birth time they are what they are. */
export function pointsAtDayEnd<Point extends ChartPoint>(
  { dayRanges }: Pick<ChartCore, 'dayRanges'>,
  points: readonly Point[],
  end: 0 | 1,
): readonly Point[] {
  const ranges: Readonly<Partial<Record<string, readonly [number, number]>>> = dayRanges ?? {}
  return points.map((point) => ({ ...point, longitude: ranges[point.object]?.[end] ?? point.longitude }))
}

/** Degrees by which an orb may be off and still be told. */
const ROUGHLY = 1.5

/**
 * The aspects of one moment that hold at the others too. One that turns from applying to separating on the way, or
 * changes a lot, is told as wide as it was at its widest, and without a direction.
 */
export function heldThroughout<Point extends ChartPoint>(
  aspects: readonly AspectBetween<Point>[],
  atOtherMoments: readonly (readonly AspectBetween<Point>[])[],
): readonly AspectBetween<Point>[] {
  if (atOtherMoments.length === 0) return aspects
  return aspects
    .flatMap((aspect) => {
      const same = atOtherMoments.flatMap(
        (others) => others.find((other) => isSameAspect(aspect, other)) ?? [],
      )
      if (same.length < atOtherMoments.length) return []
      const widest = same.reduce((a, b) => (b.orb > a.orb ? b : a))
      const isSteady = same.every(({ applying }) => applying === aspect.applying)
      if (isSteady && widest.orb - aspect.orb < ROUGHLY) return aspect
      return { ...aspect, orb: widest.orb, actualAngle: widest.actualAngle, applying: undefined }
    })
    .toSorted((a, b) => a.orb - b.orb)
}

function isSameAspect(a: AspectBetween<ChartPoint>, b: AspectBetween<ChartPoint>): boolean {
  return a.type === b.type && a.from.object === b.from.object && a.to.object === b.to.object
}
