import { loadTheRest } from '../ui/kit/later'
import type { DeviceServices } from '../ui/kit/services'
import { firstPaint } from './firstPaint'

const WARM_UP_DELAY = 700

/** The browser may refuse at first, and agree once the application is in use: it answers at once when it has agreed. */
async function keepFiles({ stores, files }: DeviceServices): Promise<void> {
  const people = await stores.profiles.load()
  if (people.length > 0) await files.persist()
}

async function remindDaily(services: DeviceServices): Promise<void> {
  const openedAt = services.clock()
  await firstPaint
  const { startDailyReminder } = await import('../services/reminder/dailyReminder')
  document.addEventListener('visibilitychange', await startDailyReminder(services, openedAt))
}

/** What the first screen does not wait for. Each step fails alone, and its default stays. */
export function runStartupSteps(services: DeviceServices): void {
  for (const step of [keepFiles, remindDaily]) step(services).catch(services.reportError)
  void services.account.ensureLoaded()
  void firstPaint.then(() => {
    void loadTheRest()
    setTimeout(() => {
      services.sky().catch((error: unknown) => services.reportError(error, 'page'))
    }, WARM_UP_DELAY)
  })
}
