import type { DimensionScore, ReportSection } from '../../../records/reportDocument'
import { type ChapterSlot, topicSection } from '../kit/section'
import { composeSemanticKey } from '../kit/semanticKeys'
import { crossJoinTexts, pickText } from '../kit/templates'
import type { LearningObject } from './profile'
import { keySignalsOf, sectionPhrases } from './sectionPhrases'
import type { LearningDimension } from './texts/labels'
import { LEARNING_SUFFIXES } from './texts/styleTemplates'
import { LEARNING_TEMPLATES } from './texts/templates'

const TITLES = {
  performance: '现实表现',
  reason: '形成原因',
  strength: '优势表现',
  pressure: '容易失速',
  scenario: '学习路径',
  advice: '行动重点',
}

/** The families of a dimension share their nine texts for a slot; an id names the family as well. */
export const sectionTemplates = (dimension: LearningDimension, slot: ChapterSlot): readonly string[] =>
  crossJoinTexts(LEARNING_TEMPLATES[dimension][slot], LEARNING_SUFFIXES[slot])
export const sectionIdPrefix = (dimension: LearningDimension, family: string, slot: ChapterSlot): string =>
  `thinking_v1_${dimension}_${family}_${slot}_`

export function composeLearningSection(
  score: DimensionScore,
  object: LearningObject,
  seed: string,
): ReportSection {
  const { dimension, family } = object
  const signals = keySignalsOf(object)
  const phrases = sectionPhrases(score, object, signals)
  return topicSection({
    score,
    objectId: object.id,
    signals,
    titles: TITLES,
    textOf: (slot) => {
      const templates = sectionTemplates(dimension, slot)
      return pickText(
        sectionIdPrefix(dimension, family, slot),
        templates,
        composeSemanticKey(seed, score, slot, signals),
        phrases,
        signals.support === signals.primary ? numbersForOne(templates) : undefined,
      )
    },
  })
}

/** Of the texts that do not set a second signal beside the first. */
function numbersForOne(templates: readonly string[]): readonly number[] {
  return templates.flatMap((text, i) =>
    /\{(supportMeaning|evidenceRelationContext)\}/.test(text) ? [] : i + 1,
  )
}
