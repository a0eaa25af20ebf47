import { type AppChartType, CHART_TYPES } from '../../../astro/core/chartTypes'
import { isRelationChartType } from '../../../records/chartWorkspaceState'

const COMMON_TYPES = [
  'synastry',
  'natal',
  'transit',
  'mundane',
  'secondaryProgression',
  'tertiaryProgression',
  'solarArc',
  'solarReturn',
  'lunarReturn',
  'profection',
  'relocation',
] as const satisfies readonly AppChartType[]

/** One entry stands for the three charts of a relationship. */
export function quickKeyOf(type: AppChartType): string {
  return isRelationChartType(type) ? 'relationship' : type
}

function quickEntry(type: AppChartType) {
  const label = type === 'synastry' ? '合盘' : CHART_TYPES[type].shortName
  return { type, key: quickKeyOf(type), label }
}
const COMMON_ENTRIES = COMMON_TYPES.map(quickEntry)

/** The common types; the current one comes first when it is none of them, so that it can always be seen. */
export function quickChartTypes(current: AppChartType): readonly ReturnType<typeof quickEntry>[] {
  const isCommon = COMMON_ENTRIES.some(({ key }) => key === quickKeyOf(current))
  return isCommon ? COMMON_ENTRIES : [quickEntry(current), ...COMMON_ENTRIES]
}
