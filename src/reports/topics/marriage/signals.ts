import { aspectName } from '../../../astro/core/aspectTypes'
import { plainName } from '../../../astro/core/chartPoints'
import { ZODIAC_SIGNS } from '../../../astro/core/zodiacSigns'
import { clamp } from '../../../base/clamp'
import { entriesOf, keysOf } from '../../../base/tables'
import type { EvidenceSignal } from '../../../records/reportEvidence'
import type { Facts } from '../../framework/buildReport'
import { type ChartFacts, chartFacts } from '../../framework/chartFacts'
import { aspectFactIds, bodiesInHouse, selectFactIds, selectHouseRulerFactIds } from '../kit/factSelectors'
import { makeSignal, placedRuler, topicAspects } from '../kit/signals'
import { ASPECT_TONES, LINKED_HOUSES, OCCUPIED_HOUSES, PLANETS_IN_SIGNS, RULED_HOUSES } from './signalRows'
import { HOUSE_PHRASES, SIGN_FACTORS, SIGN_PHRASES } from './texts'

const MOST_FACTS = 6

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
    return makeSignal(dimension, `${body}:${sign}`, {
      factIds: selectFactIds(evidence, { types: ['planet_sign', 'retrograde'], objects: [body] }, MOST_FACTS),
      polarity,
      strength,
      confidence,
      resource: resource * factor.resource,
      challenge: challenge * factor.challenge + burden,
      keywords: [phrase],
      texts: { statement: says(ZODIAC_SIGNS[sign].name, phrase) },
    })
  })
}

const MOST_ASPECTS = 8

function aspectSignals({ evidence }: Facts, chart: ChartFacts): readonly EvidenceSignal[] {
  return topicAspects(chart, keysOf(SIGN_PHRASES))
    .slice(0, MOST_ASPECTS)
    .map((aspect) => {
      const { type, isHard, closeness } = aspect
      const [from, to] = [aspect.from.object, aspect.to.object]
      const { says, keyword, ...tone } = ASPECT_TONES[isHard ? 'hard' : 'soft']
      const softDimension = from === 'juno' || to === 'juno' ? 'commitment_mode' : 'shared_life'
      const statement = `${plainName(from)}与${plainName(to)}形成${aspectName(type)}，长期关系中${says}`
      return makeSignal(isHard ? 'long_term_challenge' : softDimension, `${from}_${type}_${to}`, {
        ...tone,
        factIds: aspectFactIds(evidence, aspect),
        strength: clamp(closeness, 0.36, 0.92),
        confidence: clamp(0.78 + 0.16 * closeness, 0.78, 0.94),
        keywords: [keyword],
        texts: { statement },
      })
    })
}

function occupiedHouseSignals({ evidence }: Facts, { placements }: ChartFacts): readonly EvidenceSignal[] {
  return OCCUPIED_HOUSES.flatMap(({ house, dimension, says, keyword, confidence, resource, ...row }) => {
    const bodies = bodiesInHouse(placements, house)
    if (bodies.length === 0) return []
    return makeSignal(dimension, `house${house}:${bodies.join('_')}`, {
      factIds: selectFactIds(evidence, { types: ['planet_house'], houses: [`${house}`] }, MOST_FACTS),
      polarity: 'mixed',
      strength: Math.min(row.strength + 0.07 * bodies.length, 0.88),
      confidence,
      resource,
      challenge: row.challenge(bodies.length),
      keywords: [keyword],
      texts: { statement: says(bodies.join('、')) },
    })
  })
}

function houseRulerSignals({ evidence }: Facts, chart: ChartFacts): readonly EvidenceSignal[] {
  return RULED_HOUSES.flatMap(({ house, dimension, field }) => {
    const placed = placedRuler(chart, house)
    if (!placed) return []
    const { ruler, rulerHouse } = placed
    const phrase = HOUSE_PHRASES[rulerHouse - 1]!
    return makeSignal(dimension, `house_${house}_ruler_${ruler}_in_${rulerHouse}`, {
      factIds: selectHouseRulerFactIds(evidence, house, ruler),
      polarity: 'mixed',
      strength: 0.78,
      confidence: 0.84,
      resource: 0.34,
      challenge: rulerHouse === 8 || rulerHouse === 12 ? 0.22 : 0.1,
      keywords: [phrase],
      texts: {
        statement: `${house}宫主${plainName(ruler)}落入${rulerHouse}宫，${field}更容易与${phrase}相连`,
      },
    })
  })
}

function linkedHouseSignals({ evidence }: Facts): readonly EvidenceSignal[] {
  const factIds = selectFactIds(evidence, { types: ['house_linkage'], houses: LINKED_HOUSES }, MOST_FACTS)
  if (factIds.length === 0) return []
  return [
    makeSignal('commitment_mode', 'stability_linkage', {
      factIds,
      polarity: 'resource',
      strength: 0.78,
      confidence: 0.8,
      resource: 0.38,
      challenge: 0.1,
      keywords: ['生活与承诺'],
      texts: {
        statement: '家庭、伴侣、共享资源或个人底盘之间出现联动，婚姻稳定度更适合从生活安排和责任分工一起观察',
      },
    }),
  ]
}
