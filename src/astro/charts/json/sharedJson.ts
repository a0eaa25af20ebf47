import type { Json, JsonMap } from '../../../base/json'
import { mapValues } from '../../../base/tables'
import { chartAspect, type ChartPointAspect, chartPointAspect } from '../../core/aspects/chartAspect'
import { type ChartPoint, isAngle } from '../../core/chartPoints'
import { calculationMetadataOf, fullCalculationMetadataJson } from '../../core/sky/calculationMetadata'
import { type HousePlacement, housePlacement } from '../../core/sky/chartCore'
import { type ChartReading, warningsOf } from '../chartReading'
import type { ChartResult } from '../chartResult'

// What the files of many kinds of chart have in common. Whole charts are written by `writeChartResultJson`.

export const metadataJson = ({ core }: Pick<ChartResult, 'core'>): JsonMap =>
  fullCalculationMetadataJson(calculationMetadataOf(core))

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
