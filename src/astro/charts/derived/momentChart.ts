import { MOMENT_ACCURACIES, type MomentAccuracy } from '../../core/calculationModes'
import type { BirthData, ChartInput } from '../../core/chartInput'
import { birthPlaceOf, type ChartPlace } from '../../core/chartTarget'
import { buildInputSummaryAt } from '../../core/requests/inputSummary'
import type { ChartCore } from '../../core/sky/chartCore'
import { computeChartCore, type CoreOptions } from '../../core/sky/computeChartCore'
import type { Sky } from '../../core/sky/sky'
import { returnLocationMoment } from '../../core/time/localMoment'

interface MomentOptions extends CoreOptions {
  /** By default the place of the request. */
  readonly place?: ChartPlace
  /** By default a moment made from a birth is known as well as that. */
  readonly accuracy?: MomentAccuracy
  /** How the chart is called, where its name tells its moment. */
  readonly identity?: (moment: BirthData) => Pick<ChartInput, 'personId' | 'name'>
}

/** The core of a chart of another moment than the birth of a request, or of another place, under its settings. */
export function chartAt(
  sky: Sky,
  input: ChartInput,
  instant: number,
  {
    place = birthPlaceOf(input),
    accuracy = input.birth.timeAccuracy,
    identity = () => input,
    ...options
  }: MomentOptions = {},
): ChartCore {
  const { timezone, utcOffset, ...location } = place
  const { timeKnown } = MOMENT_ACCURACIES[accuracy]
  const birth = { ...input.birth, timeKnown, timeAccuracy: accuracy }
  const moment = returnLocationMoment(sky.zones, instant, utcOffset, timezone)
  const summary = buildInputSummaryAt({ ...input, birth, location }, moment, instant)
  const { personId, name } = identity(summary.input.birth)
  return computeChartCore(sky, { ...summary, input: { ...summary.input, personId, name } }, options)
}
