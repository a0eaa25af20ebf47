import { workerTasks } from '../src/app/workerTasks'
import { birthPlaceOf } from '../src/astro/core/chartTarget'
import { calculationSettings, type ChartRequest } from '../src/astro/core/requests/chartRequest'
import { sampleRequest } from '../src/astro/core/requests/sampleRequests'
import { defaultChartSettingsProfile } from '../src/astro/core/settings/chartSettings'
import { startSky } from '../src/astro/core/sky/sky'
import { browserAssets } from '../src/platform/browserAssets'
import { runInPlace } from '../src/services/longTasks'

const settings = calculationSettings(defaultChartSettingsProfile('natal').calculation)

const skyPage = {
  async longitudeIn2000(object: 'moon' | 'psyche'): Promise<number> {
    const { provider } = await startSky(browserAssets)
    return provider.position(object, settings, 2451545).longitude
  },

  /** One chart from the worker and from the page. */
  async chartsOfBoth(): Promise<readonly string[]> {
    const person = sampleRequest()
    const request = {
      chartType: 'natal',
      person,
      target: { instant: 0, place: birthPlaceOf(person) },
    } as const
    const answer = await workerTasks()('chartJson', request)
    return [answer, await runInPlace(() => startSky(browserAssets))('chartJson', request)]
  },

  /** How a failure of a task arrives. */
  failureOfTask: () =>
    workerTasks()('chartJson', { chartType: 'natal' } as ChartRequest).catch((error: unknown) =>
      String(error),
    ),
}

declare global {
  interface Window {
    skyPage: typeof skyPage
  }
}
window.skyPage = skyPage
