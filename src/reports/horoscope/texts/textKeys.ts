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
