import type { Direction, Domain } from '../textKeys'

export interface Scene {
  /** One clause on the day's theme, said after “今天，” and after “事业，” in the day's summary. */
  readonly phrase: string
  readonly title: string
  /** A habit, read straight after the phrase, and alone on a quiet day. */
  readonly situation: string
  readonly action: string
}

/**
 * How an area is told, by theme: for friendly aspects, and for tense ones. A transit stands for weeks, so a scene may
 * have several versions. What was read is known by its place in the list: new ones go to its end.
 */
export type SceneTable = Readonly<
  Record<Domain, Readonly<Record<Direction, readonly [Scene, ...(readonly Scene[])]>>>
>
