import { type ChartPointId, pointName } from '../../astro/core/chartPoints'

/** The name without the kind of node: 北交点 for both. */
export function plainName(id: ChartPointId): string {
  return pointName(id).replace(/（[真平]）/, '')
}

/** The name in tables, where 宿命点 and 东方点 do without 点, as 上升 does everywhere. */
export function tableName(id: ChartPointId): string {
  return id === 'vertex' || id === 'eastPoint' ? plainName(id).replace('点', '') : plainName(id)
}
