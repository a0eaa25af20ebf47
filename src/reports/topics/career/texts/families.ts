/** What a signal is about. */
export type CareerFamily =
  | 'initiative'
  | 'structure'
  | 'communication'
  | 'depth'
  | 'care'
  | 'visibility'
  | 'adaptation'
  | 'resources'
  | 'responsibility'
  | 'boundary'
