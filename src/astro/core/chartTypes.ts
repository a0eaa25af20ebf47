import type { ZodiacType } from './calculationModes'
import type { OrbPresetId } from './orbPresets'

interface ChartTypeRow {
  readonly name: string
  readonly shortName: string
  /** Limits of aspects within the chart. */
  readonly orbPreset: OrbPresetId
  /** Limits of aspects to the natal chart, or to a second one. */
  readonly crossOrbPreset: OrbPresetId
  /** The first is the default. */
  readonly zodiacTypes: readonly ZodiacType[]
  /** Cannot be computed at all without one. */
  readonly needsBirthTime: boolean
  readonly released: boolean
}

function chartType(name: string, row: Partial<ChartTypeRow> = {}): ChartTypeRow {
  return {
    name,
    shortName: name,
    orbPreset: 'commercial',
    crossOrbPreset: row.orbPreset ?? 'commercial',
    zodiacTypes: ['tropical', 'sidereal'],
    needsBirthTime: false,
    released: true,
    ...row,
  }
}

const TROPICAL_ONLY = { zodiacTypes: ['tropical'] } as const

/** Every kind of chart, in the order of the menus; files store the keys. */
export const CHART_TYPES = {
  natal: chartType('本命盘', { orbPreset: 'velloranNatal' }),
  classicalAdvanced: chartType('古典进阶盘', { shortName: '古典进阶', ...TROPICAL_ONLY }),
  vedic: chartType('印占星盘', { zodiacTypes: ['sidereal'], needsBirthTime: true }),
  transit: chartType('行运盘', { orbPreset: 'velloranTransit' }),
  mundane: chartType('天象盘', { orbPreset: 'velloranMundane' }),
  secondaryProgression: chartType('次限盘', {
    orbPreset: 'secondaryProgressionCommercial',
    needsBirthTime: true,
  }),
  tertiaryProgression: chartType('三限盘', { orbPreset: 'tertiaryProgressionCommercial' }),
  solarArc: chartType('日弧盘', { orbPreset: 'solarArcCommercial', needsBirthTime: true }),
  solarReturn: chartType('日返盘', {
    orbPreset: 'solarReturnCommercial',
    crossOrbPreset: 'solarReturnComparisonCommercial',
    needsBirthTime: true,
  }),
  lunarReturn: chartType('月返盘', {
    orbPreset: 'lunarReturnCommercial',
    crossOrbPreset: 'lunarReturnComparisonCommercial',
    needsBirthTime: true,
  }),
  profection: chartType('小限盘', { needsBirthTime: true }),
  firdaria: chartType('法达盘', { needsBirthTime: true }),
  duodecimal: chartType('12分盘'),
  thirteenth: chartType('13分盘'),
  relocation: chartType('重置盘', { needsBirthTime: true }),
  draconic: chartType('龙首盘'),
  harmonic: chartType('泛音盘', TROPICAL_ONLY),
  synastry: chartType('比较盘', { orbPreset: 'synastryComparison', ...TROPICAL_ONLY }),
  composite: chartType('组合盘', { orbPreset: 'compositeCommercial', ...TROPICAL_ONLY }),
  davison: chartType('时空盘', { orbPreset: 'davisonCommercial', ...TROPICAL_ONLY }),
}
export type AppChartType = keyof typeof CHART_TYPES
