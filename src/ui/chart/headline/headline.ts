import { ASPECT_TYPES, type AspectType } from '../../../astro/core/aspectTypes'
import { type AstroObject, isAstroObject } from '../../../astro/core/astroObjects'
import { signOf, ZODIAC_SIGNS } from '../../../astro/core/zodiacSigns'
import { plainName } from '../objectNames'
import { ASPECT_PHRASES, OBJECT_PHRASES, PAIR_PHRASES } from './phrases'

interface Placed {
  readonly object: AstroObject
  readonly longitude: number
}

export const SILENT_HEADLINE = '星光沉默，答案仍在缓慢显形'

/** The line above a chart while nothing is selected: the Moon's, or that of the next best point. */
export function natalHeadline(positions: readonly Placed[], ascendant: number | undefined): string {
  const find = (object: AstroObject) => positions.find((position) => position.object === object)
  const moon = find('moon')
  if (moon) return positionHeadline(moon)
  if (ascendant !== undefined) return `上升落${ZODIAC_SIGNS[signOf(ascendant)].name}，你以自己的方式回应世界`
  const leading = find('sun') ?? positions[0]
  return leading ? positionHeadline(leading) : SILENT_HEADLINE
}

export function positionHeadline({ object, longitude }: Placed): string {
  return `${headlineName(object)}落${ZODIAC_SIGNS[signOf(longitude)].name}，${OBJECT_PHRASES[object]}`
}

interface AspectEnd {
  /** An object's key, or an angle's id. */
  readonly id: string
  readonly name: string
}

export interface HeadlineAspect {
  readonly from: AspectEnd
  readonly to: AspectEnd
  readonly type: AspectType
}

export function aspectHeadline({ from, to, type }: HeadlineAspect): string {
  const pair = PAIR_PHRASES.find(
    (row) => row.type === type && row.objects.every((object) => object === from.id || object === to.id),
  )
  return `${endName(from)}${ASPECT_TYPES[type].name}${endName(to)}，${pair?.phrase ?? ASPECT_PHRASES[type]}`
}

const ANGLE_NAMES: Readonly<Record<string, string>> = { desc: '下降', dsc: '下降', des: '下降', ic: '天底' }

function endName({ id, name }: AspectEnd): string {
  return isAstroObject(id) ? headlineName(id) : (ANGLE_NAMES[id] ?? name)
}

function headlineName(object: AstroObject): string {
  return object === 'asc' ? '上升' : plainName(object)
}
