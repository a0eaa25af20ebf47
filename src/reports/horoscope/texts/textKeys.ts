/** Which way a transit works: a friendly aspect supports, a tense one presses. */
export type Direction = 'support' | 'pressure'

/** What a transit is about within an area. */
export type Domain =
  | 'communication'
  | 'expression'
  | 'affection'
  | 'resources'
  | 'work'
  | 'rest'
  | 'responsibility'
  | 'change'
  | 'home'
  | 'cooperation'
