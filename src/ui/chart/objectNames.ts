import { ASTRO_OBJECTS, type AstroObject } from '../../astro/core/astroObjects'

/** The name without the kind of node: 北交点 for both. */
export function plainName(object: AstroObject): string {
  return ASTRO_OBJECTS[object].name.replace(/（[真平]）/, '')
}

const CALLED_WITHOUT_POINT: readonly AstroObject[] = ['asc', 'mc', 'vertex', 'eastPoint']

/** The name in tables, where 上升 and its like do without 点. */
export function tableName(object: AstroObject): string {
  const name = plainName(object)
  return CALLED_WITHOUT_POINT.includes(object) ? name.replace('点', '') : name
}
