import { type ChartPointId, pointKeyOf } from '../../../astro/core/chartPoints'
import { cataloguePointOf, OBJECT_CATALOGUE } from '../../../astro/core/objectCatalogue'
import { canonicalizeJsonMap, type JsonMap, plainJson } from '../../../base/json'
import { type EvidenceFact, evidenceFact } from '../../../records/reportEvidence'

export const ALGORITHM_VERSION = 'natal-commercial-stage10-v1'

/** What there is to say of a fact besides where it comes from. */
type FactDetails = Pick<EvidenceFact, 'confidence' | 'payload'> & Partial<EvidenceFact>
export type MakeFact = (evidenceType: string, key: string, details: FactDetails) => EvidenceFact

/** Makes the facts of one chart; `marks` stand in the payload of each. */
export const factsOf =
  (sourceChartType: string, sourceSnapshotId: string, marks: JsonMap = {}): MakeFact =>
  (evidenceType, key, { payload, ...details }) => ({
    ...evidenceFact.fallback,
    factId: `${sourceChartType}:${evidenceType}:${key}`,
    evidenceType,
    sourceChartType,
    sourceSnapshotId,
    algorithmVersion: ALGORITHM_VERSION,
    policyVersion: 'paid-report-policy-v1',
    ...details,
    payload: plainJson(canonicalizeJsonMap({ ...payload, ...marks })),
  })

/** Angles, and points that are drawn from them. */
export function needsBirthTime(point: ChartPointId): boolean {
  return OBJECT_CATALOGUE[cataloguePointOf(pointKeyOf(point))].needsBirthTime
}
