import type { ComputedChart } from '../../astro/charts/computeChart'
import type { ChartRequest } from '../../astro/core/requests/chartRequest'
import { AppError } from '../../base/AppError'
import { later } from '../kit/later'
import type { DeviceServices } from '../kit/services'

const calculations = later(() => import('../../astro/charts/computeChart'))

export type Calculate = (request: ChartRequest) => ComputedChart

/** Brings the ephemeris and all that computes with it. What it answers makes every chart at once. */
export async function startCalculation(services: Pick<DeviceServices, 'sky'>): Promise<Calculate> {
  try {
    const sky = await services.sky()
    const { computeChart } = await calculations()
    return (request) => computeChart(sky, request)
  } catch (cause) {
    throw new AppError('ephemeris-file', String(cause), { cause })
  }
}
