import { profileLocalDateTime } from '../../../astro/core/time/localMoment'
import { loadZones } from '../../../astro/core/time/zones'
import { dateOf } from '../../../base/dates'
import { chartSettingsOf } from '../../../records/chartSettingsFile'
import { personWithId } from '../../../records/people'
import { horoscopeRequest } from '../../../reports/horoscope/request'
import { readReminderPayload } from '../../../services/reminder/reminderPayload'
import type { DeviceServices } from '../../kit/services'
import { showToast } from '../../kit/views/toast'
import { readHoroscope } from '../readHoroscope'
import { showFullReading } from './FullReading'

/** What somebody's day says, today, also when they were reminded earlier. */
export async function openReminder(services: DeviceServices, payload: string): Promise<void> {
  const { stores, assets, clock, reportError } = services
  try {
    const profileId = readReminderPayload(payload)?.profileId
    const person = profileId && personWithId(await stores.profiles.load(), profileId)
    if (!person) return
    const { calculation } = chartSettingsOf(await stores.settings.load(), 'natal')
    const date = dateOf(profileLocalDateTime(await loadZones(assets), person, clock()))
    const report = await readHoroscope(
      services,
      horoscopeRequest(person, calculation, { period: 'day', date }),
    )
    await showFullReading(report, person)
  } catch (error) {
    reportError(error)
    showToast('今日运势暂时无法打开，请稍后重试。')
  }
}
