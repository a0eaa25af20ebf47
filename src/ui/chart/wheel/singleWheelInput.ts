import type { ChartRenderModel } from '../../../astro/charts/render/renderModel'
import type { ChartPointAspect } from '../../../astro/core/aspects/chartAspect'
import { ANGLE_ORDER, type AngleId, isAngle } from '../../../astro/core/chartPoints'
import { rulerTraditionOf } from '../../../astro/core/signRulers'
import type { WheelInput, WheelPoint } from '../../wheel/wheelInput'

export type DrawnAspect = Pick<ChartPointAspect, 'from' | 'to' | 'type' | 'orb' | 'applying'>

/** The aspects of a render model with their ends as points. */
export function drawnAspects({ primary, aspects }: ChartRenderModel): readonly DrawnAspect[] {
  const points = new Map(primary.map(({ id, longitude }) => [id, { object: id, longitude }]))
  return aspects.flatMap(({ fromId, toId, type, orb, applying }) => {
    const [from, to] = [points.get(fromId), points.get(toId)]
    return from && to ? { from, to, type, orb, applying } : []
  })
}

/** What a wheel shows of a chart, freshly computed or stored. */
export function singleWheelInput(model: ChartRenderModel, aspects: readonly DrawnAspect[]): WheelInput {
  const shown = model.primary.filter(({ visible }) => visible)
  const unsettled = model.metadata.unsettledSigns
  const longitudeOf = (id: AngleId) => model.primary.find((point) => point.id === id)?.longitude
  const angles = Object.fromEntries(ANGLE_ORDER.map((id) => [id, longitudeOf(id)]))
  return {
    kind: 'natal',
    title: `${model.primaryName || '未命名'}的本命盘`,
    tracks: [
      {
        owner: 'natal',
        points: shown.map(({ id, longitude, retrograde }): WheelPoint => ({
          object: id,
          longitude,
          retrograde,
          signs: unsettled[id],
        })),
      },
    ],
    cusps: model.houses.map(({ longitude }) => longitude),
    angles: angles.asc === undefined ? undefined : (angles as Record<AngleId, number>),
    shownAngles: shown.map(({ id }) => id).filter(isAngle),
    aspects,
    traditionMode: rulerTraditionOf(model.settings),
  }
}
