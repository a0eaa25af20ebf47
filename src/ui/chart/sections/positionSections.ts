import type { NatalChartResult } from '../../../astro/charts/natalChartResult'
import { ASTRO_OBJECTS } from '../../../astro/core/astroObjects'
import { type ChartCore, findBodyHouse } from '../../../astro/core/chartCore'
import { formatZodiacPosition } from '../../../astro/core/degreeTexts'
import type { BodyPosition } from '../../../astro/core/positions'
import { tableName } from '../objectNames'
import { cuspMarkOf } from './cuspMarks'
import { column, houseText, NOTHING, placeCell, type Row, type Section } from './section'

const COLUMNS = [
  column('星体', 1.25),
  column('星座度数', 1.55),
  column('宫位', 0.85),
  column('逆行', 0.7),
  column('操作', 0.75),
]

export function planetSection({ core }: NatalChartResult): Section {
  return {
    id: 'planets',
    label: '行星',
    title: '十大行星',
    columns: COLUMNS,
    rows: positionRows(core, (position) => ASTRO_OBJECTS[position.object].category === 'major'),
    empty: '暂无可靠数据',
  }
}

export function pointSection({ core }: NatalChartResult): Section {
  return {
    id: 'points',
    label: '虚点',
    title: '小行星 虚点',
    columns: COLUMNS,
    rows: [
      ...angleRows(core),
      ...positionRows(core, ({ object }) => !['major', 'hamburg'].includes(ASTRO_OBJECTS[object].category)),
    ],
    empty: '暂无可靠数据',
  }
}

export function hamburgSection({ core }: NatalChartResult): Section {
  return {
    id: 'hamburg',
    label: '汉堡',
    title: '汉堡学派虚星',
    columns: COLUMNS,
    rows: positionRows(core, ({ object }) => ASTRO_OBJECTS[object].category === 'hamburg'),
    empty: '当前没有可展示的汉堡学派虚星数据',
  }
}

function positionRows(core: ChartCore, belongs: (position: BodyPosition) => boolean): Row[] {
  const markOf = cuspMarkOf(core.cusps)
  return core.snapshot.positions.filter(belongs).map((position) => {
    const { object, longitude } = position
    const house = houseText(findBodyHouse(core.placements, object)?.house)
    return {
      cells: [
        { body: object, name: tableName(object) },
        placeCell(longitude, markOf),
        house,
        ASTRO_OBJECTS[object].planetary && position.retrograde ? '逆行' : '',
        '详情',
      ],
      details: {
        title: ASTRO_OBJECTS[object].name,
        lines: [
          ['黄经', formatZodiacPosition(longitude)],
          ['宫位', house],
          ['速度', speedText(position)],
          ['状态', motionText(position)],
          ['数据源', sourceText(position.source)],
        ],
      },
    }
  })
}

const ANGLES = [
  { id: 'asc', name: '上升', house: 1 },
  { id: 'ic', name: '天底', house: 4 },
  { id: 'dsc', name: '下降', house: 7 },
  { id: 'mc', name: '中天', house: 10 },
] as const

function angleRows({ angles }: ChartCore): Row[] {
  if (!angles) return []
  return ANGLES.map(({ id, name, house }) => ({
    cells: [name, placeCell(angles[id]), houseText(house), '', '详情'],
    details: {
      title: name,
      lines: [
        ['位置', formatZodiacPosition(angles[id])],
        ['宫位', houseText(house)],
      ],
    },
  }))
}

/** +1.019433°/日 */
export function speedText({ object, speedLongitude }: BodyPosition): string {
  if (!ASTRO_OBJECTS[object].planetary) return NOTHING
  return `${speedLongitude > 0 ? '+' : ''}${speedLongitude.toFixed(6)}°/日`
}

function motionText({ object, retrograde }: BodyPosition): string {
  if (!ASTRO_OBJECTS[object].planetary) return NOTHING
  return retrograde ? '逆行' : '顺行'
}

function sourceText(source: string): string {
  return source.startsWith('high_precision_ephemeris') ? '高精度星历' : '由其他点位推算'
}
