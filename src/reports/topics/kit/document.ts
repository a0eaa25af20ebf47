import { placeText } from '../../../astro/core/places/places'
import { entriesOf } from '../../../base/tables'
import { type ReportDocument, reportDocument } from '../../../records/reportDocument'
import type { ReportKind } from '../../../records/reportRecord'
import type { NatalCharts } from '../../framework/reportCharts'
import { REPORT_KINDS } from '../../framework/reportKinds'

/** Where the narratives of a topic report stand; those of its final summary have blocks of their own. */
export const NARRATIVE_FIELDS = {
  hero_recognition: 'hook',
  mainline_chain: 'mainlineText',
  mainline_resource: 'stableResourceText',
  mainline_tension: 'coreTensionText',
  mainline_next_step: 'nextStepText',
  final_strength: 'finalStrengthSummaryText',
  final_challenge: 'finalChallengeSummaryText',
  final_development: 'longTermDevelopmentAdviceText',
} as const satisfies Record<string, keyof ReportDocument>

type Narratives = Readonly<Record<keyof typeof NARRATIVE_FIELDS, { readonly text: string }>>

/** A document with all that topic reports fill in the same way; `subject` ends its subtitle. */
export function topicDocument(
  kind: ReportKind,
  { natal }: NatalCharts,
  subject: string,
  narratives: Narratives,
): ReportDocument {
  const { name, birth, location } = natal.input
  const { disclaimer, versions } = REPORT_KINDS[kind]
  return {
    ...reportDocument.fallback,
    subtitle: `${birth.date} · ${placeText(location.name)} · ${subject}`,
    personName: name,
    disclaimer,
    documentVersion: versions.document,
    ...Object.fromEntries(entriesOf(NARRATIVE_FIELDS).map(([key, field]) => [field, narratives[key].text])),
    heroLead: narratives.hero_recognition.text,
  }
}
