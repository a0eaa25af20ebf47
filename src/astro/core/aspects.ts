import { normalizeDegrees, signedDifference } from './angles'
import { ASPECT_ORDER, ASPECT_TYPES, type AspectType } from './aspectTypes'
import { ASTRO_OBJECTS, type AstroObject, type AstroObjectCategory } from './astroObjects'
import type { AspectBetween } from './chartAspect'
import { type ChartPoint, type ChartPointId, isAngle, pointKeyOf, pointRank } from './chartPoints'
import type { OrbProfile } from './orbProfiles'
import type { ChartCalculationSettings } from './requests'

/** Shown only to those who ask for them, and never wider than their own orb. */
const MINOR_OBJECTS: ReadonlySet<ChartPointId> = new Set<AstroObject>([
  'lilith',
  'chiron',
  'ceres',
  'pallas',
  'vesta',
  'pholus',
  'asteroidEros',
  'psyche',
  'quaoar',
  'spiritPoint',
  'cupido',
  'hades',
  'zeus',
  'kronos',
  'apollon',
  'admetos',
  'vulkanus',
  'poseidon',
  'vertex',
  'eastPoint',
  'syzygy',
  'ziqi',
])

const LUMINARIES: readonly ChartPointId[] = ['sun', 'moon']

type AspectSelection = Pick<ChartCalculationSettings, 'aspectObjects' | 'aspectSelectionExplicit'>

/** Whether a point takes part in aspects. Sun and Moon always do. */
export function isAspectObjectSelected(id: ChartPointId, settings: AspectSelection): boolean {
  if (LUMINARIES.includes(id)) return true
  if (settings.aspectObjects.includes(pointKeyOf(id))) return true
  return !settings.aspectSelectionExplicit && !MINOR_OBJECTS.has(id)
}

export function selectAspectPositions<Point extends ChartPoint>(
  settings: AspectSelection,
  points: readonly Point[],
): readonly Point[] {
  return points.filter((point) => isAspectObjectSelected(point.object, settings))
}

/** In the order in which they are sought. */
export function enabledAspectTypes(settings: Pick<ChartCalculationSettings, 'enabledAspectTypes'>) {
  return ASPECT_ORDER.filter((type) => settings.enabledAspectTypes.includes(type))
}

/** Every aspect among the points of one chart, the closest first. */
export function findAspects<Point extends ChartPoint>(
  types: readonly AspectType[],
  profile: OrbProfile,
  points: readonly Point[],
): readonly AspectBetween<Point>[] {
  const aspects = points.flatMap((from, i) =>
    points.slice(i + 1).flatMap((to) => aspectBetween(types, profile, from, to, 1e-6)),
  )
  return closestFirst(aspects)
}

interface CrossAspectOptions<Point> {
  /** The second chart is the picture of one moment: its points keep their places. */
  readonly othersStand?: boolean
  readonly accepts?: (point: Point, other: Point) => boolean
}

/** Every aspect of the points of one chart to those of another, the closest first. */
export function findCrossBodyAspects<Point extends ChartPoint>(
  types: readonly AspectType[],
  profile: OrbProfile,
  points: readonly Point[],
  others: readonly Point[],
  { othersStand = false, accepts = () => true }: CrossAspectOptions<Point> = {},
): readonly AspectBetween<Point>[] {
  const aspects = points.flatMap((from) =>
    others
      .filter((to) => accepts(from, to))
      .flatMap((to) => aspectBetween(types, profile, from, to, 1e-8, othersStand)),
  )
  return closestFirst(aspects)
}

function closestFirst<Point extends ChartPoint>(aspects: readonly AspectBetween<Point>[]) {
  return aspects.toSorted(
    (a, b) =>
      a.orb - b.orb ||
      a.exactAngle - b.exactAngle ||
      pointRank(a.from.object) - pointRank(b.from.object) ||
      pointRank(a.to.object) - pointRank(b.to.object),
  )
}

function aspectBetween<Point extends ChartPoint>(
  types: readonly AspectType[],
  profile: OrbProfile,
  from: Point,
  to: Point,
  leastMotion: number,
  toStands = false,
): readonly AspectBetween<Point>[] {
  const match = matchAspect(types, profile, from, to)
  if (!match) return []
  const other = toStands ? { ...to, speedLongitude: 0 } : to
  const applying = isAspectApplying(from, other, match.type, leastMotion)
  const exactAngle = ASPECT_TYPES[match.type].angle
  return [{ from, to, exactAngle, ...match, ...(applying !== undefined && { applying }) }]
}

export interface AspectMatch {
  readonly type: AspectType
  readonly actualAngle: number
  readonly orb: number
  readonly maxOrb: number
}

/** The aspect that two points form: the closest within its limit, at equal orbs the first of `types`. */
export function matchAspect(
  types: readonly AspectType[],
  profile: OrbProfile,
  a: ChartPoint,
  b: ChartPoint,
): AspectMatch | undefined {
  if (!profile.allowVirtualPointPairs && isVirtual(a.object) && isVirtual(b.object)) return undefined
  const actualAngle = angularSeparation(a.longitude, b.longitude)
  const bySign = profile.orbMode === 'classicalSign'
  const sought = bySign ? types.filter((type) => type === aspectOfSigns(a.longitude, b.longitude)) : types
  let closest: AspectMatch | undefined
  for (const type of sought) {
    const orb = Math.abs(actualAngle - ASPECT_TYPES[type].angle)
    if (closest && orb >= closest.orb) continue
    const maxOrb = aspectOrbLimit(profile, a.object, b.object, type)
    if (orb <= maxOrb) closest = { type, actualAngle, orb, maxOrb }
  }
  return closest
}

function isVirtual(id: ChartPointId): boolean {
  return isAngle(id) || ASTRO_OBJECTS[id].category === 'virtualPoint'
}

/** By the number of signs between two points. */
const SIGN_ASPECTS: readonly (AspectType | undefined)[] = [
  'conjunction',
  undefined,
  'sextile',
  'square',
  'trine',
  undefined,
  'opposition',
]

function aspectOfSigns(a: number, b: number): AspectType | undefined {
  const signs = Math.abs(Math.floor(normalizeDegrees(a) / 30) - Math.floor(normalizeDegrees(b) / 30))
  return SIGN_ASPECTS[Math.min(signs, 12 - signs)]
}

/** How far from exact an aspect between two points still counts. */
export function aspectOrbLimit(
  profile: OrbProfile,
  a: ChartPointId,
  b: ChartPointId,
  type: AspectType,
): number {
  // Any place within a sign counts.
  if (profile.orbMode === 'classicalSign') return 30
  const byLight = profile.orbMode === 'classicalLuminary'
  const limit = byLight
    ? (objectOrbMoiety(profile, a) + objectOrbMoiety(profile, b)) / 2
    : profile.orbs[type] + luminaryBonus(profile, a, b)
  const minor = byLight || profile.capMinorObjectOrbs ? [a, b].filter((id) => MINOR_OBJECTS.has(id)) : []
  return Math.max(0, Math.min(limit, ...minor.map((id) => objectOrbMoiety(profile, id))))
}

function luminaryBonus(profile: OrbProfile, a: ChartPointId, b: ChartPointId): number {
  const luminaries = [a, b].filter((id) => LUMINARIES.includes(id)).length
  return profile.luminaryBonus * (profile.addLuminaryBonusPerBody ? luminaries : Math.min(luminaries, 1))
}

const CATEGORY_ORBS = {
  major: 5,
  asteroid: 3,
  hamburg: 2,
  special: 1.5,
  virtualPoint: 1.5,
} as const satisfies Record<AstroObjectCategory, number>

/** How far the light of a point reaches. */
export function objectOrbMoiety({ objectOrbs }: Pick<OrbProfile, 'objectOrbs'>, id: ChartPointId): number {
  if (isAngle(id)) return objectOrbs['other'] ?? 5
  const { category } = ASTRO_OBJECTS[id]
  return objectOrbs[id] ?? objectOrbs[`category:${category}`] ?? CATEGORY_ORBS[category]
}

const MINUTES_A_DAY = 1440

/**
 * Whether two points are on the way to their exact aspect; undefined when they stand on it, or when less than
 * `leastMotion` degrees a minute bring them nearer to or away from it.
 */
export function isAspectApplying(
  from: ChartPoint,
  to: ChartPoint,
  type: AspectType,
  leastMotion: number,
): boolean | undefined {
  const ahead = signedDifference(to.longitude, from.longitude)
  const { angle } = ASPECT_TYPES[type]
  const missing = Math.abs(ahead) - angle
  const opening = ((to.speedLongitude ?? 0) - (from.speedLongitude ?? 0)) * Math.sign(ahead)
  if (Math.abs(missing) < 1e-8 || Math.abs(opening) < leastMotion * MINUTES_A_DAY) return undefined
  return missing * opening < 0
}

/** The shorter way between two longitudes. */
export function angularSeparation(a: number, b: number): number {
  return Math.abs(signedDifference(a, b))
}
