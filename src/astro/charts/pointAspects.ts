import { findAspects, matchAspect, selectAspectPositions } from '../core/aspects/aspects'
import type { ChartPointAspect } from '../core/aspects/chartAspect'
import type { AspectType } from '../core/aspectTypes'
import type { ChartCalculationSettings } from '../core/chartInput'
import { ANGLE_ORDER, type ChartPoint, type ChartPointId, pointKeyOf } from '../core/chartPoints'
import type { ChartCore } from '../core/sky/chartCore'
import type { NatalChartResult } from './natalChartResult'

/** What the aspects of a chart depend on. */
type AspectedChart = Pick<NatalChartResult, 'core' | 'aspectProfile' | 'enabledAspectTypes' | 'moonRange'>

/**
 * The aspects between the points of a chart, angles and lots among them, the closest first. Wheel lines, tables,
 * tap details and exports all show this one list.
 */
export function chartPointAspects(
  chart: AspectedChart,
  types: readonly AspectType[] = chart.enabledAspectTypes,
): readonly ChartPointAspect[] {
  return findAspects(types, chart.aspectProfile, aspectChartPoints(chart.core))
    .filter((aspect) => !isAxisOpposition(aspect))
    .flatMap((aspect) => allDay(chart, aspect) ?? [])
    .toSorted((a, b) => a.orb - b.orb)
}

/** The points of a chart that take part in aspects: bodies, then angles. */
export function aspectChartPoints({
  input: { settings },
  snapshot,
  angles,
}: ChartCore): readonly ChartPoint[] {
  const ends = angles ? ANGLE_ORDER.map((object) => ({ object, longitude: angles[object] })) : []
  return selectAspectPositions(settings, [
    ...snapshot.positions,
    ...ends.filter(({ object }) => isPointShown(object, settings)),
  ])
}

/** Whether a point of the chart is drawn and listed. Without a choice all that was computed is. */
export function isPointShown(id: ChartPointId, settings: ChartCalculationSettings): boolean {
  return !settings.pointSelectionExplicit || settings.objects.includes(pointKeyOf(id))
}

const AXES: readonly (readonly ChartPointId[])[] = [
  ['meanNode', 'southNode'],
  ['trueNode', 'southNode'],
  ['asc', 'dsc'],
  ['mc', 'ic'],
]

/** The two ends of an axis always face each other: that says nothing about a chart. */
function isAxisOpposition({ from, to, type }: ChartPointAspect): boolean {
  return type === 'opposition' && AXES.some((axis) => axis.includes(from.object) && axis.includes(to.object))
}

/**
 * Without a birth time an aspect of the Moon counts when it is one from midnight to midnight. It is told as wide as it
 * was at its widest, and without a direction: at noon the Moon stands closer to exactness than it may have stood.
 */
function allDay(
  { aspectProfile, moonRange }: Pick<AspectedChart, 'aspectProfile' | 'moonRange'>,
  aspect: ChartPointAspect,
): ChartPointAspect | undefined {
  const { from, to, type } = aspect
  if (!moonRange || (from.object !== 'moon' && to.object !== 'moon')) return aspect
  const other = from.object === 'moon' ? to : from
  const matches = moonRange.map((longitude, i) => {
    const sinceNoon = i - 0.5
    const moved = { ...other, longitude: other.longitude + sinceNoon * (other.speedLongitude ?? 0) }
    return matchAspect([type], aspectProfile, { object: 'moon', longitude }, moved)
  })
  const [first, last] = matches
  if (!first || !last) return undefined
  return { ...aspect, ...(first.orb > last.orb ? first : last), applying: undefined }
}
