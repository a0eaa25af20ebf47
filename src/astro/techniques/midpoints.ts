import { derived, list, real, record, type RecordOf, stamp, text } from '../../base/record'
import { normalizeDegrees } from '../core/angles'
import { signKeys } from '../core/positions'
import { degreeInSign } from '../core/zodiacSigns'
import { resultStamp, unwritten } from './resultFields'

const HIT_POLICIES = {
  policyId: 'midpointCommercialPolicyV1',
  policyVersion: '1.0.0',
  orbPolicyId: 'midpointConjunctionOrbPolicyV1',
  orbPolicyVersion: '1.0.0',
  oppositionPolicyId: 'midpointOppositionPolicyV1',
  oppositionPolicyVersion: '1.0.0',
} as const

export const MIDPOINT_POLICY = {
  ...HIT_POLICIES,
  pointWhitelistVersion: 'midpoint-point-whitelist-v1',
  calculationVersion: '1.0.0',
  scope: 'short_arc_conjunction_hits_only',
} as const

/** A point of the chart that stands on a midpoint. */
export const midpointHit = record({
  pointId: text(),
  /** 'planet', 'point' or 'angle' */
  pointKind: text(),
  ...stamp({ aspectType: 'conjunction', aspectName: '合' }),
  orb: real(),
  actualOrb: derived((hit: { orb: number }) => hit.orb),
  allowedOrb: real(),
  pointLongitude: unwritten(0),
})
export type MidpointHit = RecordOf<typeof midpointHit>

const opposite = derived((midpoint: { longitude: number }) => normalizeDegrees(midpoint.longitude + 180))

export const midpoint = record({
  /** Both point keys in alphabetical order: 'moon/sun'. */
  midpointId: text(),
  pointA: text(),
  pointB: text(),
  pointALongitude: real(),
  pointBLongitude: real(),
  /** On the shorter arc between the two. */
  longitude: real(),
  shortArcLongitude: derived((m: { longitude: number }) => m.longitude),
  longArcLongitude: opposite,
  antiMidpointLongitude: opposite,
  ...signKeys,
  degreeInSign: derived((m: { longitude: number }) => degreeInSign(m.longitude)),
  ...stamp({ arcType: 'shortArc' }),
  /** 'core', 'angleRelated', 'personalPlanet' or 'all' */
  priority: text(),
  hits: list(midpointHit),
  uncertaintyFlags: list(text()),
  ...stamp({ calculationVersion: '1.0.0', ...HIT_POLICIES }),
})
export type Midpoint = RecordOf<typeof midpoint>

export const midpointResult = record({
  /** 'calculated', 'calculatedWithUnknownTime' or 'notCalculatedLegacyConstructor' */
  status: text(),
  ...stamp({
    midpointPolicyStatus: 'current',
    ...MIDPOINT_POLICY,
    midpointPolicyMetadata: MIDPOINT_POLICY,
  }),
  midpoints: list(midpoint),
  ...resultStamp,
})
export type MidpointResult = RecordOf<typeof midpointResult>
