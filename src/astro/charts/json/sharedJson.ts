import type { Json, JsonMap } from '../../../base/json'
import { mapValues } from '../../../base/tables'
import { chartAspect, type ChartPointAspect, chartPointAspect } from '../../core/aspects/chartAspect'
import { type ChartPoint, isAngle } from '../../core/chartPoints'
import {
  calculationMetadataJson,
  calculationMetadataOf,
  fullCalculationMetadataJson,
} from '../../core/sky/calculationMetadata'
import { type HousePlacement, housePlacement } from '../../core/sky/chartCore'
import { type ChartReading, warningsOf } from '../chartReading'
import type { ChartResult } from '../chartResult'

// What the files of many kinds of chart have in common. Whole charts are written by `writeChartResultJson`.

export const metadataJson = ({ core }: Pick<ChartResult, 'core'>): JsonMap =>
  fullCalculationMetadataJson(calculationMetadataOf(core))

/** Under which rules a drawn chart was computed, in full and as a key. */
export function calculationKeys({ core }: Pick<ChartResult, 'core'>) {
  const metadata = calculationMetadataOf(core)
  return {
    calculationMetadata: fullCalculationMetadataJson(metadata),
    calculationCacheKey: calculationMetadataJson(metadata),
  }
}

/** Which aspects were sought, and how wide. */
export function limitsJson({
  aspectProfile: { id, label },
  enabledAspectTypes,
}: Pick<ChartResult, 'aspectProfile' | 'enabledAspectTypes'>) {
  return { profile: { id, name: label }, enabledAspectTypes, aspectOverrideOrb: null }
}

export const pointAspectsJson = (aspects: readonly ChartPointAspect[]): readonly Json[] =>
  aspects.map(chartPointAspect.write)

/** Those between bodies alone, without angles and lots. */
export const bodyAspectsJson = (aspects: readonly ChartPointAspect[]): readonly Json[] =>
  aspects.filter(({ from, to }) => isBody(from) && isBody(to)).map(chartAspect.write)

const isBody = ({ object }: ChartPoint) => !isAngle(object) && object !== 'partOfFortune'

export const placementsJson = (placements: readonly HousePlacement[]): readonly Json[] =>
  placements.map(housePlacement.write)

export const warningsJson = (reading: ChartReading): readonly string[] =>
  warningsOf(reading).map(({ text }) => text)

/** How long the lists of a file are. */
export function countsJson(lists: Readonly<Record<string, readonly unknown[]>>) {
  return mapValues(lists, (list) => list.length)
}
