import { workerTasks } from '../src/app/workerTasks'
import { observable } from '../src/base/observable'
import { browserAssets } from '../src/platform/browserAssets'
import { memoryFiles } from '../src/platform/memoryFiles'
import { createStores } from '../src/records/stores'
import type { AppServices } from '../src/ui/kit/services'
import { showToast } from '../src/ui/kit/views/toast'

const files = memoryFiles()
const clock = () => Date.UTC(2026, 4, 20, 4)
const texts = new Map<string, string>()
const values = new Map<string, boolean | string>()

/** Nothing is kept, and the clock stands still, so that an entry looks the same every time. */
export const galleryServices: AppServices = {
  files,
  leaveDevice() {},
  preferences: {
    get: async (key) => values.get(key),
    set: async (key, value) => void values.set(key, value),
    remove: async (key) => void values.delete(key),
  },
  secrets: {
    get: async (key) => texts.get(key),
    set: async (key, secret) => void texts.set(key, secret),
    remove: async (key) => void texts.delete(key),
  },
  assets: browserAssets,
  clock,
  stores: createStores({ files, clock, announce: showToast }),
  sky: async () => (await import('../src/astro/core/sky/sky')).startSky(browserAssets),
  run: workerTasks(),
  privacyConsentGranted: observable(true),
  personalizedRecommendationEnabled: observable(true),
  reportError: (error) => console.error(error),
  preparePerson: async () => {},
}
