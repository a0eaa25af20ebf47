import { type AspectType, aspectName } from '../../../astro/core/aspectTypes'
import { type AstroObject, objectName } from '../../../astro/core/astroObjects'
import type { EvidenceFact } from '../../../records/reportEvidence'
import { pairKeyOf } from '../../framework/selections'
import type { SoulmateCandidate } from './candidate'
import { soulmateAspectPairDetails, soulmateAspectPairs, type SoulmatePair } from './texts/aspectPairs'
import { ASPECT_ENDS } from './texts/settledTexts'

/** `seventhRuler` is the fact that names the ruler of the seventh house. */
export function aspectCandidates(
  facts: readonly EvidenceFact[],
  seventhRuler: EvidenceFact | undefined,
): readonly SoulmateCandidate[] {
  return facts.flatMap((fact) => {
    const pair = fact.evidenceType === 'planet_aspect' && pairOf(fact, seventhRuler?.primaryObjectId)
    if (!pair) return []
    const type = fact.aspectId as keyof typeof ASPECTS
    const { told, polarity, priority } = ASPECTS[type]
    const { advice, scenario, title, ...row } = soulmateAspectPairs[pair]
    const bodies = [fact.primaryObjectId, fact.secondaryObjectId].map((body) =>
      objectName(body as AstroObject),
    )
    return {
      chapter: pair === 'moon_venus' && told === 'tension' ? 'misrecognition' : row.chapter,
      key: `aspect:${pair}:${type}`,
      title,
      facts: seventhRuler && pair.startsWith('ruler_') ? [fact, seventhRuler] : [fact],
      texts: {
        ...soulmateAspectPairDetails[pair],
        reason: `${bodies.toSorted().join('与')}形成${aspectName(type)}相。${row[told]}${ASPECT_ENDS[type]}`,
        scenario,
        advice,
      },
      polarity,
      priority,
      isAspect: true,
    }
  })
}

const ASPECTS = {
  conjunction: { told: 'conjunction', polarity: 'mixed', priority: 85 },
  sextile: { told: 'supportive', polarity: 'resource', priority: 80 },
  square: { told: 'tension', polarity: 'challenge', priority: 90 },
  trine: { told: 'supportive', polarity: 'resource', priority: 80 },
  opposition: { told: 'tension', polarity: 'challenge', priority: 90 },
} as const satisfies Partial<Record<AspectType, object>>

/** The pair under which there are texts on two bodies; the ruler of the seventh house can be one of them. */
function pairOf(fact: EvidenceFact, ruler: string | undefined): SoulmatePair | undefined {
  const pair = pairKeyOf(fact)
  if (pair in soulmateAspectPairs) return pair as SoulmatePair
  const bodies = [fact.primaryObjectId, fact.secondaryObjectId]
  if (!ruler || !bodies.includes(ruler)) return undefined
  const other = (['moon', 'venus', 'saturn'] as const).find((body) => body !== ruler && bodies.includes(body))
  return other && `ruler_${other}`
}
