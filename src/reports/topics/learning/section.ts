import type { DimensionScore, ReportSection } from '../../../records/reportDocument'
import { type ChapterSlot, topicSection } from '../kit/section'
import { composeSemanticKey, type KeySignals } from '../kit/semanticKeys'
import { crossJoinTexts, numbersWithout, pickText } from '../kit/templates'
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
        numbersWithout(templates, outOfPlace(dimension, signals)),
      )
    },
  })
}

/** 学习压力 is named after a burden, of which these make a resource. */
const OF_RESOURCES = /调用|优势就不必/
const OF_OTHER_SIGNALS = /\{(support|challenge|evidenceRelation)/

/** What would say nothing new in a chapter, or nothing true. */
function outOfPlace(
  dimension: LearningDimension,
  { primary, support }: Required<KeySignals>,
): readonly RegExp[] {
  // What an aspect means is quoted with it.
  const isQuoted = support.statement.includes(support.semanticMeaning)
  return [
    ...(dimension === 'exam_pressure' ? [OF_RESOURCES] : []),
    ...(support === primary ? [OF_OTHER_SIGNALS] : isQuoted ? [/\{supportMeaning\}/] : []),
  ]
}
