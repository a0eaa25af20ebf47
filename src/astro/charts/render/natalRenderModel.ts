import type { JsonMap } from '../../../base/json'
import { chartInputHash } from '../../core/chartInput'
import type { AppChartType } from '../../core/chartTypes'
import {
  calculationMetadataJson,
  calculationMetadataOf,
  fullCalculationMetadataJson,
} from '../../core/sky/calculationMetadata'
import type { ChartCore } from '../../core/sky/chartCore'
import { lotBasisOf, partOfFortuneOf } from '../../core/sky/derivedPoints'
import type { ChartResult } from '../chartResult'
import { chartPointAspects } from '../pointAspects'
import { unsettledSigns } from '../unsettledSigns'
import { userNotes } from '../userNotes'
import type { ChartRenderModel } from './renderModel'
import { renderAspectsOf, renderPointsOfChart } from './renderPoints'

/** Everything that the screen needs to draw a natal chart, now or after a restart. */
export function buildNatalRenderModel(
  chart: ChartResult,
  chartType: AppChartType = 'natal',
): ChartRenderModel {
  const { input, core, aspectProfile, warnings } = chart
  return {
    kind: 'natal',
    title: input.name || '未命名本命盘',
    primaryName: input.name,
    primary: renderPointsOfChart(core),
    secondary: [],
    houses: core.cusps,
    aspects: renderAspectsOf(chartPointAspects(chart)),
    settings: input.settings,
    metadata: {
      chartType,
      chartInputHash: chartInputHash(input),
      ...chartResultCacheKeys(core),
      providerId: core.snapshot.providerId,
      timeKnown: input.birth.timeKnown,
      aspectProfileId: aspectProfile.id,
      ...natalSpecialPointStamp(core),
      userNotes: userNotes(chart),
      unsettledSigns: unsettledSigns(chart),
    },
    warnings: warnings.map(({ text }) => text),
  }
}

/** Under which rules a chart was computed, whole and in short. */
export function chartResultCacheKeys(core: ChartCore) {
  const metadata = calculationMetadataOf(core)
  return {
    calculationMetadata: fullCalculationMetadataJson(metadata),
    calculationCacheKey: calculationMetadataJson(metadata),
  }
}

/** The points that hang on the minute of birth, and the formula of the Part of Fortune. */
export function natalSpecialPointStamp(core: ChartCore): JsonMap {
  const basis = lotBasisOf(core)
  const fortune = basis && partOfFortuneOf(basis, core.snapshot.inputSummary.time.julianDay)
  const sect = basis ? (basis.isDay ? 'day' : 'night') : 'unknown'
  const formulas = { day: 'ASC + Moon - Sun', night: 'ASC + Sun - Moon', unknown: 'unknown' }
  return {
    natalSpecialPointStandard: 'high-precision-derived-natal-special-points',
    natalSpecialPointVersion: 'v1',
    natalSpecialPointPersistenceStatus: 'freshlyComputedCanonical',
    natalAscendantLongitude: core.angles?.asc ?? null,
    natalMidheavenLongitude: core.angles?.mc ?? null,
    natalPartOfFortuneLongitude: fortune?.longitude ?? null,
    natalDayNightClassification: sect,
    natalFortuneFormula: formulas[sect],
    natalSpecialPointSerializationPrecision: 'double-json',
  }
}
