import { REPORT_KINDS } from '../../framework/reportKinds'
import { PAIR_ROLES, type PairRole } from '../pair/pairTexts'
import type { RelationshipCandidate, RelationshipSelection } from './candidates'
import type { RelationshipChapter } from './units'

export interface ChapterDecision {
  readonly id: RelationshipChapter
  readonly selected: readonly RelationshipCandidate[]
  readonly summary: readonly RelationshipSelection[]
  readonly blocks: Readonly<Record<PairRole, readonly RelationshipSelection[]>>
}

export const blocksBy = (of: (role: PairRole, place: number) => readonly RelationshipSelection[]) =>
  Object.fromEntries(PAIR_ROLES.map((role, i) => [role, of(role, i)])) as ChapterDecision['blocks']

export const PLAIN_KINDS: Partial<Record<PairRole, string>> = { scenario: 'example', advice: 'advice' }

export function paragraphOf(candidate: RelationshipCandidate, role: PairRole): RelationshipSelection {
  const isAdjustment = role === 'strength' && candidate.unit.polarity !== 'resource'
  const kind = isAdjustment ? 'conditional_adjustment' : (PLAIN_KINDS[role] ?? 'interpretation')
  return select(candidate.texts[role], `${candidate.id}:${role}`, kind, [candidate])
}

export function summaryOf(candidate: RelationshipCandidate): RelationshipSelection {
  return select(candidate.summary, `${candidate.id}:summary`, 'synthesis', [candidate])
}

export function select(
  text: string,
  key: string,
  kind: string,
  candidates: readonly RelationshipCandidate[],
): RelationshipSelection {
  return { text, fragmentId: `relationship_v3:${key}`, kind, candidates }
}

/** What each chapter is about, in a few words. */
export function labelsOf(themes: readonly ChapterDecision[]): readonly string[] {
  return themes.map(
    ({ id, selected }) => selected[0]?.unit.label ?? `${REPORT_KINDS.relationship.dimensions[id]}尚待认识`,
  )
}
