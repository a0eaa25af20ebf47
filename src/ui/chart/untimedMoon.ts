import type { NatalChartResult } from '../../astro/charts/natalChartResult'
import type { ChartRenderModel } from '../../astro/charts/renderModel'
import { type AstroObject, PLANETS } from '../../astro/core/astroObjects'
import type { BodyPosition } from '../../astro/core/positions'
import { signOf, ZODIAC_SIGNS, type ZodiacSign } from '../../astro/core/zodiacSigns'

/** The Moon of an unknown hour: it passes twelve degrees in a day, so that at best its sign is known. */
export interface UntimedMoon {
  /** None when it changed on that day. */
  readonly sign?: ZodiacSign
  /** 双鱼, or 双鱼或白羊 */
  readonly text: string
}

/** Nothing for a chart with a birth time. */
export function untimedMoonOf({ moonRange }: Pick<NatalChartResult, 'moonRange'>): UntimedMoon | undefined {
  if (!moonRange) return undefined
  const [from, to] = moonRange.map(signOf) as [ZodiacSign, ZodiacSign]
  if (from === to) return { sign: from, text: ZODIAC_SIGNS[from].name }
  return { text: `${ZODIAC_SIGNS[from].name}或${ZODIAC_SIGNS[to].name}` }
}

/** What the Moon moves in half a day at most, in degrees. */
const HALF_DAY = 7.7

/** The same of a stored chart, which has the Moon at noon alone. */
export function untimedMoonOfModel({ primary, metadata }: ChartRenderModel): UntimedMoon | undefined {
  const moon = primary.find(({ id }) => id === 'moon')
  if (metadata['timeKnown'] !== false || !moon) return undefined
  return untimedMoonOf({ moonRange: [moon.longitude - HALF_DAY, moon.longitude + HALF_DAY] })
}

export function isDegreeKnown({ moonRange }: Pick<NatalChartResult, 'moonRange'>) {
  return ({ object }: { readonly object: AstroObject }): boolean => !(moonRange && object === 'moon')
}

/** The ten planets as far as the chart has them and knows their degrees. */
export function settledPlanets(chart: NatalChartResult): readonly BodyPosition[] {
  return chart.core.snapshot.positions
    .filter(({ object }) => PLANETS.includes(object))
    .filter(isDegreeKnown(chart))
}
