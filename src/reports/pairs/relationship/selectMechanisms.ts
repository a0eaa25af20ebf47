import { PLANNED_ROLES } from '../../framework/plannedTexts'
import { confidenceOf } from '../../framework/selections'
import { type RelationshipCandidate, sharesFact } from './candidates'
import type { ThemeChapter } from './fallbacks'

/** Houses in which a chapter looks for a second mechanism. */
const SCENES: Readonly<Record<ThemeChapter, readonly string[]>> = {
  relationship_attraction: ['1', '5'],
  relationship_rhythm: ['4', '12'],
  relationship_communication: ['3', '9'],
  relationship_conflict: ['7', '8'],
}

/**
 * At most two mechanisms for a chapter: the first one that says something new, and a strong tension or a scene that
 * completes it.
 */
export function selectMechanisms(
  chapter: ThemeChapter,
  candidates: readonly RelationshipCandidate[],
  earlier: readonly (readonly RelationshipCandidate[])[],
): readonly RelationshipCandidate[] {
  const told = earlier.flat()
  const pool = candidates.filter(({ unit }) => unit.chapter === chapter)
  const isFree = (candidate: RelationshipCandidate) => !told.some((other) => sharesFact(other, candidate))
  const primary = pool.find((candidate) => candidate.kind === 'editorial' || isFree(candidate))
  if (!primary) return []
  const partners = pool.filter(
    (candidate) =>
      candidate.kind === 'atomic' &&
      candidate.unit.label !== primary.unit.label &&
      !sharesFact(candidate, primary) &&
      isFree(candidate),
  )
  const isNew = ({ unit }: RelationshipCandidate) => !told.some((other) => other.unit.label === unit.label)
  const partner =
    partners.find(isStrongTension) ??
    (primary.kind === 'atomic' && isAspectBetweenPeople(primary)
      ? partners.find((candidate) => isNew(candidate) && isScene(candidate, chapter))
      : undefined)
  const selected = partner ? [primary, partner] : [primary]
  if (!earlier.some((others) => readTheSame(others, selected))) return selected
  const rest = pool.filter((candidate) => candidate !== primary)
  return selectMechanisms(chapter, rest, earlier)
}

/** Two bodies in one house, or one body in two, are told in the same words: no block may stand twice. */
function readTheSame(
  some: readonly RelationshipCandidate[],
  others: readonly RelationshipCandidate[],
): boolean {
  return (
    some.length === others.length &&
    PLANNED_ROLES.some((role) => some.every(({ texts }, i) => texts[role] === others[i]!.texts[role]))
  )
}

function isStrongTension({ unit, facts }: RelationshipCandidate): boolean {
  const [fact] = facts
  return (
    unit.polarity === 'challenge' &&
    fact?.evidenceType === 'cross_chart_aspect' &&
    confidenceOf({ facts }) >= 0.95 &&
    fact.orbDegrees / fact.payload.maxOrb <= 0.1
  )
}

function isAspectBetweenPeople({ facts }: RelationshipCandidate): boolean {
  return facts[0]?.evidenceType === 'cross_chart_aspect'
}

function isScene(candidate: RelationshipCandidate, chapter: ThemeChapter): boolean {
  const fact = candidate.facts[0]!
  if (fact.evidenceType === 'overlay_house') return SCENES[chapter].includes(fact.houseId ?? '')
  return !isAspectBetweenPeople(candidate)
}
