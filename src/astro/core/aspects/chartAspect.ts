import { derived, flag, member, optional, real, record, type RecordOf } from '../../../base/record'
import { ASPECT_TYPES, type AspectType } from '../aspectTypes'
import { type ChartPoint, chartPoint, isAngle, pointName } from '../chartPoints'
import type { BodyPosition } from '../positions'

interface Ends<Point> {
  readonly from: Point
  readonly to: Point
}

const typeKeys = {
  type: member(ASPECT_TYPES, 'conjunction'),
  typeName: derived((aspect: { readonly type: AspectType }) => ASPECT_TYPES[aspect.type].name),
}
const measures = {
  exactAngle: real(),
  /** Between 0 and 180. */
  actualAngle: real(),
  orb: real(),
  maxOrb: real(),
  /** Absent when neither side moves towards or away from exactness. */
  applying: optional(flag()),
}

/** An aspect between two bodies. */
export const chartAspect = record({
  from: derived((aspect: Ends<ChartPoint>) => aspect.from.object),
  fromName: derived((aspect: Ends<ChartPoint>) => pointName(aspect.from.object)),
  to: derived((aspect: Ends<ChartPoint>) => aspect.to.object),
  toName: derived((aspect: Ends<ChartPoint>) => pointName(aspect.to.object)),
  ...typeKeys,
  ...measures,
})

/** An aspect between any points, angles among them. */
export const chartPointAspect = record({
  from: derived((aspect: Ends<ChartPoint>) => chartPoint.write(aspect.from)),
  to: derived((aspect: Ends<ChartPoint>) => chartPoint.write(aspect.to)),
  ...typeKeys,
  ...measures,
  phaseLabel: derived((aspect: { readonly applying?: boolean }) => phaseLabel(aspect.applying)),
  involvesAngle: derived(({ from, to }: Ends<ChartPoint>) => isAngle(from.object) || isAngle(to.object)),
})

export type AspectBetween<Point> = RecordOf<typeof chartAspect> & Ends<Point>
export type ChartAspect = AspectBetween<BodyPosition>
export type ChartPointAspect = AspectBetween<ChartPoint>

export function phaseLabel(applying?: boolean): string {
  if (applying === undefined) return '—'
  return applying ? '入相' : '出相'
}
