import { createContext, useContext } from 'react'
import type { Sky } from '../../astro/core/sky/sky'
import type { MutableObservable } from '../../base/observable'
import type { Assets } from '../../platform/Assets'
import type { Clock } from '../../platform/Clock'
import type { FileStore } from '../../platform/FileStore'
import type { NativeChannels } from '../../platform/NativeChannels'
import type { Preferences } from '../../platform/Preferences'
import type { Reminders } from '../../platform/Reminders'
import type { Secrets } from '../../platform/Secrets'
import type { PersonProfile } from '../../records/personProfile'
import type { Stores } from '../../records/stores'
import type { RunTask } from '../../services/longTasks'
import type { Analytics } from '../../services/phone/analytics'
import type { StoreServices } from '../../services/storeServices'

/** The page itself, a view or its action, or a promise that nobody awaited. */
export type ErrorOrigin = 'page' | 'view' | 'promise'
export type ReportError = (error: unknown, origin?: ErrorOrigin) => void

/** What screens and their logic stand on. `app/` fills it, tests and the gallery fill their own. */
export interface DeviceServices extends StoreServices {
  readonly files: FileStore
  /** Goes on without the device's files, for this visit: for whoever cannot or must not store anything. */
  readonly leaveDevice: () => void
  readonly preferences: Preferences
  readonly secrets: Secrets
  readonly assets: Assets
  readonly reminders: Reminders
  readonly channels: NativeChannels
  /** On phones, once they have begun. */
  readonly analytics: MutableObservable<Analytics | undefined>
  readonly clock: Clock
  readonly stores: Stores
  /** The started ephemeris; a start that failed can be tried again. */
  readonly sky: () => Promise<Sky>
  /** For what would hold up the page: the busy state is shown first. */
  readonly run: RunTask
  /** Before the person has agreed to the privacy policy there is no log and no request. */
  readonly privacyConsentGranted: MutableObservable<boolean>
  readonly personalizedRecommendationEnabled: MutableObservable<boolean>
  /** For failures that a person has been told about, or need not know: the runtime log keeps the detail. */
  readonly reportError: ReportError
}

/** Everything that lives once in the running application. */
export interface AppServices extends DeviceServices {
  /** Makes the first chart of somebody new, once they are saved. */
  readonly preparePerson: (person: PersonProfile) => Promise<void>
  /** Answers whether somebody is signed in, and shows the login page first to whoever is not. */
  readonly signIn: () => Promise<boolean>
}

const ServicesContext = createContext<AppServices | undefined>(undefined)
export const ServicesProvider = ServicesContext

export function useServices(): AppServices {
  const services = useContext(ServicesContext)
  if (!services) throw new Error('useServices() needs a ServicesProvider above it.')
  return services
}
