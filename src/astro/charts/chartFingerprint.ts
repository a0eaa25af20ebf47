import { stableInputHash } from '../../base/json'
import { chartInput } from '../core/chartInput'
import { calculationMetadataJson, calculationMetadataOf } from '../core/sky/calculationMetadata'
import type { ChartCore } from '../core/sky/chartCore'
import type { ChartResult } from './chartResult'

/**
 * The identity of a chart in reports: what was asked for, and the moments that this meant. It is the same tomorrow
 * and in every browser, as the chart itself is not: that holds 'now', and last digits that differ between engines.
 */
export function chartFingerprint(kind: string, cores: readonly ChartCore[]): string {
  const metadata = cores.map((core) => calculationMetadataJson(calculationMetadataOf(core)))
  const identity = [
    cores.map((core) => chartInput.write(core.input)),
    metadata.map(({ utcInstant }) => utcInstant),
    metadata[0]?.calculationVersion ?? null,
  ]
  return `${kind}:${stableInputHash(identity).slice(0, 32)}`
}

export function natalChartFingerprint(chart: ChartResult): string {
  return chartFingerprint('natal', [chart.core])
}
