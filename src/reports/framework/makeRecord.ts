import { natalChartFingerprint } from '../../astro/charts/chartFingerprint'
import type { TimeAccuracy } from '../../astro/core/calculationModes'
import { chartCalculationSettings, chartInput } from '../../astro/core/chartInput'
import { timeAccuracyOf } from '../../astro/techniques/reliability'
import { canonicalizeJsonMap, plainJson, stableInputHash } from '../../base/json'
import type { PersonGender } from '../../records/personChoices'
import type { ReportKind, ReportRecord } from '../../records/reportRecord'
import { ALGORITHM_VERSION } from './evidenceFacts'
import type { ReportCharts } from './reportCharts'
import { REPORT_KINDS } from './reportKinds'

export interface ReportContext {
  /** Epoch milliseconds. */
  readonly now: number
  readonly gender?: PersonGender
}

/** What a report brings along; it may also say more than its header does. */
type ReportContent = Pick<ReportRecord, 'evidenceFacts'> & Partial<ReportRecord>

/** The one way to a record: ids, hashes, versions and what the report had to do without. */
export function makeRecord(
  kind: ReportKind,
  charts: ReportCharts,
  { structuredReport, ...content }: ReportContent,
  context: ReportContext,
): ReportRecord {
  return {
    ...reportHeader(kind, charts, context),
    evidenceSignals: [],
    ...content,
    structuredReport: structuredReport && plainJson(structuredReport),
  }
}

/** All that a record tells of its making: no fact, no signal, nothing to read. */
export type ReportHeader = Omit<
  ReportRecord,
  'evidenceFacts' | 'evidenceSignals' | 'document' | 'structuredReport'
>

/** For reports whose texts name their own id or versions. */
export function reportHeader(
  kind: ReportKind,
  { natal }: ReportCharts,
  { now }: ReportContext,
): ReportHeader {
  const { idPrefix, versions } = REPORT_KINDS[kind]
  const { input, aspectProfile } = natal
  const profileIds = [input.personId]
  const fingerprint = natalChartFingerprint(natal)
  const request = {
    reportType: kind,
    edition: 'full',
    profileIds,
    relationshipProfileId: null,
    targetDateTime: null,
    targetLocationId: null,
    timezone: null,
    calculationSettings: chartCalculationSettings.write(input.settings),
    reportPolicyVersion: versions.rules,
  }
  return {
    reportId: `${idPrefix}-${fingerprint.split(':')[1]}-${now}`,
    reportType: kind,
    edition: 'full',
    profileIds,
    inputHash: stableInputHash(canonicalizeJsonMap(request)),
    sourceChartSnapshotIds: [fingerprint],
    chartFingerprint: fingerprint,
    degradationReasons: [
      ...BIRTH_TIME_REASONS[timeAccuracyOf(natal)],
      ...new Set(natal.warnings.map(({ code }) => code)),
    ],
    algorithmVersion: ALGORITHM_VERSION,
    objectCatalogVersion: 'object-registry-current',
    aspectPolicyVersion: aspectProfile.id,
    reportPolicyVersion: versions.rules,
    contentVersion: versions.content,
    appVersion: versions.report,
    generatedAt: now,
    favorite: false,
    generationContext: plainJson({ inputs: [chartInput.write(input)] }),
  }
}

const BIRTH_TIME_REASONS: Readonly<Record<TimeAccuracy, readonly string[]>> = {
  accurate: [],
  approximate: ['approximate_birth_time'],
  unknown: ['unknown_birth_time'],
}
