/** Degrees that a body goes in a day at the most: by so much an inexact birth time may have moved it. */
export type DayMotions = Readonly<Record<string, number>>

/** Without the Moon, which goes so far that nothing is told of it then. */
export const DAY_MOTIONS: DayMotions = {
  sun: 1.1,
  mercury: 3,
  venus: 2,
  mars: 1,
  jupiter: 0.3,
  saturn: 0.2,
  uranus: 0.1,
  neptune: 0.1,
  pluto: 0.1,
}

/** For reports that speak of her without an exact time, too. */
export const DAY_MOTIONS_WITH_JUNO: DayMotions = { ...DAY_MOTIONS, juno: 1 }

/** What a report makes of somebody's birth time. */
export interface TimeTrust {
  readonly isTimeExact: boolean
  /** Of all bodies of which it speaks without an exact one. */
  readonly motions: DayMotions
}

/** Degrees by which a body may stand elsewhere: any number for one that the report then leaves out. */
export function doubtOf(body: string | undefined, { isTimeExact, motions }: TimeTrust): number {
  return isTimeExact ? 0 : (motions[body ?? ''] ?? Infinity)
}
