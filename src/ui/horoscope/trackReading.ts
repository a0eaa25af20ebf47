import { HOME_READING_VERSION } from '../../records/homeReadings'
import type { Area } from '../../records/homeReport'
import type { DeviceServices } from '../kit/services'

type ReadingAction = 'exposure' | 'expand' | 'collapse' | 'detail' | 'category' | 'explore'

/** For the usage statistics of phones: what is done with readings, never what they say. */
export function trackReading(
  { analytics }: Pick<DeviceServices, 'analytics'>,
  action: ReadingAction,
  domain: Area | 'card' | 'today',
): void {
  analytics.get()?.event(`home_reading_${action}`, { version: HOME_READING_VERSION, domain })
}
