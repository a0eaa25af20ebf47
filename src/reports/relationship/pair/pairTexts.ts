import { entriesOf, mapValues } from '../../../base/tables'
import type { ReportDocument } from '../../../records/reportDocument'
import { type Candidate, type IdsOf, type TextSelection, traced } from '../../framework/selections'

/** The blocks of a chapter, in the order in which they are read. */
export const PAIR_ROLES = ['reason', 'performance', 'scenario', 'strength', 'pressure', 'advice'] as const
export type PairRole = (typeof PAIR_ROLES)[number]
export type RoleTexts = Readonly<Record<PairRole, string>>

/** How a block speaks of what it rests on. */
export function kindOf(role: PairRole, otherwise = 'interpretation'): string {
  if (role === 'scenario') return 'example'
  return role === 'advice' ? 'advice' : otherwise
}

/** The paragraphs of each block. */
export type PairBlocks<C extends Candidate> = Readonly<Record<PairRole, readonly TextSelection<C>[]>>

export function blocksBy<C extends Candidate>(
  paragraphsOf: (role: PairRole, place: number) => readonly TextSelection<C>[],
): PairBlocks<C> {
  return Object.fromEntries(PAIR_ROLES.map((role, i) => [role, paragraphsOf(role, i)])) as PairBlocks<C>
}

/** The paragraphs that a report on two people has chosen, by their places. */
export interface PairPlan<C extends Candidate> {
  readonly chapters: readonly {
    readonly id: string
    readonly title: string
    /** The ids of its claims begin with it. */
    readonly claimOwner: string
    readonly summary: readonly TextSelection<C>[]
    readonly blocks: PairBlocks<C>
  }[]
  readonly surfaces: Readonly<Record<Surface, readonly TextSelection<C>[]>>
  readonly endings: readonly TextSelection<C>[]
}

export type Surface =
  | 'shortVerdict'
  | 'heroLead'
  | 'hook'
  | 'mainlineText'
  | 'stableResourceText'
  | 'coreTensionText'
  | 'nextStepText'

interface PairTitles {
  readonly blocks: RoleTexts
  readonly endings: readonly string[]
  /** The ids of the endings begin with it. */
  readonly endingId: string
}

export type PairTexts = Pick<
  ReportDocument,
  | 'sections'
  | 'finalSummaryBlocks'
  | 'finalSummaryFactIds'
  | 'finalSummarySignalIds'
  | 'narrativeTraces'
  | Surface
>

/** All that is read in such a report, and what stands behind it. */
export function pairTexts<C extends Candidate>(
  { chapters, surfaces, endings }: PairPlan<C>,
  titles: PairTitles,
  idsOf: IdsOf<C>,
): PairTexts {
  const { evidenceIds, usedSignalIds } = traced(endings, '', idsOf)
  const narratives = mapValues(surfaces, (selections, key) => traced(selections, key, idsOf))
  return {
    ...mapValues(narratives, ({ text }) => text),
    sections: chapters.map(({ id, title, claimOwner, summary, blocks }) => {
      const { text, claimTraces } = traced(summary, `${claimOwner}:summary`, idsOf)
      return {
        dimensionId: id,
        title,
        summary: text,
        summaryClaimTraces: claimTraces,
        blocks: PAIR_ROLES.map((role, i) => ({
          blockId: `${id}:${role}`,
          role,
          title: titles.blocks[role],
          ...traced(blocks[role], `${claimOwner}:${i}`, idsOf),
        })),
      }
    }),
    finalSummaryBlocks: endings.map((ending, i) => ({
      blockId: `${titles.endingId}_${i}`,
      title: titles.endings[i]!,
      ...traced([ending], `final:${i}`, idsOf),
    })),
    finalSummaryFactIds: evidenceIds,
    finalSummarySignalIds: usedSignalIds,
    narrativeTraces: entriesOf(narratives).map(([narrativeId, text]) => ({ narrativeId, ...text })),
  }
}
