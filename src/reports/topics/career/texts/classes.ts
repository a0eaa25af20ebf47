/** The families of signals that have a text of their own, slot by slot; all the others read `other`. */
export const CAREER_CLASSES = {
  career_position: {
    performance: [
      'communication',
      'initiative',
      'structure',
      'depth',
      'visibility',
      'resources',
      'adaptation',
      'care',
      'other',
    ],
    reason: ['communication', 'depth', 'initiative', 'other'],
    strength: ['communication', 'depth', 'initiative', 'other'],
    pressure: ['communication', 'depth', 'initiative', 'other'],
    scenario: ['communication', 'depth', 'initiative', 'other'],
    advice: ['communication', 'depth', 'initiative', 'other'],
  },
  work_method: {
    performance: ['communication', 'initiative', 'structure', 'other'],
    reason: ['other'],
    strength: ['other'],
    // `responsibility` reads the text of `boundary`.
    pressure: ['initiative', 'communication', 'boundary', 'other'],
    scenario: ['other'],
    advice: ['other'],
  },
  resource_advantage: {
    performance: ['depth', 'communication', 'resources', 'initiative', 'other'],
    reason: ['depth', 'communication', 'resources', 'other'],
    strength: ['depth', 'communication', 'resources', 'other'],
    pressure: ['depth', 'communication', 'resources', 'other'],
    scenario: ['depth', 'communication', 'resources', 'other'],
    advice: ['depth', 'communication', 'resources', 'other'],
  },
  pressure_pattern: {
    performance: ['boundary', 'initiative', 'care', 'other'],
    reason: ['boundary', 'initiative', 'care', 'other'],
    strength: ['boundary', 'initiative', 'care', 'other'],
    pressure: ['boundary', 'initiative', 'care', 'other'],
    scenario: [
      'boundary',
      'initiative',
      'care',
      'communication',
      'depth',
      'resources',
      'adaptation',
      'structure',
      'responsibility',
      'other',
    ],
    advice: [
      'boundary',
      'initiative',
      'care',
      'communication',
      'depth',
      'resources',
      'adaptation',
      'structure',
      'responsibility',
      'other',
    ],
  },
  growth_path: {
    performance: ['depth', 'resources', 'adaptation', 'other'],
    reason: ['depth', 'resources', 'adaptation', 'other'],
    strength: ['depth', 'resources', 'adaptation', 'other'],
    pressure: ['depth', 'resources', 'adaptation', 'other'],
    scenario: ['depth', 'resources', 'adaptation', 'other'],
    advice: ['depth', 'resources', 'adaptation', 'other'],
  },
} as const

export type CareerDimension = keyof typeof CAREER_CLASSES
export type CareerRole = keyof (typeof CAREER_CLASSES)['career_position']
export type CareerClass<
  D extends CareerDimension,
  R extends CareerRole,
> = (typeof CAREER_CLASSES)[D][R][number]
