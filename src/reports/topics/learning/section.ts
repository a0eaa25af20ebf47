import { keysOf } from '../../../base/tables'
import type { DimensionScore, ReportSection } from '../../../records/reportDocument'
import { claims, supportBy, topicBlock } from '../kit/blocks'
import { composeSemanticKey, type KeySignals } from '../kit/semanticKeys'
import { crossJoinTexts, pickText } from '../kit/templates'
import type { LearningObject } from './profile'
import { keySignalsOf, sectionPhrases } from './sectionPhrases'
import type { LearningDimension } from './texts/labels'
import { LEARNING_SUFFIXES } from './texts/styleTemplates'
import { LEARNING_TEMPLATES, type LearningSlot } from './texts/templates'

/** In reading order; which signals a block cites, the first of them first. */
const BLOCKS = {
  performance: { title: '现实表现', cites: ['primary', 'support'] },
  reason: { title: '形成原因', cites: ['primary', 'support'] },
  strength: { title: '优势表现', cites: ['support', 'primary'] },
  pressure: { title: '容易失速', cites: ['challenge', 'primary'] },
  scenario: { title: '学习路径', cites: ['primary', 'support'] },
  advice: { title: '行动重点', cites: ['challenge', 'primary'] },
} as const satisfies Record<
  Exclude<LearningSlot, 'summary'>,
  { title: string; cites: readonly (keyof KeySignals)[] }
>

/** The families of a dimension share their nine texts for a slot; an id names the family as well. */
export const sectionTemplates = (dimension: LearningDimension, slot: LearningSlot): readonly string[] =>
  crossJoinTexts(LEARNING_TEMPLATES[dimension][slot], LEARNING_SUFFIXES[slot])
export const sectionIdPrefix = (dimension: LearningDimension, family: string, slot: LearningSlot): string =>
  `thinking_v1_${dimension}_${family}_${slot}_`

export function composeLearningSection(
  score: DimensionScore,
  object: LearningObject,
  seed: string,
): ReportSection {
  const { dimension, family } = object
  const signals = keySignalsOf(object)
  const phrases = sectionPhrases(score, object, signals)
  const textOf = (slot: LearningSlot) =>
    pickText(
      sectionIdPrefix(dimension, family, slot),
      sectionTemplates(dimension, slot),
      composeSemanticKey(seed, score, slot, signals),
      phrases,
    )
  const supportOf = (cited: readonly (keyof KeySignals)[]) =>
    supportBy(
      cited.map((name) => signals[name]),
      [object.id],
    )
  const summary = textOf('summary').text
  return {
    dimensionId: dimension,
    title: score.title,
    summary,
    summaryClaimTraces: claims(`${dimension}:summary`, summary, () => supportOf(['primary', 'support'])),
    blocks: keysOf(BLOCKS).map((role) => {
      const { title, cites } = BLOCKS[role]
      return topicBlock(dimension, role, title, textOf(role), supportOf(cites))
    }),
  }
}
