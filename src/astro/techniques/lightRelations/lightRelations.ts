import {
  copyOf,
  derived,
  derivedFrom,
  type Field,
  jsonMap,
  list,
  oneOf,
  real,
  record,
  type RecordOf,
  stamp,
  text,
  written,
} from '../../../base/record'
import { formatDms } from '../../core/angles'
import { aspectName, type AspectType } from '../../core/aspectTypes'
import { type AstroObject, objectName } from '../../core/astroObjects'
import { aspectType } from '../../core/recordFields'
import { degreeInSign, SIGN_ORDER, signNameOf, signOf } from '../../core/zodiacSigns'
import { confidenceFields } from '../reliability'
import { traceFields, type TraceKey, untraced } from '../requestTrace'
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

const place = {
  lngOrigin: real(),
  sign: derivedFrom('lngOrigin', (longitude: number) => SIGN_ORDER.indexOf(signOf(longitude)) + 1),
  signName: derivedFrom('lngOrigin', signNameOf),
  degreeStr: derivedFrom('lngOrigin', (longitude: number) => formatDms(degreeInSign(longitude))),
}

const ASPECT_CODES: Partial<Record<AspectType, number>> = {
  conjunction: 1,
  opposition: 2,
  trine: 3,
  square: 4,
  sextile: 5,
}

export const rayAspectItem = record({
  planetName: planet,
  planetDisplayName: derivedFrom('planetName', objectName),
  type: derivedFrom('aspectType', (type: AspectType) => ASPECT_CODES[type] ?? 0),
  aspectType,
  aspectTypeName: derivedFrom('aspectType', aspectName),
  lng_origin: copyOf('lngOrigin'),
  ...place,
})
export type RayAspectItem = RecordOf<typeof rayAspectItem>

/** A planet between two others that close it in. */
export const besiegementRelation = record({
  name: planet,
  displayName: derivedFrom('name', objectName),
  lng_origin: copyOf('lngOrigin'),
  ...place,
  beforeItem: rayAspectItem,
  afterItem: rayAspectItem,
  ...stamp({ relationType: 'besiegement' }),
})
export type BesiegementRelation = RecordOf<typeof besiegementRelation>

/** A planet that carries the light of one to another. */
export const translationOfLight = record({
  name: planet,
  displayName: derivedFrom('name', objectName),
  from: planet,
  fromDisplayName: derivedFrom('from', objectName),
  to: planet,
  toDisplayName: derivedFrom('to', objectName),
  ...stamp({ relationType: 'translationOfLight' }),
})
export type TranslationOfLightRelation = RecordOf<typeof translationOfLight>

/** A slower planet that receives the light of two others. */
export const collectionOfLight = record({
  name: planet,
  displayName: derivedFrom('name', objectName),
  froms: planets,
  fromDisplayNames: derivedFrom('froms', (froms: readonly AstroObject[]) => froms.map(objectName)),
  ...stamp({ relationType: 'collectionOfLight' }),
})
export type CollectionOfLightRelation = RecordOf<typeof collectionOfLight>

/** A planet that comes between two others before their aspect is exact. */
export const prohibitionRelation = record({
  name: planet,
  displayName: derivedFrom('name', objectName),
  stopping: planet,
  stoppingDisplayName: derivedFrom('stopping', objectName),
  stopped: planet,
  stoppedDisplayName: derivedFrom('stopped', objectName),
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
  status: oneOf(
    // When the relations were not asked for.
    'legacyModuleUnknown',
    'requiresKnownBirthTime',
    'requiresAccurateBirthTime',
    'availableWithReducedConfidence',
    'calculated',
  ),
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
  readyForProductionPersistence: derivedFrom('status', (status: string) =>
    ['calculated', 'availableWithReducedConfidence'].includes(status),
  ),
})
export type RaysResult = Omit<RecordOf<typeof raysResult>, TraceKey>

export function raysResultJson(result: RaysResult) {
  return raysResult.write({ ...result, ...untraced('raysPolicyStatus') })
}
