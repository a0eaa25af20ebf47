import type { ChartResult } from '../../../astro/charts/chartResult'
import { chartPointAspects } from '../../../astro/charts/pointAspects'
import { possibleSignsText, unsettledSigns } from '../../../astro/charts/unsettledSigns'
import { formatDms } from '../../../astro/core/angles'
import { phaseLabel } from '../../../astro/core/aspects/chartAspect'
import { orbLimitsText } from '../../../astro/core/aspects/orbProfiles'
import { ASPECT_TYPES } from '../../../astro/core/aspectTypes'
import { ASTRO_OBJECTS } from '../../../astro/core/astroObjects'
import { NODE_TYPES, ZODIAC_TYPES } from '../../../astro/core/calculationModes'
import type { ChartInput } from '../../../astro/core/chartInput'
import { pointName } from '../../../astro/core/chartPoints'
import { formatDegreesMinutes, formatZodiacPosition } from '../../../astro/core/degreeTexts'
import { HOUSE_SYSTEMS } from '../../../astro/core/houseSystems'
import { placeText } from '../../../astro/core/places/places'
import { type ChartCore, findHouse } from '../../../astro/core/sky/chartCore'
import { birthTimeText } from '../../../astro/core/time/birthTimeText'
import { formatUtcOffset } from '../../../astro/core/time/utcOffset'
import { degreeInSign, signOf, ZODIAC_SIGNS } from '../../../astro/core/zodiacSigns'
import { type ClockReading, formatClockTime, formatIsoDate, twoDigits } from '../../../base/dates'

interface ChartTextExport {
  /** 本命盘 */
  readonly kind: string
  readonly name: string
  readonly text: string
}

/** A chart as a document to keep or to share. */
export function natalChartText(chart: ChartResult, kind: string, exportedAt: ClockReading): ChartTextExport {
  const { input, core } = chart
  const sections = [
    [`澄曜 · ${kind}资料`, `生成时间：${formatIsoDate(exportedAt)} ${formatClockTime(exportedAt)}`],
    ['【当事人】', ...personLines(core)],
    ['【排盘设置】', ...settingsLines(chart)],
    ['【四轴与宫位】', ...houseLines(core)],
    ['【行星落点】', ...placementLines(chart)],
    ['【主要相位】', ...aspectLines(chart)],
  ]
  const text = `${sections.map((lines) => lines.join('\n')).join('\n\n')}\n`
  return { kind, name: nameOf(input), text }
}

function nameOf({ name }: ChartInput): string {
  return name.trim() || '未命名'
}

function personLines({ input, snapshot }: ChartCore): string[] {
  const { birth, location } = input
  return [
    `姓名：${nameOf(input)}`,
    `出生：${birth.date} ${birth.timeKnown ? '' : '· '}${birthTimeText(birth)}`,
    `地点：${placeText(location.name)}`,
    // As clocks showed it on that day: the offset of the request knows no summer time.
    `时区：${birth.timezone}（${formatUtcOffset(snapshot.inputSummary.time.resolvedUtcOffset)}）`,
    `出生时间状态：${birth.timeKnown ? '已知' : '未知'}`,
  ]
}

function settingsLines({
  input: { settings },
  core,
  aspectProfile,
  enabledAspectTypes,
}: ChartResult): string[] {
  const types = enabledAspectTypes.map((type) => ASPECT_TYPES[type]).toSorted((a, b) => a.angle - b.angle)
  return [
    `黄道体系：${ZODIAC_TYPES[settings.zodiacType].name}`,
    `宫制：${HOUSE_SYSTEMS[core.effectiveHouseSystem].name}`,
    `交点：${NODE_TYPES[settings.nodeType].name}`,
    `相位容许度：${orbLimitsText(aspectProfile)}`,
    `相位类型：${types.map(({ name }) => name).join('、')}`,
  ]
}

const AXES = [
  ['上升', 'asc'],
  ['天顶', 'mc'],
  ['下降', 'dsc'],
  ['天底', 'ic'],
] as const

function houseLines({ angles, cusps }: ChartCore): string[] {
  return [
    ...(angles ? AXES.map(([name, id]) => `${name}：${formatZodiacPosition(angles[id])}`) : []),
    ...(cusps.length === 0
      ? ['宫位：出生时间未知或当前设置不计算宫位']
      : cusps.map(({ house, longitude }) => `第${house}宫：${formatZodiacPosition(longitude)}`)),
  ]
}

function placementLines(chart: ChartResult): string[] {
  const { core } = chart
  const unsettled = unsettledSigns(chart)
  return core.snapshot.positions.map(({ object, longitude, retrograde }) => {
    const { name, planetary } = ASTRO_OBJECTS[object]
    const signs = unsettled[object]
    if (signs) return `${name} ${possibleSignsText(signs)}`
    const house = findHouse(core, object)
    return (
      `${name} ${ZODIAC_SIGNS[signOf(longitude)].name}${formatDms(degreeInSign(longitude))}` +
      (planetary && retrograde ? ' R' : '') +
      (house ? ` · 第${house}宫` : '')
    )
  })
}

function aspectLines(chart: ChartResult): string[] {
  const aspects = chartPointAspects(chart)
  if (aspects.length === 0) return ['当前设置下无主要相位。']
  return aspects.map(({ from, to, type, orb, applying }) => {
    const phase = applying === undefined ? '' : ` · ${phaseLabel(applying)}`
    return `${pointName(from.object)} ${ASPECT_TYPES[type].name} ${pointName(to.object)} · 容许度 ${formatDegreesMinutes(orb)}${phase}`
  })
}

/** The characters that file systems refuse. */
const REFUSED = /[\\/:*?"<>|]/g

/** Up to 40 characters of at most four bytes: file systems take names of 255 bytes. */
const START = /^.{0,40}/su

function sanitizeExportFileName(name: string): string {
  const [start] = START.exec(name.replaceAll(REFUSED, '_').trim())!
  return start || '未命名'
}

/** 澄曜_小满_本命盘_20261225_0853.txt */
export function chartTextFileName({ name, kind }: ChartTextExport, exportedAt: ClockReading): string {
  const day = formatIsoDate(exportedAt).replaceAll('-', '')
  const time = twoDigits(exportedAt.hour) + twoDigits(exportedAt.minute)
  return `澄曜_${sanitizeExportFileName(name)}_${kind}_${day}_${time}.txt`
}
