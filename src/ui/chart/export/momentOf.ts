import type { ForEachReading, Readings } from '../../../astro/charts/calculations'
import type { ChartReading } from '../../../astro/charts/chartReading'
import type { InputSummary } from '../../../astro/core/requests/inputSummary'

const own = ({ chart }: ChartReading) => chart.core.snapshot.inputSummary
const asked = ({ target }: { readonly target: InputSummary }) => target

/** When and where a chart was asked for that is not simply that of a birth. */
const MOMENTS: Partial<ForEachReading<InputSummary>> = {
  transit: own,
  mundane: own,
  solarReturn: own,
  lunarReturn: own,
  secondaryProgression: asked,
  tertiaryProgression: asked,
  solarArc: asked,
}

export function momentOf<T extends keyof Readings>(type: T, reading: Readings[T]): InputSummary | undefined {
  return MOMENTS[type]?.(reading)
}
