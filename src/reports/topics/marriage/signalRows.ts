import type { EvidenceSignal } from '../../../records/reportEvidence'
import type { MarriageDimension, SIGN_PHRASES } from './texts'

// What the signals weigh, and what they say.

interface PlanetInSign {
  readonly dimension: MarriageDimension
  readonly says: (sign: string, phrase: string) => string
  readonly polarity: EvidenceSignal['polarity']
  readonly strength: number
  readonly confidence: number
  /** Times the factors of the sign. */
  readonly resource: number
  readonly challenge: number
  /** Whatever the sign. */
  readonly burden?: number
}

export const PLANETS_IN_SIGNS: Readonly<Record<keyof typeof SIGN_PHRASES, PlanetInSign>> = {
  juno: {
    dimension: 'marriage_expectation',
    says: (sign, phrase) => `婚神星落在${sign}，你对长期关系的期待更看重${phrase}`,
    polarity: 'mixed',
    strength: 0.82,
    confidence: 0.86,
    resource: 0.4,
    challenge: 0.16,
  },
  venus: {
    dimension: 'partner_expectation',
    says: (sign, phrase) => `金星落在${sign}，伴侣互动中更容易被${phrase}打动和安定`,
    polarity: 'resource',
    strength: 0.76,
    confidence: 0.9,
    resource: 0.38,
    challenge: 0.16,
  },
  moon: {
    dimension: 'shared_life',
    says: (sign, phrase) => `月亮落在${sign}，共同生活中更需要${phrase}才能真正放松`,
    polarity: 'mixed',
    strength: 0.82,
    confidence: 0.9,
    resource: 0.38,
    challenge: 0.22,
  },
  saturn: {
    dimension: 'commitment_mode',
    says: (sign, phrase) => `土星落在${sign}，承诺关系更适合围绕${phrase}建立节奏`,
    polarity: 'mixed',
    strength: 0.8,
    confidence: 0.9,
    resource: 0.28,
    challenge: 0.28,
    burden: 0.24,
  },
  mars: {
    dimension: 'partner_expectation',
    says: (sign, phrase) => `火星落在${sign}，你更容易期待伴侣在关系中表现出${phrase}`,
    polarity: 'mixed',
    strength: 0.7,
    confidence: 0.86,
    resource: 0.3,
    challenge: 0.2,
  },
}

/** Hard aspects ask something of a long relationship; the others carry it. */
export const ASPECT_TONES = {
  hard: {
    polarity: 'challenge',
    resource: 0.08,
    challenge: 0.4,
    keyword: '责任拉扯',
    says: '需要管理责任、期待和情绪积压',
  },
  soft: {
    polarity: 'resource',
    resource: 0.38,
    challenge: 0.08,
    keyword: '共同经营',
    says: '存在可以共同经营的稳定资源',
  },
} as const

interface OccupiedHouse {
  readonly house: number
  readonly dimension: MarriageDimension
  readonly says: (bodies: string) => string
  readonly keyword: string
  /** Before its bodies count. */
  readonly strength: number
  readonly confidence: number
  readonly resource: number
  readonly challenge: (bodies: number) => number
}

const crowdedFromTwo = (bodies: number) => (bodies < 2 ? 0.08 : 0.18)

export const OCCUPIED_HOUSES: readonly OccupiedHouse[] = [
  {
    house: 7,
    dimension: 'marriage_expectation',
    says: (bodies) => `七宫有${bodies}参与，一对一承诺、伴侣选择和关系契约是盘面中较显性的主题`,
    keyword: '关系契约',
    strength: 0.64,
    confidence: 0.86,
    resource: 0.34,
    challenge: crowdedFromTwo,
  },
  {
    house: 4,
    dimension: 'shared_life',
    says: (bodies) => `四宫有${bodies}参与，家庭底盘、生活归属和共同空间需要被认真经营`,
    keyword: '共同底盘',
    strength: 0.62,
    confidence: 0.84,
    resource: 0.32,
    challenge: crowdedFromTwo,
  },
  {
    house: 8,
    dimension: 'long_term_challenge',
    says: (bodies) => `八宫有${bodies}参与，信任、共享资源和深层责任分配需要保持透明`,
    keyword: '责任透明',
    strength: 0.62,
    confidence: 0.84,
    resource: 0.26,
    challenge: (bodies) => 0.2 + 0.04 * bodies,
  },
]

export const RULED_HOUSES = [
  { house: 4, dimension: 'shared_life', field: '共同生活' },
  { house: 7, dimension: 'partner_expectation', field: '伴侣选择' },
] as const

/** How they are written in the facts on house rulers. */
export const LINKED_HOUSES = ['4-7', '7-4', '4-8', '8-4', '7-8', '8-7', '2-7', '7-2']
