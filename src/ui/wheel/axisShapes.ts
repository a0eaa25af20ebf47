import type { WheelAngleLabel } from './angleLabels'
import { circle } from './glyphs/circle'
import type { Shape } from './shapes'
import type { ResolvedSkin } from './skins/resolveSkin'

/** An axis of the chart; the ascendant and the midheaven with a dot and a name. */
export function axisShapes(
  { id, inner, outer, name }: WheelAngleLabel,
  skin: ResolvedSkin,
): readonly Shape[] {
  const line = { path: `M${inner.x} ${inner.y}L${outer.x} ${outer.y}`, stroke: skin.ink, strokeWidth: 1.5 }
  if (!name) return [line]
  const fill = id === 'asc' ? skin.asc : skin.mc
  const { text, x, y } = name
  return [
    line,
    { path: circle(outer.x, outer.y, 2.7), fill },
    { text, x, y, size: 11, weight: 700, fill, halo: skin.disc },
  ]
}
