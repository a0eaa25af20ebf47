import { natalChartFingerprint } from '../../astro/charts/chartFingerprint'
import type { ChartResult } from '../../astro/charts/chartResult'
import { chartAspect, type ChartAspect } from '../../astro/core/aspects/chartAspect'
import { ASTRO_OBJECTS, type AstroObject, objectName } from '../../astro/core/astroObjects'
import { cataloguePointOf, OBJECT_CATALOGUE } from '../../astro/core/objectCatalogue'
import { bodyPosition } from '../../astro/core/positions'
import { type HousePlacement, housePlacement } from '../../astro/core/sky/chartCore'
import { degreeInSign, ZODIAC_SIGNS } from '../../astro/core/zodiacSigns'
import { CORE_LOTS_POLICY, coreLotsResultJson } from '../../astro/techniques/lots/coreLotsResult'
import { requestTrace } from '../../astro/techniques/requestTrace'
import { clamp } from '../../base/clamp'
import { canonicalizeJsonMap, plainJson } from '../../base/json'
import { type EvidenceFact, evidenceFact } from '../../records/reportEvidence'
import { type BodyFact, type ChartFacts, chartFacts } from './chartFacts'
import type { ReportCharts } from './reportCharts'

export const ALGORITHM_VERSION = 'natal-commercial-stage10-v1'

/** What there is to say of a fact besides where it comes from. */
type FactDetails = Pick<EvidenceFact, 'confidence' | 'payload'> & Partial<EvidenceFact>
type MakeFact = (evidenceType: string, key: string, details: FactDetails) => EvidenceFact

const factsOf =
  (sourceChartType: string, sourceSnapshotId: string): MakeFact =>
  (evidenceType, key, details) => ({
    ...evidenceFact.fallback,
    factId: `${sourceChartType}:${evidenceType}:${key}`,
    evidenceType,
    sourceChartType,
    sourceSnapshotId,
    algorithmVersion: ALGORITHM_VERSION,
    policyVersion: 'paid-report-policy-v1',
    ...details,
    payload: plainJson(canonicalizeJsonMap(details.payload)),
  })

/** Each fact once, by source and id. */
export function evidenceFacts({ natal }: ReportCharts): readonly EvidenceFact[] {
  const makeFact = factsOf('natal', natalChartFingerprint(natal))
  const facts = chartFacts(natal)
  return uniqueFacts([
    ...factsOfAnyChart(facts, makeFact),
    ...houseRulerFacts(facts, makeFact),
    ...lotFacts(natal, makeFact),
  ])
}

function factsOfAnyChart(facts: ChartFacts, makeFact: MakeFact): readonly EvidenceFact[] {
  return [
    ...facts.bodies.flatMap((body) => bodyFacts(body, makeFact)),
    ...facts.placements.map((placement) => placementFact(placement, makeFact)),
    ...facts.angles.map(({ angle, longitude, sign }) =>
      makeFact('axis_sign', `${angle}_in_${sign}`, {
        primaryObjectId: angle,
        confidence: 0.9,
        requiresKnownBirthTime: true,
        payload: { axis: angle, sign, degreeInSign: degreeInSign(longitude) },
      }),
    ),
    ...facts.aspects.map((aspect) => aspectFact(aspect, makeFact)),
  ]
}

function bodyFacts({ object, sign, position, retrograde }: BodyFact, makeFact: MakeFact) {
  const about = { primaryObjectId: object, requiresKnownBirthTime: needsBirthTime(object) }
  const facts: EvidenceFact[] = []
  if (sign) {
    const signName = ZODIAC_SIGNS[sign].name
    const payload = position
      ? bodyPosition.write(position)
      : { object, name: objectName(object), sign, signName }
    facts.push(makeFact('planet_sign', `${object}_in_${sign}`, { ...about, confidence: 0.95, payload }))
  }
  if (!ASTRO_OBJECTS[object].planetary) return facts
  facts.push(
    makeFact('retrograde', `${object}_retrograde_${retrograde}`, {
      ...about,
      motionState: retrograde ? 'retrograde' : 'direct',
      confidence: 0.9,
      payload: { retrograde },
    }),
  )
  if (position) {
    const { speedLongitude } = position
    facts.push(
      makeFact('speed_state', `${object}_speed_${speedLongitude.toFixed(10)}`, {
        ...about,
        motionState: speedLongitude < 0 ? 'negative' : 'positive',
        confidence: 0.85,
        payload: { speedLongitude },
      }),
    )
  }
  return facts
}

function placementFact(placement: HousePlacement, makeFact: MakeFact): EvidenceFact {
  const { object } = placement.position
  return makeFact('planet_house', `${object}_in_house_${placement.house}`, {
    primaryObjectId: object,
    houseId: `${placement.house}`,
    confidence: placement.nearCusp ? 0.72 : 0.88,
    requiresKnownBirthTime: true,
    payload: housePlacement.write(placement),
  })
}

function aspectFact(aspect: ChartAspect, makeFact: MakeFact): EvidenceFact {
  const { type, orb, maxOrb, applying } = aspect
  const [from, to] = [aspect.from.object, aspect.to.object]
  return makeFact('planet_aspect', `${from}_${type}_${to}_${orb.toFixed(6)}`, {
    primaryObjectId: from,
    secondaryObjectId: to,
    aspectId: type,
    orbDegrees: orb,
    applyingState: applying === undefined ? undefined : applying ? 'applying' : 'separating',
    confidence: maxOrb > 0 ? clamp(1 - (orb / maxOrb) * 0.35, 0.55, 0.98) : 0.6,
    requiresKnownBirthTime: needsBirthTime(from) || needsBirthTime(to),
    payload: chartAspect.write(aspect),
  })
}

function needsBirthTime(object: AstroObject): boolean {
  return OBJECT_CATALOGUE[cataloguePointOf(object)].needsBirthTime
}

function houseRulerFacts({ houseRulers }: ChartFacts, makeFact: MakeFact): readonly EvidenceFact[] {
  return houseRulers.flatMap(({ house, sign, ruler, rulerHouse }) => {
    const about = { primaryObjectId: ruler, requiresKnownBirthTime: true }
    const rules = makeFact('house_ruler', `house_${house}_ruler`, {
      ...about,
      houseId: `${house}`,
      confidence: 0.85,
      payload: { house, sign, ruler },
    })
    if (!rulerHouse) return [rules]
    return [
      rules,
      makeFact('house_ruler_house', `house_${house}_ruler_${ruler}_in_${rulerHouse}`, {
        ...about,
        houseId: `${rulerHouse}`,
        confidence: 0.82,
        payload: { ruledHouse: house, rulerHouse },
      }),
      makeFact('house_linkage', `house_${house}_links_${rulerHouse}`, {
        ...about,
        houseId: `${house}-${rulerHouse}`,
        confidence: 0.78,
        payload: { fromHouse: house, toHouse: rulerHouse },
      }),
    ]
  })
}

function lotFacts({ coreArabicLots, core }: ChartResult, makeFact: MakeFact): readonly EvidenceFact[] {
  if (coreArabicLots.status !== 'calculated') return []
  return [
    makeFact('arabic_lot', 'core_arabic_lots', {
      confidence: 0.8,
      requiresKnownBirthTime: true,
      payload: {
        lotPolicy: CORE_LOTS_POLICY,
        lotPayload: coreLotsResultJson(coreArabicLots, requestTrace(core)),
      },
    }),
  ]
}

/** Of two with one id the more certain one stays. */
function uniqueFacts(facts: readonly EvidenceFact[]): readonly EvidenceFact[] {
  const byId = new Map<string, EvidenceFact>()
  for (const fact of facts)
    if (fact.confidence > (byId.get(fact.factId)?.confidence ?? -1)) byId.set(fact.factId, fact)
  return [...byId.values()].toSorted((a, b) => (a.factId < b.factId ? -1 : 1))
}
