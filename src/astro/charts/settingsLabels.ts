import { AYANAMSAS, NODE_TYPES, ZODIAC_TYPES } from '../core/calculationModes'
import type { ChartCalculationSettings } from '../core/chartInput'
import { HOUSE_SYSTEMS, type HouseSystem } from '../core/houseSystems'

type Settings = Pick<ChartCalculationSettings, 'zodiacType' | 'ayanamsa' | 'nodeType'>

/** Under which settings a chart was computed: rows of a label and a value, with the house system that was used. */
export function settingsLabelRowsOf(
  { zodiacType, ayanamsa, nodeType }: Settings,
  houseSystem: HouseSystem,
): readonly (readonly [string, string])[] {
  return [
    ['黄道系统', ZODIAC_TYPES[zodiacType].name],
    ...(zodiacType === 'sidereal' ? [['岁差系统', AYANAMSAS[ayanamsa].name] as const] : []),
    ['宫位制', HOUSE_SYSTEMS[houseSystem].name],
    ['北交点口径', NODE_TYPES[nodeType].name],
  ]
}
