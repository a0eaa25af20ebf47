import { calculationSettings } from '../src/astro/core/requests/chartRequest'
import { defaultChartSettingsProfile } from '../src/astro/core/settings/chartSettings'
import { startSky } from '../src/astro/core/sky/sky'
import { browserAssets } from '../src/platform/browserAssets'

const settings = calculationSettings(defaultChartSettingsProfile('natal').calculation)

const skyPage = {
  async longitudeIn2000(object: 'moon' | 'psyche'): Promise<number> {
    const { provider } = await startSky(browserAssets)
    return provider.position(object, settings, 2451545).longitude
  },
}

declare global {
  interface Window {
    skyPage: typeof skyPage
  }
}
window.skyPage = skyPage
