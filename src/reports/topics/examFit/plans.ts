import { keysOf, mapValues } from '../../../base/tables'
import { REPORT_KINDS } from '../../framework/reportKinds'
import { fill } from '../kit/templates'
import type { ExamFitRole, PostgraduateCandidate } from './candidates'
import type { PostgraduateDecision } from './decision'
import { buildDirectionValidationPlan } from './direction'
import { type PostgraduateChapterPlan, select, type SelectionKind } from './selection'
import type { ExamFitChapter } from './texts/practice'
import {
  CHAPTER_SUMMARY,
  COMPONENT_TEXTS,
  DOCUMENT_TEXTS,
  INSUFFICIENT_PROBES,
  INSUFFICIENT_TEXTS,
} from './texts/settledTexts'

const TITLES = REPORT_KINDS.postgraduate_exam_fit.dimensions

export function buildChapterPlans(decision: PostgraduateDecision): readonly PostgraduateChapterPlan[] {
  return keysOf(TITLES).map((chapter) =>
    chapter === 'direction_validation' && decision.decisionMechanisms.length > 0
      ? buildDirectionValidationPlan(decision)
      : buildChapterPlan(chapter, decision.chapterPlans.get(chapter) ?? []),
  )
}

const ROLE_KINDS: Partial<Record<ExamFitRole, SelectionKind>> = { scenario: 'example', advice: 'advice' }

function buildChapterPlan(
  chapterId: ExamFitChapter,
  entries: readonly PostgraduateCandidate[],
): PostgraduateChapterPlan {
  const [first] = entries
  if (!first) return buildInsufficientChapterPlan(chapterId)
  const summary = first.lead || fill(CHAPTER_SUMMARY, { title: first.title })
  return {
    chapterId,
    mechanisms: entries,
    summary: [select(summary, `${chapterId}:summary`, [first])],
    roles: mapValues(DOCUMENT_TEXTS.blocks, (_, role) =>
      withoutRepeats(entries, role).map((entry) =>
        select(entry.paragraphs[role], `${entry.id}:${role}`, [entry], ROLE_KINDS[role]),
      ),
    ),
  }
}

/** Several entries can have the same text, some behind an opening. It is told once. */
function withoutRepeats(entries: readonly PostgraduateCandidate[], role: ExamFitRole) {
  const { tensionStrengthLead, resourceBoundaryLead } = COMPONENT_TEXTS
  const texts = entries.map(({ paragraphs }) =>
    paragraphs[role].replace(tensionStrengthLead, '').replace(resourceBoundaryLead, ''),
  )
  return entries.filter((_, i) => texts.indexOf(texts[i]!) === i)
}

function buildInsufficientChapterPlan(chapterId: ExamFitChapter): PostgraduateChapterPlan {
  const phrases = { title: TITLES[chapterId], probe: INSUFFICIENT_PROBES[chapterId] }
  const { summary, ...roles } = mapValues(INSUFFICIENT_TEXTS, (text, place) => [
    select(fill(text, phrases), `${chapterId}_${place}_insufficient_evidence`, []),
  ])
  return { chapterId, mechanisms: [], summary, roles }
}
