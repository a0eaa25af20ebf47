import { createContext, useContext } from 'react'
import type { Sky } from '../../astro/core/sky/sky'
import type { Stores } from '../../astro/records/stores'
import type { MutableObservable } from '../../base/observable'
import type { Assets } from '../../platform/Assets'
import type { Clock } from '../../platform/Clock'
import type { FileStore } from '../../platform/FileStore'
import type { Preferences } from '../../platform/Preferences'
import type { Secrets } from '../../platform/Secrets'

/** Where an error came from: the page itself, a view or its action, or a promise that nobody awaited. */
export type RuntimeErrorKind = 'zoneError' | 'vistrelError' | 'platformDispatcherError'
export type ReportError = (error: unknown, kind?: RuntimeErrorKind) => void

/** Everything that lives once in the running application. `app/` fills it, tests and the gallery fill their own. */
export interface AppServices {
  readonly files: FileStore
  readonly preferences: Preferences
  readonly secrets: Secrets
  readonly assets: Assets
  readonly clock: Clock
  readonly stores: Stores
  /** The started ephemeris; a start that failed can be tried again. */
  readonly sky: () => Promise<Sky>
  /** Before the person has agreed to the privacy policy there is no log and no request. */
  readonly privacyConsentGranted: MutableObservable<boolean>
  readonly personalizedRecommendationEnabled: MutableObservable<boolean>
  /** For failures that a person has been told about, or need not know: the runtime log keeps the detail. */
  readonly reportError: ReportError
}

const ServicesContext = createContext<AppServices | undefined>(undefined)
export const ServicesProvider = ServicesContext

export function useServices(): AppServices {
  const services = useContext(ServicesContext)
  if (!services) throw new Error('useServices() needs a ServicesProvider above it.')
  return services
}
