import { signedDifference } from '../../astro/core/angles'
import { ANGLE_ORDER, type AngleId } from '../../astro/core/chartPoints'
import { type Point, type WheelFrame, wheelPointAt } from './wheelFrame'
import type { WheelInput } from './wheelInput'

/** An axis of the chart. Ascendant and midheaven also have a name and a dot on it. */
export interface WheelAngleLabel {
  readonly id: AngleId
  readonly longitude: number
  readonly outer: Point
  readonly inner: Point
  readonly name?: AngleName
}

interface AngleName extends Point {
  readonly text: string
  readonly size: number
  readonly width: number
  readonly height: number
  /** From the centre of the wheel. */
  readonly distance: number
}

const NAMES: Partial<Record<AngleId, string>> = { asc: 'Asc', mc: 'Mc' }

export function buildAngleLabels(
  { angles, shownAngles = ANGLE_ORDER }: Pick<WheelInput, 'angles' | 'shownAngles'>,
  frame: WheelFrame,
): readonly WheelAngleLabel[] {
  if (!angles) return []
  const { radius, aspectCircle, houseRingInner } = frame
  const nameCircle = Math.min(
    0.72 * radius,
    Math.max(aspectCircle + 0.08 * radius, houseRingInner - 0.09 * radius),
  )
  const size = Math.min(14, Math.max(10, 0.06 * radius))
  const box = { size, width: 2.2 * size, height: 1.2 * size }
  // Near the polar circles the midheaven may stand at the ascendant: its name then goes further in.
  const meet = Math.abs(signedDifference(angles.asc, angles.mc)) < 14
  return shownAngles.map((id) => {
    const longitude = angles[id]
    const text = NAMES[id]
    const distance = id === 'mc' && meet ? nameCircle - 2.3 * size : nameCircle
    return {
      id,
      longitude,
      outer: wheelPointAt(frame, frame.zodiacInner, longitude),
      inner: wheelPointAt(frame, aspectCircle, longitude),
      name: text ? { text, ...box, distance, ...wheelPointAt(frame, distance, longitude) } : undefined,
    }
  })
}
