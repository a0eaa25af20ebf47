import {
  derived,
  type Field,
  jsonMap,
  list,
  member,
  real,
  record,
  type RecordOf,
  stamp,
  text,
  written,
} from '../../../base/record'
import { formatDms } from '../../core/angles'
import { ASPECT_TYPES, type AspectType } from '../../core/aspectTypes'
import { ASTRO_OBJECTS, type AstroObject } from '../../core/astroObjects'
import { degreeInSign, SIGN_ORDER, signOf, ZODIAC_SIGNS } from '../../core/zodiacSigns'
import { traceFields, type TraceKey, untraced } from '../requestTrace'
import { confidenceFields } from '../resultFields'
import { RAYS_POLICY, RAYS_SETTINGS } from './lightRelationsPolicy'

// How the classical planets help and hinder each other by the order in which their aspects become exact.

const ENGLISH_NAMES: Partial<Record<AstroObject, string>> = {
  sun: 'Sun',
  moon: 'Moon',
  mercury: 'Mercury',
  venus: 'Venus',
  mars: 'Mars',
  jupiter: 'Jupiter',
  saturn: 'Saturn',
  uranus: 'Uranus',
  neptune: 'Neptune',
  pluto: 'Pluto',
}

/** A planet, written by its English name. */
const planet = written<AstroObject>('sun', (object) => ENGLISH_NAMES[object] ?? object)
const planets: Field<readonly AstroObject[]> = list(planet)

const displayNameOf = <K extends string>(role: K) =>
  derived((relation: Record<K, AstroObject>) => ASTRO_OBJECTS[relation[role]].name)

const place = {
  lngOrigin: real(),
  sign: derived((p: { lngOrigin: number }) => SIGN_ORDER.indexOf(signOf(p.lngOrigin)) + 1),
  signName: derived((p: { lngOrigin: number }) => ZODIAC_SIGNS[signOf(p.lngOrigin)].name),
  degreeStr: derived((p: { lngOrigin: number }) => formatDms(degreeInSign(p.lngOrigin))),
}
const lngOriginCopy = derived((p: { lngOrigin: number }) => p.lngOrigin)

const ASPECT_CODES: Partial<Record<AspectType, number>> = {
  conjunction: 1,
  opposition: 2,
  trine: 3,
  square: 4,
  sextile: 5,
}

export const rayAspectItem = record({
  planetName: planet,
  planetDisplayName: displayNameOf('planetName'),
  type: derived((item: { aspectType: AspectType }) => ASPECT_CODES[item.aspectType] ?? 0),
  aspectType: member(ASPECT_TYPES, 'conjunction'),
  aspectTypeName: derived((item: { aspectType: AspectType }) => ASPECT_TYPES[item.aspectType].name),
  lng_origin: lngOriginCopy,
  ...place,
})
export type RayAspectItem = RecordOf<typeof rayAspectItem>

/** A planet between two others that close it in. */
export const besiegementRelation = record({
  name: planet,
  displayName: displayNameOf('name'),
  lng_origin: lngOriginCopy,
  ...place,
  beforeItem: rayAspectItem,
  afterItem: rayAspectItem,
  ...stamp({ relationType: 'besiegement' }),
})
export type BesiegementRelation = RecordOf<typeof besiegementRelation>

/** A planet that carries the light of one to another. */
export const translationOfLight = record({
  name: planet,
  displayName: displayNameOf('name'),
  from: planet,
  fromDisplayName: displayNameOf('from'),
  to: planet,
  toDisplayName: displayNameOf('to'),
  ...stamp({ relationType: 'translationOfLight' }),
})
export type TranslationOfLightRelation = RecordOf<typeof translationOfLight>

/** A slower planet that receives the light of two others. */
export const collectionOfLight = record({
  name: planet,
  displayName: displayNameOf('name'),
  froms: planets,
  fromDisplayNames: derived((relation: { froms: readonly AstroObject[] }) =>
    relation.froms.map((object) => ASTRO_OBJECTS[object].name),
  ),
  ...stamp({ relationType: 'collectionOfLight' }),
})
export type CollectionOfLightRelation = RecordOf<typeof collectionOfLight>

/** A planet that comes between two others before their aspect is exact. */
export const prohibitionRelation = record({
  name: planet,
  displayName: displayNameOf('name'),
  stopping: planet,
  stoppingDisplayName: displayNameOf('stopping'),
  stopped: planet,
  stoppedDisplayName: displayNameOf('stopped'),
  ...stamp({ relationType: 'rayInterception' }),
  prohibitionSubtype: text('unsupportedTraditionalSubtype'),
  ...stamp({ reasonCode: 'formalEventOrderProhibition', traditionalAnalogy: 'productLevelProhibition' }),
})
export type ProhibitionRelation = RecordOf<typeof prohibitionRelation>

const RELATION_LISTS = ['suroundPoints', 'passPoints', 'collectPoints', 'cuttingPoints'] as const
type RelationLists = Readonly<Record<(typeof RELATION_LISTS)[number], readonly unknown[]>>

export const raysRelationTotal = (result: RelationLists): number =>
  RELATION_LISTS.reduce((total, key) => total + result[key].length, 0)

const raysResult = record({
  /**
   * 'calculated', 'availableWithReducedConfidence', 'requiresAccurateBirthTime', 'requiresKnownBirthTime', or
   * 'legacyModuleUnknown' when the relations were not asked for.
   */
  status: text('legacyModuleUnknown'),
  ...stamp({
    raysPolicyStatus: 'current',
    ...RAYS_POLICY,
    policyMetadata: RAYS_POLICY,
    settings: RAYS_SETTINGS,
  }),
  suroundPoints: list(besiegementRelation),
  passPoints: list(translationOfLight),
  collectPoints: list(collectionOfLight),
  cuttingPoints: list(prohibitionRelation),
  candidateEvents: list(jsonMap()),
  selectedEvents: list(text()),
  eventOrder: list(text()),
  relations: list(jsonMap()),
  counts: derived((result: RelationLists) => ({
    ...Object.fromEntries(RELATION_LISTS.map((key) => [key, result[key].length])),
    total: raysRelationTotal(result),
  })),
  ...confidenceFields,
  ...traceFields,
  readyForProductionPersistence: derived((result: { status: string }) =>
    ['calculated', 'availableWithReducedConfidence'].includes(result.status),
  ),
})
export type RaysResult = Omit<RecordOf<typeof raysResult>, TraceKey>

export function raysResultJson(result: RaysResult) {
  return raysResult.write({ ...result, ...untraced('raysPolicyStatus') })
}
