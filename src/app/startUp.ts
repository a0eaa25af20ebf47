import { loadTheRest } from '../ui/kit/later'
import type { AppServices } from '../ui/kit/services'

const WARM_UP_DELAY = 700

async function readPrivacyConsent({ preferences, privacyConsentGranted }: AppServices): Promise<void> {
  privacyConsentGranted.set((await preferences.get('privacy_consent_v2')) === true)
}

async function loadRecommendationSetting(services: AppServices): Promise<void> {
  const stored = await services.preferences.get('personalized_recommendation_enabled_v1')
  services.personalizedRecommendationEnabled.set(stored !== false)
}

/** What the first screen does not wait for. Each step fails alone, and its default stays. */
export function runStartupSteps(services: AppServices): void {
  for (const step of [readPrivacyConsent, loadRecommendationSetting])
    step(services).catch(services.reportError)
  new PerformanceObserver((paints, observer) => {
    if (paints.getEntriesByName('first-contentful-paint').length === 0) return
    observer.disconnect()
    void loadTheRest()
  }).observe({ type: 'paint', buffered: true })
  requestAnimationFrame(() => {
    setTimeout(() => {
      services.sky().catch((error: unknown) => services.reportError(error, 'zoneError'))
    }, WARM_UP_DELAY)
  })
}
