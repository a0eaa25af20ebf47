import type { NatalChartResult } from '../../../astro/charts/natalChartResult'
import { angularSeparation } from '../../../astro/core/aspects'
import { formatDegreesMinutes } from '../../../astro/core/degreeTexts'
import type { BodyPosition } from '../../../astro/core/positions'
import { column, pointCell, type Row, type Section } from './section'
import { settledPlanets } from './settledPlanets'

const MAX_ORB = 2

/** Planets that mirror each other across the solstices (antiscia) or the equinoxes (contra-antiscia). */
export function antisciaSection(chart: NatalChartResult): Section {
  const planets = settledPlanets(chart)
  return {
    id: 'antiscia',
    label: '映点',
    title: '映点与反映点',
    columns: [column('星体'), column('关系', 1.3), column('星体'), column('容许度')],
    rows: planets.flatMap((first, i) => planets.slice(i + 1).flatMap((second) => mirrorRows(first, second))),
    empty: '当前主要星体间没有 2° 内的映点或反映点',
  }
}

function mirrorRows(first: BodyPosition, second: BodyPosition): Row[] {
  const antiscion = 180 - first.longitude
  return [
    { name: '成映点', orb: angularSeparation(antiscion, second.longitude) },
    { name: '成反映点', orb: angularSeparation(antiscion + 180, second.longitude) },
  ]
    .filter(({ orb }) => orb <= MAX_ORB)
    .map(({ name, orb }) => ({
      cells: [pointCell(first.object), name, pointCell(second.object), formatDegreesMinutes(orb)],
    }))
}
