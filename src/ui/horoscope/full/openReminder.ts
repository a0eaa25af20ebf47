import { personWithId } from '../../../records/people'
import { readReminderPayload } from '../../../services/reminder/reminderPayload'
import type { DeviceServices } from '../../kit/services'
import { openViews } from '../../kit/views/openViews'
import { showToast } from '../../kit/views/toast'
import { readToday } from '../readToday'
import { FULL_READING, showFullReading } from './FullReading'

/** What somebody's day says, today, also when they were reminded earlier. */
export async function openReminder(services: DeviceServices, payload: string): Promise<void> {
  try {
    const profileId = readReminderPayload(payload)?.profileId
    const person = profileId && personWithId(await services.stores.profiles.load(), profileId)
    if (!person) return
    const report = await readToday(services, person)
    // Whoever leaves it open would find one more below it every morning.
    for (const view of openViews.get()) if (view.name === FULL_READING) view.dismiss()
    await showFullReading(report, person)
  } catch (error) {
    services.reportError(error)
    showToast('今日运势暂时无法打开，请稍后重试。')
  }
}
