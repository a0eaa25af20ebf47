import { formatDateTime } from '../../../base/dates'
import type { JsonMap } from '../../../base/json'
import type { ForEachReading } from '../calculations'
import type { ChartReading, Comparison } from '../chartReading'
import { harmonicFacts } from '../json/mappedJson'
import { natalSpecialPointStamp } from '../json/natalSpecialPoints'
import { lunarReturnFacts, solarReturnFacts } from '../json/returnJson'
import { transitFacts } from '../json/transitJson'
import type { ChartRenderKind } from './renderModel'

interface Drawing {
  readonly kind: ChartRenderKind
  readonly title: string
  /** What other programs read of this kind of chart, besides what all of them have. */
  readonly facts: JsonMap
}

const nameOf = ({ chart }: ChartReading) => chart.input.name
const birthNameOf = ({ against }: Comparison) => against.input.name

const birth = (reading: ChartReading): Drawing => ({
  kind: 'natal',
  title: nameOf(reading) || '未命名本命盘',
  facts: {
    timeKnown: reading.chart.input.birth.timeKnown,
    ...natalSpecialPointStamp(reading.chart.core),
  },
})

/** How each type is titled and described where it is drawn. */
export const DRAWINGS: ForEachReading<Drawing> = {
  natal: birth,
  classicalAdvanced: birth,
  transit: (reading) => ({
    kind: 'transit',
    title: `${birthNameOf(reading)} · 行运盘`,
    facts: transitFacts(reading),
  }),
  solarReturn: (reading) => ({
    kind: 'solarReturn',
    title: nameOf(reading),
    facts: solarReturnFacts(reading),
  }),
  lunarReturn: (reading) => ({
    kind: 'lunarReturn',
    title: `${birthNameOf(reading)} · 最近一次月返 ${formatDateTime(reading.moment.reading)}`,
    facts: lunarReturnFacts(reading),
  }),
  harmonic: (reading) => ({ kind: 'harmonic', title: nameOf(reading), facts: harmonicFacts() }),
}
