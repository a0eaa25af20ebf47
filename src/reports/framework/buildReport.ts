import { isBirthTimeAccurate } from '../../astro/techniques/reliability'
import { AppError } from '../../base/AppError'
import type { DimensionScore } from '../../records/reportDocument'
import type { EvidenceFact, EvidenceSignal } from '../../records/reportEvidence'
import type { ReportKind, ReportRecord } from '../../records/reportRecord'
import { type Check, checkReportStructure } from './checks'
import { evidenceFacts } from './evidenceFacts'
import { makeRecord, type ReportContext } from './makeRecord'
import type { ReportCharts } from './reportCharts'
import { type DimensionOf, dimensionsOf } from './reportKinds'

/** From charts to a checked record. Pure, and a matter of milliseconds. */
export type BuildReport = (charts: ReportCharts, context: ReportContext) => ReportRecord

/** What a report may rest on. */
export interface Facts {
  readonly charts: ReportCharts
  readonly evidence: readonly EvidenceFact[]
  /** Else nothing rests on houses and angles. */
  readonly isTimeExact: boolean
}

export interface Scored extends Facts {
  readonly signals: readonly EvidenceSignal[]
  /** In the order of the dimensions. */
  readonly scores: readonly DimensionScore[]
}

/** All that one report adds to the frame. */
export interface ReportRules<Kind extends ReportKind> {
  readonly kind: Kind
  readonly signals: (facts: Facts) => readonly EvidenceSignal[]
  readonly score: (
    dimension: DimensionOf<Kind>,
    signals: readonly EvidenceSignal[],
    facts: Facts,
  ) => DimensionScore
  readonly compose: (scored: Scored) => Pick<ReportRecord, 'document' | 'structuredReport'>
  /** After those that hold for every document. */
  readonly checks: readonly Check[]
}

export function buildReport<Kind extends ReportKind>(rules: ReportRules<Kind>): BuildReport {
  const { kind } = rules
  const dimensions = dimensionsOf(kind)
  return (charts, context) => {
    const isTimeExact = isBirthTimeAccurate(charts.natal)
    const evidence = evidenceFacts(charts).filter((fact) => isTimeExact || !fact.requiresKnownBirthTime)
    const facts = { charts, evidence, isTimeExact }
    const signals = rules.signals(facts)
    const scores = dimensions.map((dimension) => {
      const own = signals.filter(({ domainId }) => domainId === dimension)
      return rules.score(dimension, own, facts)
    })
    const texts = rules.compose({ ...facts, signals, scores })
    const content = { evidenceFacts: evidence, evidenceSignals: signals, ...texts }
    const report = makeRecord(kind, charts, content, context)
    const codes = [checkReportStructure, ...rules.checks].flatMap((check) => check(report))
    if (codes.length > 0) throw new AppError('report-refused', `${kind}: ${codes.join('；')}`)
    return report
  }
}
