import { highestFirst, sum } from '../../../base/lists'
import { keysOf, mapValues } from '../../../base/tables'
import type { EvidenceSignal } from '../../../records/reportEvidence'
import type { Facts } from '../../framework/buildReport'
import { firstMatch } from '../kit/firstMatch'
import { factLead } from '../kit/signals'
import { fill, type Phrases } from '../kit/templates'
import {
  AMPLIFIER_ROWS,
  CONTEXT_ROWS,
  INCOME_CONTEXTS,
  type IncomeMechanism,
  LEAK_ROWS,
  MECHANISM_POINTS,
  RETENTION_ROWS,
  VALUE_SOURCE_ROWS,
  type WealthContext,
  wealthContext,
} from './profileRows'
import { isBaseline } from './signals'
import type { WealthDimension } from './texts/chapters'
import { WEALTH_FACETS } from './texts/facets'
import * as showings from './texts/mechanisms'
import * as texts from './texts/phrases'

/** What a report says of one dimension. */
export interface WealthObject {
  /** Under these it is cited. */
  readonly ids: readonly string[]
  /** All that the texts of its chapter may name. */
  readonly phrases: Phrases
  /** The strongest first. */
  readonly signals: readonly EvidenceSignal[]
}

export interface WealthSemanticProfile {
  /** How somebody comes to money, in a word: 平台复利型. */
  readonly archetype: string
  readonly objects: Readonly<Record<WealthDimension, WealthObject>>
}

export function buildWealthSemanticProfile(
  facts: Pick<Facts, 'charts' | 'isTimeExact'>,
  signals: readonly EvidenceSignal[],
): WealthSemanticProfile {
  const context = wealthContext(facts)
  const own = <D extends WealthDimension>(dimension: D, ids: readonly string[], phrases: Phrases) =>
    objectOf(dimension, ids, phrases, signals)
  const { income, secondary } = incomeMechanisms(context)
  const amplifier = firstMatch(AMPLIFIER_ROWS, context)
  const leak = firstMatch(LEAK_ROWS, context)
  const retention = firstMatch(RETENTION_ROWS, context)
  return {
    archetype: texts.ARCHETYPE_LABELS[income],
    objects: {
    },
  }
}
