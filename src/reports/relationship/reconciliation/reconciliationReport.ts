import { reconciliationContext } from '../../../records/reconciliationContext'
import { buildReport, type Facts } from '../../framework/buildReport'
import type { PairCharts } from '../../framework/reportCharts'
import { REPORT_KINDS } from '../../framework/reportKinds'
import { unscoredDimension, unscoredSignal } from '../../framework/unscored'
import { validateReconciliationReport } from './checks'
import { reconciliationDocument } from './document'
import { idsOf } from './mechanisms'
import { planReconciliation, type ReconciliationPlan } from './plan'

/** 复合可能性报告 */
export const reconciliationReport = buildReport({
  kind: 'reconciliation_potential',
  signals: (facts) =>
    plan(facts).mechanisms.map((mechanism) =>
      unscoredSignal(mechanism, {
        signalId: idsOf(mechanism).signalId,
        domainId: mechanism.owner,
        polarity: mechanism.polarity,
        statement: mechanism.texts.reason,
        keywords: [mechanism.label],
        signalFamily: mechanism.family,
        semanticMeaning: mechanism.abstract,
        realityDirection: mechanism.texts.performance,
        sceneDirection: mechanism.texts.scenario,
        riskDirection: mechanism.texts.pressure,
        adviceDirection: mechanism.texts.advice,
        priority: mechanism.priority,
      }),
    ),
  score: (dimension, signals) =>
    unscoredDimension(dimension, signals, {
      title: REPORT_KINDS.reconciliation_potential.dimensions[dimension],
      levelLabel: signals.length > 0 ? '互动观察' : '现实确认',
      scoreSemantics: '只承载章节依据，不计算复合概率或匹配分数。',
    }),
  compose: (scored) => ({ document: reconciliationDocument(scored, plan(scored)) }),
  checks: [validateReconciliationReport],
})

function plan({ charts, evidence, answers }: Facts<PairCharts>): ReconciliationPlan {
  const [a, b] = charts.synastry.people
  return planReconciliation(evidence, answers ?? reconciliationContext.fallback, [
    a!.input.name,
    b!.input.name,
  ])
}
