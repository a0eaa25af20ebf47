import type { ChartAspect } from '../../../astro/core/aspects/chartAspect'
import { aspectName, MAJOR_ASPECTS } from '../../../astro/core/aspectTypes'
import { plainName } from '../../../astro/core/chartPoints'
import { ZODIAC_SIGNS } from '../../../astro/core/zodiacSigns'
import { clamp } from '../../../base/clamp'
import { entriesOf } from '../../../base/tables'
import { type EvidenceSignal, evidenceSignal } from '../../../records/reportEvidence'
import type { Facts } from '../../framework/buildReport'
import { type ChartFacts, chartFacts } from '../../framework/chartFacts'
import {
  aspectFactIds,
  bodiesInHouse,
  isHardAspectFact,
  selectFactIds,
  selectHouseRulerFactIds,
} from '../kit/factSelectors'
import { ASPECT_TONES, LINKED_HOUSES, OCCUPIED_HOUSES, PLANETS_IN_SIGNS, RULED_HOUSES } from './signalRows'
import { HOUSE_PHRASES, type MarriageDimension, SIGN_FACTORS, SIGN_PHRASES } from './texts'

const MOST_FACTS = 6

interface SignalDetails {
  readonly factIds: readonly string[]
  readonly polarity: EvidenceSignal['polarity']
  readonly strength: number
  readonly confidence: number
  readonly resource: number
  readonly challenge: number
  readonly statement: string
  readonly keyword: string
}

function makeMarriageSignal(
  domainId: MarriageDimension,
  key: string,
  details: SignalDetails,
): EvidenceSignal {
  const { resource, challenge, keyword, ...rest } = details
  return {
    ...evidenceSignal.fallback,
    signalId: `${domainId}:${key}`,
    domainId,
    ...rest,
    keywords: [keyword],
    prominenceContribution: 0.55 * rest.strength,
    resourceContribution: resource,
    challengeContribution: challenge,
  }
}

export function deriveMarriageSignals(facts: Facts): readonly EvidenceSignal[] {
  const chart = chartFacts(facts.charts.natal)
  return [
    ...planetSignals(facts, chart),
    ...aspectSignals(facts, chart),
    ...(facts.isTimeExact
      ? [
          ...occupiedHouseSignals(facts, chart),
          ...houseRulerSignals(facts, chart),
          ...linkedHouseSignals(facts),
        ]
      : []),
  ]
}

function planetSignals({ evidence }: Facts, { bodies }: ChartFacts): readonly EvidenceSignal[] {
  return entriesOf(PLANETS_IN_SIGNS).flatMap(([body, row]) => {
    const sign = bodies.find(({ object }) => object === body)?.sign
    if (!sign) return []
    const { dimension, says, polarity, strength, confidence, resource, challenge, burden = 0 } = row
    const phrase = SIGN_PHRASES[body][sign]
    const factor = SIGN_FACTORS[sign]
    return makeMarriageSignal(dimension, `${body}:${sign}`, {
      factIds: selectFactIds(evidence, { types: ['planet_sign', 'retrograde'], objects: [body] }, MOST_FACTS),
      polarity,
      strength,
      confidence,
      resource: resource * factor.resource,
      challenge: challenge * factor.challenge + burden,
      statement: says(ZODIAC_SIGNS[sign].name, phrase),
      keyword: phrase,
    })
  })
}

const MOST_ASPECTS = 8

function aspectSignals({ evidence }: Facts, { aspects }: ChartFacts): readonly EvidenceSignal[] {
  const isOfMarriage = ({ type, from, to }: ChartAspect) =>
    MAJOR_ASPECTS.some((major) => major === type) &&
    [from, to].every(({ object }) => Object.hasOwn(SIGN_PHRASES, object))
  return aspects
    .filter(isOfMarriage)
    .slice(0, MOST_ASPECTS)
    .map((aspect) => {
      const { type, orb, maxOrb } = aspect
      const [from, to] = [aspect.from.object, aspect.to.object]
      const isHard = isHardAspectFact(aspect)
      const { says, ...tone } = ASPECT_TONES[isHard ? 'hard' : 'soft']
      const softDimension = from === 'juno' || to === 'juno' ? 'commitment_mode' : 'shared_life'
      const closeness = 1 - orb / Math.max(maxOrb, 0.1)
      return makeMarriageSignal(isHard ? 'long_term_challenge' : softDimension, `${from}_${type}_${to}`, {
        ...tone,
        factIds: aspectFactIds(evidence, aspect),
        strength: clamp(closeness, 0.36, 0.92),
        confidence: clamp(0.78 + 0.16 * closeness, 0.78, 0.94),
        statement: `${plainName(from)}与${plainName(to)}形成${aspectName(type)}，长期关系中${says}`,
      })
    })
}

function occupiedHouseSignals({ evidence }: Facts, { placements }: ChartFacts): readonly EvidenceSignal[] {
  return OCCUPIED_HOUSES.flatMap(({ house, dimension, says, keyword, confidence, resource, ...row }) => {
    const bodies = bodiesInHouse(placements, house)
    if (bodies.length === 0) return []
    return makeMarriageSignal(dimension, `house${house}:${bodies.join('_')}`, {
      factIds: selectFactIds(evidence, { types: ['planet_house'], houses: [`${house}`] }, MOST_FACTS),
      polarity: 'mixed',
      strength: Math.min(row.strength + 0.07 * bodies.length, 0.88),
      confidence,
      resource,
      challenge: row.challenge(bodies.length),
      statement: says(bodies.join('、')),
      keyword,
    })
  })
}

function houseRulerSignals({ evidence }: Facts, { houseRulers }: ChartFacts): readonly EvidenceSignal[] {
  return RULED_HOUSES.flatMap(({ house, dimension, field }) => {
    const { ruler, rulerHouse } = houseRulers.find((each) => each.house === house) ?? {}
    if (!ruler || !rulerHouse) return []
    const phrase = HOUSE_PHRASES[rulerHouse - 1]!
    return makeMarriageSignal(dimension, `house_${house}_ruler_${ruler}_in_${rulerHouse}`, {
      factIds: selectHouseRulerFactIds(evidence, house, ruler),
      polarity: 'mixed',
      strength: 0.78,
      confidence: 0.84,
      resource: 0.34,
      challenge: rulerHouse === 8 || rulerHouse === 12 ? 0.22 : 0.1,
      statement: `${house}宫主${plainName(ruler)}落入${rulerHouse}宫，${field}更容易与${phrase}相连`,
      keyword: phrase,
    })
  })
}

function linkedHouseSignals({ evidence }: Facts): readonly EvidenceSignal[] {
  const factIds = selectFactIds(evidence, { types: ['house_linkage'], houses: LINKED_HOUSES }, MOST_FACTS)
  if (factIds.length === 0) return []
  return [
    makeMarriageSignal('commitment_mode', 'stability_linkage', {
      factIds,
      polarity: 'resource',
      strength: 0.78,
      confidence: 0.8,
      resource: 0.38,
      challenge: 0.1,
      statement: '家庭、伴侣、共享资源或个人底盘之间出现联动，婚姻稳定度更适合从生活安排和责任分工一起观察',
      keyword: '生活与承诺',
    }),
  ]
}
