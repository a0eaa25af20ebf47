import type { ChartInput } from '../../astro/core/chartInput'
import { AppError } from '../../base/AppError'
import type { OpenChartType } from '../chart/chartViews'
import type { DrawnChart } from '../chart/DrawnChart'
import { later } from '../kit/later'
import type { DeviceServices } from '../kit/services'

const calculations = later(() => import('../chart/calculateChart'))

export type Calculate = (chartType: OpenChartType, input: ChartInput) => Required<DrawnChart>

/** Brings the ephemeris and all that computes with it. What it answers makes every chart at once. */
export async function startCalculation({
  sky,
  clock,
}: Pick<DeviceServices, 'sky' | 'clock'>): Promise<Calculate> {
  try {
    const started = await sky()
    const { calculateChart } = await calculations()
    return (chartType, input) => calculateChart(started, chartType, input, clock())
  } catch (cause) {
    throw new AppError('ephemeris-file', String(cause), { cause })
  }
}
