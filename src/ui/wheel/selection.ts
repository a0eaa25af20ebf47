import type { WheelAspect, WheelSelection } from './wheelInput'

export function isSameSelection(one: WheelSelection, other?: WheelSelection): boolean {
  if (!other) return false
  if ('aspect' in one) return 'aspect' in other && isSameAspect(one.aspect, other.aspect)
  return 'owner' in other && one.owner === other.owner && one.object === other.object
}

type ChartWheelAspectState = 'selected' | 'related' | 'dimmed' | 'normal'

/** How a line of a double wheel looks while something is selected. */
export function aspectHighlightState(aspect: WheelAspect, selection?: WheelSelection): ChartWheelAspectState {
  if (!selection) return 'normal'
  if ('aspect' in selection) return isSameAspect(aspect, selection.aspect) ? 'selected' : 'normal'
  const side = selection.owner === 'secondary' ? aspect.from : aspect.to
  return side.object === selection.object ? 'related' : 'dimmed'
}

function isSameAspect(one: WheelAspect, other: WheelAspect): boolean {
  return one.type === other.type && one.from.object === other.from.object && one.to.object === other.to.object
}
