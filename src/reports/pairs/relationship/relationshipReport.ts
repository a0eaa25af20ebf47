import { buildReport, type Facts } from '../../framework/buildReport'
import type { PairCharts } from '../../framework/reportCharts'
import { unscoredDimension, unscoredSignal } from '../../framework/unscored'
import { namesIn } from '../kit/factSentence'
import { idsOf } from './candidates'
import { validateRelationshipReport } from './checks'
import { decideRelationship, type RelationshipDecision } from './decide'
import { relationshipDecisionRecord } from './decisionRecord'
import { relationshipDocument } from './document'

/** 合盘报告 */
export const relationshipReport = buildReport({
  kind: 'relationship',
  signals: (facts) =>
    decide(facts).candidates.map((candidate) =>
      unscoredSignal(candidate, {
        signalId: idsOf(candidate).signalId,
        domainId: candidate.unit.chapter,
        polarity: candidate.unit.polarity,
        statement: candidate.texts.reason,
        keywords: [candidate.unit.label],
        signalFamily: candidate.unit.id,
        semanticMeaning: candidate.summary,
        priority: candidate.unit.priority,
      }),
    ),
  score: (dimension, signals) =>
    unscoredDimension('relationship', dimension, signals, {
      levelLabel: '互动观察',
      scoreSemantics: '只承载章节与依据，不计算关系匹配分数。',
    }),
  compose: (scored) => {
    const decision = decide(scored)
    return {
      document: relationshipDocument(scored, decision),
      structuredReport: { relationshipDecisionTrace: relationshipDecisionRecord(decision) },
    }
  },
  checks: [validateRelationshipReport],
})

function decide({ charts, evidence }: Facts<PairCharts>): RelationshipDecision {
  return decideRelationship(evidence, namesIn(charts))
}
