import type { VedicPlanet } from '../../../astro/charts/derived/vedic/grahas'
import { DASHA_LORDS } from '../../../astro/charts/derived/vedic/nakshatras'
import { nakshatraOf, padaOf } from '../../../astro/charts/derived/vedic/nakshatras'
import type { SpecialPoint } from '../../../astro/charts/derived/vedic/specialPoints'
import type { VedicChart } from '../../../astro/charts/derived/vedic/vedic'
import { VEDIC_MODULES } from '../../../astro/charts/derived/vedic/vedicModules'
import { formatDms } from '../../../astro/core/angles'
import { plainName } from '../../../astro/core/chartPoints'
import { degreeInSign, signNameOf } from '../../../astro/core/zodiacSigns'
import type { TextSection } from './section'

const BASICS = [
  'Vedic Sidereal Natal v1 · Lahiri ayanamsa',
  '恒星黄道、整宫制、True Rahu/Ketu、Apparent 行星位置',
  'Jaimini 指示星默认不纳入 Rahu，Vimshottari 年长 365.25 天',
]

const STATUS_NAMES = {
  calculated: '已计算',
  mixed: '部分仅供参考',
  precisionGatePending: '尚未提供',
  ruleCatalogPending: '尚未提供',
} as const

/** A birth as the Indian tradition tells it. */
export function vedicSections(reading: VedicChart): readonly TextSection[] {
  const { planets, dashas, arudhaPadas, specialPoints, aspects } = reading
  return [
    { id: 'basics', label: '口径', title: '计算口径', lines: BASICS },
    { id: 'core', label: '核心', title: '三核心', lines: coreLines(reading) },
    { id: 'planets', label: '行星', title: '行星与宿', lines: planets.map(planetLine) },
    {
      id: 'dashas',
      label: '大运',
      title: 'Vimshottari',
      lines: dashas.map(
        ({ lord, startLocalDate, endLocalDate }) =>
          `${plainName(DASHA_LORDS[lord].planet)}: ${startLocalDate} - ${endLocalDate}`,
      ),
    },
    {
      id: 'specialPoints',
      label: '特殊点',
      title: '映射与特殊点',
      lines: [
        ...arudhaPadas.slice(0, 8).map((pada) => `${specialPointText(pada)} · 第 ${pada.house} 宫`),
        ...specialPoints
          .slice(0, 6)
          .map((point) => `${specialPointText(point)} · ${point.isProvisional ? '仅供参考' : '已计算'}`),
      ],
    },
    {
      id: 'drishtis',
      label: '相映',
      title: '相映',
      lines:
        aspects.length === 0
          ? ['当前没有按首版规则命中的 graha drishti。']
          : aspects
              .slice(0, 18)
              .map(
                ({ from, to, house }) => `${plainName(from)} -> ${plainName(to)} · ${house} 宫相映 · 单向`,
              ),
    },
    {
      id: 'modules',
      label: '数据',
      title: '数据门禁',
      lines: VEDIC_MODULES.map(
        ({ name, status, note }) => `${name}: ${STATUS_NAMES[status]}${note ? ` · ${note}` : ''}`,
      ),
    },
  ]
}

function coreLines({ ascendant, planets, chart }: VedicChart): readonly string[] {
  const { longitude } = ascendant
  const lights = planets.filter(({ object }) => object === 'sun' || object === 'moon')
  return [
    `上升 ${signNameOf(longitude)} ${formatDms(degreeInSign(longitude))}，落 ${nakshatraText(longitude)}，整宫第一宫从 ${signNameOf(chart.core.cusps[0]!.longitude)} 开始。`,
    ...lights.map((light) => {
      const place = `${signNameOf(light.longitude)} ${formatDms(degreeInSign(light.longitude))}`
      const karaka = light.karaka ? `，${light.karaka}` : ''
      return `${plainName(light.object)} ${place}，第 ${light.house} 宫，${nakshatraText(light.longitude)}${karaka}。`
    }),
  ]
}

const nakshatraText = (longitude: number) => `${nakshatraOf(longitude).chineseName} pada ${padaOf(longitude)}`

function planetLine({ object, longitude, house, retrograde, karaka }: VedicPlanet): string {
  const { chineseName, sanskritName } = nakshatraOf(longitude)
  return [
    `${plainName(object)} ${signNameOf(longitude)}${formatDms(degreeInSign(longitude))}`,
    `第 ${house} 宫`,
    `${chineseName}/${sanskritName} pada ${padaOf(longitude)}`,
    ...(retrograde ? ['R'] : []),
    ...(karaka ? [karaka] : []),
  ].join(' · ')
}

const specialPointText = ({ name, longitude }: SpecialPoint) =>
  `${name} ${signNameOf(longitude)} ${formatDms(longitude)}`
