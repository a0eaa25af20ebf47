import type { AspectType } from './aspectTypes'
import type { BodyPosition } from './positions'

export interface ChartAspect {
  readonly from: BodyPosition
  readonly to: BodyPosition
  readonly type: AspectType
  readonly exactAngle: number
  /** Between 0 and 180. */
  readonly actualAngle: number
  readonly orb: number
  readonly maxOrb: number
  /** Absent when neither side moves towards or away from exactness. */
  readonly applying?: boolean
}
