import { type AppChartType, CHART_TYPES } from '../../../astro/core/chartTypes'
import { showToast } from '../../kit/toast'
import { canOpen, type OpenChartType } from '../chartViews'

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

const RELATION_TYPES: readonly AppChartType[] = ['synastry', 'composite', 'davison']

/** One entry stands for the three charts of a relationship. */
export function quickKeyOf(type: AppChartType): string {
  return RELATION_TYPES.includes(type) ? 'relationship' : type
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

/** Hands on a type that can be opened, and says so of one that can't. */
export function choose(type: AppChartType, onChoose: (type: OpenChartType) => void): void {
  if (canOpen(type)) onChoose(type)
  else showToast('当前功能暂时无法使用。')
}
