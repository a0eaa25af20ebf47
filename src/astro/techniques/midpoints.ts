import { derived, list, real, record, type RecordOf, stamp, text, unwritten } from '../../base/record'
import { normalizeDegrees, signedDifference } from '../core/angles'
import { type AstroObject, PLANETS } from '../core/astroObjects'
import type { ChartCore } from '../core/chartCore'
import { signKeys } from '../core/positions'
import { degreeInSign } from '../core/zodiacSigns'

export const MIDPOINT_POLICIES = {
  policyId: 'midpointCommercialPolicyV1',
  policyVersion: '1.0.0',
  orbPolicyId: 'midpointConjunctionOrbPolicyV1',
  orbPolicyVersion: '1.0.0',
  oppositionPolicyId: 'midpointOppositionPolicyV1',
  oppositionPolicyVersion: '1.0.0',
} as const

export const MIDPOINT_ORB = 1.5

/** A point of the chart that stands on a midpoint. */
export const midpointHit = record({
  pointId: text(),
  /** 'planet', 'point' or 'angle' */
  pointKind: text(),
  ...stamp({ aspectType: 'conjunction', aspectName: '合' }),
  orb: real(),
  actualOrb: derived((hit: { orb: number }) => hit.orb),
  ...stamp({ allowedOrb: MIDPOINT_ORB }),
  longitude: unwritten(0),
})
export type MidpointHit = RecordOf<typeof midpointHit>

interface HasLongitude {
  readonly longitude: number
}
const oppositePoint = derived((midpoint: HasLongitude) => normalizeDegrees(midpoint.longitude + 180))

export const midpoint = record({
  /** Both point keys in alphabetical order: 'moon/sun'. */
  midpointId: text(),
  pointA: text(),
  pointB: text(),
  pointALongitude: real(),
  pointBLongitude: real(),
  /** On the shorter arc between the two. */
  longitude: real(),
  shortArcLongitude: derived((midpoint: HasLongitude) => midpoint.longitude),
  longArcLongitude: oppositePoint,
  antiMidpointLongitude: oppositePoint,
  ...signKeys,
  degreeInSign: derived((midpoint: HasLongitude) => degreeInSign(midpoint.longitude)),
  ...stamp({ arcType: 'shortArc' }),
  /** 'core', 'angleRelated', 'personalPlanet' or 'all' */
  priority: text(),
  hits: list(midpointHit),
  uncertaintyFlags: list(text()),
  ...stamp({ calculationVersion: '1.0.0', ...MIDPOINT_POLICIES }),
})
export type Midpoint = RecordOf<typeof midpoint>

export function shortArcMidpointLongitude(a: number, b: number): number {
  const [from, to] = [normalizeDegrees(a), normalizeDegrees(b)]
  const sum = from + to
  return normalizeDegrees((Math.abs(from - to) <= 180 ? sum : sum + 360) / 2)
}

type PointId = AstroObject | 'dsc' | 'ic'

interface Point {
  readonly pointId: PointId
  readonly pointKind: string
  readonly longitude: number
}

/** Midpoints of the ten planets, the ascendant and the midheaven, the telling ones first. */
export function computeMidpoints(core: ChartCore): readonly Midpoint[] {
  const points = pointsOf(core)
  const ends = MIDPOINT_ENDS.flatMap((id) => points.find(({ pointId }) => pointId === id) ?? [])
  const midpoints = ends.flatMap((a, i) =>
    ends.slice(i + 1).map((b): Midpoint => {
      const pair = [a.pointId, b.pointId]
      const longitude = shortArcMidpointLongitude(a.longitude, b.longitude)
      return {
        midpointId: pair.toSorted().join('/'),
        pointA: a.pointId,
        pointB: b.pointId,
        pointALongitude: a.longitude,
        pointBLongitude: b.longitude,
        longitude,
        priority: priorityOf(pair),
        hits: hitsOf(longitude, points),
        uncertaintyFlags: core.input.birth.timeKnown ? [] : [uncertaintyOf(pair)],
      }
    }),
  )
  return midpoints.toSorted(
    (a, b) => RANKS.indexOf(a.priority) - RANKS.indexOf(b.priority) || b.hits.length - a.hits.length,
  )
}

const MIDPOINT_ENDS: readonly PointId[] = [...PLANETS, 'asc', 'mc']
const ANGLES = ['asc', 'mc', 'dsc', 'ic'] as const

function pointsOf({ snapshot, angles }: ChartCore): readonly Point[] {
  const positions = snapshot.positions.map(({ object, longitude }) => ({
    pointId: object,
    pointKind: PLANETS.includes(object) ? 'planet' : 'point',
    longitude,
  }))
  if (!angles) return positions
  return [
    ...positions,
    ...ANGLES.map((pointId) => ({ pointId, pointKind: 'angle', longitude: angles[pointId] })),
  ]
}

function hitsOf(longitude: number, points: readonly Point[]): readonly MidpointHit[] {
  return points
    .map((point) => ({ ...point, orb: Math.abs(signedDifference(point.longitude, longitude)) }))
    .filter(({ orb }) => orb <= MIDPOINT_ORB + 1e-9)
    .toSorted((a, b) => a.orb - b.orb)
}

const RANKS = ['core', 'angleRelated', 'personalPlanet', 'all']
const PERSONAL_PLANETS: readonly PointId[] = ['sun', 'moon', 'mercury', 'venus', 'mars']

function priorityOf(pair: readonly PointId[]): string {
  if (pair.includes('sun') && pair.includes('moon')) return 'core'
  if (pair.includes('asc') || pair.includes('mc')) return 'angleRelated'
  return pair.some((id) => PERSONAL_PLANETS.includes(id)) ? 'personalPlanet' : 'all'
}

/** Without a birth time there are no angles, but the Moon may stand elsewhere. */
function uncertaintyOf(pair: readonly PointId[]): string {
  return pair.includes('moon') ? 'positionUncertain' : 'timeUnknownApproximation'
}
