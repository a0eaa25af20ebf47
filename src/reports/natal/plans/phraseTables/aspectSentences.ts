import type { ObjectPhrases } from './objectPhraseTable'

type AspectSentence = (first: ObjectPhrases, second: ObjectPhrases) => string

interface AspectSentences {
  readonly motive: AspectSentence
  readonly resource: AspectSentence
  readonly pressure: AspectSentence
  readonly condition: AspectSentence
}

/** Each names both bodies: a fixed sentence could be told only once in a report. */
export const aspectSentences = {
  hard: {
    motive: (a, b) => `你盼着${a.need}，也盼着${b.need}，两样很少在同一天来。${a.trigger}，${b.risk}。`,
    resource: (a, b) => `${b.trigger}，${a.strength}。`,
    pressure: (a, b) => `${b.trigger}，${a.risk}。`,
    condition: (a, b) => `${a.need}的日子，你的${b.label}也不跟你作对。`,
  },
  soft: {
    motive: (a, b) => `你希望${a.need}，也希望${b.need}，两样正好顺路。${b.trigger}，${a.strength}。`,
    resource: (a, b) => `${a.trigger}，${b.strength}。`,
    pressure: (a, b) => `${a.trigger}，${b.risk}。`,
    condition: (a, b) => `${a.need}，你的${b.label}就肯多出一份力。`,
  },
} as const satisfies Record<'hard' | 'soft', AspectSentences>
