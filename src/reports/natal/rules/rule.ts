import {
  type Field,
  flag,
  integer,
  isJsonObject,
  list,
  mapOf,
  member,
  optional,
  record,
  type RecordOf,
} from '../../../base/record'
import { looseReal, looseText } from '../../../records/looseFields'

export const EVIDENCE_FACT_TYPES = {
  planetInSign: true,
  planetInHouse: true,
  aspect: true,
  axisInSign: true,
  dignity: true,
  retrograde: true,
  elementBalance: true,
  modalityBalance: true,
  houseRulerPlacement: true,
  angularity: true,
  stellium: true,
  chartPattern: true,
  unknown: true,
} as const
export type EvidenceFactType = keyof typeof EVIDENCE_FACT_TYPES

export const SIGNAL_POLARITIES = { resource: true, tension: true, mixed: true, neutral: true } as const
export type SignalPolarity = keyof typeof SIGNAL_POLARITIES

/** Empty counts as absent. */
const looseKey = optional({ ...looseText(), parse: (json) => looseText().parse(json) || undefined })

/** A weight that cannot be read is none. */
const weight: Field<number> = { ...looseReal(), parse: (json) => looseReal().parse(json) ?? 0 }

const wholeNumber = (fallback: number): Field<number> => ({
  ...integer(fallback),
  parse(json) {
    const value = looseReal().parse(json)
    return value === undefined ? undefined : Math.trunc(value)
  },
})

/** Which facts a rule reacts to; an absent key and "*" stand for any value. */
export const ruleTrigger = record({
  factType: member(EVIDENCE_FACT_TYPES, 'unknown'),
  primaryEntity: looseKey,
  secondaryEntity: looseKey,
  signId: looseKey,
  houseId: looseKey,
  aspectType: looseKey,
})
export type RuleTrigger = RecordOf<typeof ruleTrigger>

/** What a fact of the chart means: the fields of life that it feeds, how strongly, and in which words. */
export const natalRule = record({
  ruleId: looseText(),
  version: wholeNumber(1),
  enabled: flag(true),
  trigger: ruleTrigger,
  domains: mapOf(weight),
  themes: list(looseText()),
  polarity: member(SIGNAL_POLARITIES, 'neutral'),
  baseStrength: looseReal(),
  baseConfidence: looseReal(),
  keywords: list(looseText()),
  realityPatterns: list(looseText()),
  positivePatterns: list(looseText()),
  pressurePatterns: list(looseText()),
  adjustmentDirections: list(looseText()),
  evidenceSummaryTemplate: looseText(),
  incompatibleRuleIds: list(looseText()),
  mergeGroup: looseKey,
  /** Caps the strength of a signal. */
  maxContribution: looseReal(1),
  /** Weaker facts do not count. */
  minimumRawStrength: looseReal(),
})
export type NatalRule = RecordOf<typeof natalRule>

/** A rule file holds a list of rules, or an object with one under "rules". */
export function readRuleFile(json: unknown): readonly NatalRule[] {
  return list(natalRule).parse(isJsonObject(json) ? json.rules : json) ?? []
}

/** What a trigger looks at in a fact. */
type TriggeringFact = Omit<RuleTrigger, 'factType'> & { readonly type: EvidenceFactType }

export function triggerMatchesFact(trigger: RuleTrigger, fact: TriggeringFact): boolean {
  if (trigger.factType !== fact.type || !matches(trigger.aspectType, fact.aspectType)) return false
  const { primaryEntity: first, secondaryEntity: second } = fact
  const inOrder = matches(trigger.primaryEntity, first) && matches(trigger.secondaryEntity, second)
  if (fact.type !== 'aspect')
    return inOrder && matches(trigger.signId, fact.signId) && matches(trigger.houseId, fact.houseId)
  return inOrder || (matches(trigger.primaryEntity, second) && matches(trigger.secondaryEntity, first))
}

const matches = (pattern: string | undefined, value: string | undefined) =>
  pattern === undefined || pattern === '*' || pattern === value
