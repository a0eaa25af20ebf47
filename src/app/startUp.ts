import { loadTheRest } from '../ui/kit/later'
import type { DeviceServices } from '../ui/kit/services'
import { firstPaint } from './firstPaint'

const WARM_UP_DELAY = 700

async function readPrivacyConsent({ preferences, privacyConsentGranted }: DeviceServices): Promise<void> {
  privacyConsentGranted.set((await preferences.get('privacy_consent_v2')) === true)
}

async function loadRecommendationSetting(services: DeviceServices): Promise<void> {
  const stored = await services.preferences.get('personalized_recommendation_enabled_v1')
  services.personalizedRecommendationEnabled.set(stored !== false)
}

/** What the first screen does not wait for. Each step fails alone, and its default stays. */
export function runStartupSteps(services: DeviceServices): void {
  for (const step of [readPrivacyConsent, loadRecommendationSetting])
    step(services).catch(services.reportError)
  void firstPaint.then(() => {
    void loadTheRest()
    setTimeout(() => {
      services.sky().catch((error: unknown) => services.reportError(error, 'page'))
    }, WARM_UP_DELAY)
  })
}
