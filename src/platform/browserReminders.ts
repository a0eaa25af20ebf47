import { observable } from '../base/observable'
import type { Reminders } from './Reminders'

const TAG = '240802'
/** Where the worker puts the payload when it opens the application. */
const PARAMETER = 'reminder'

/** Takes it out of the address, so that a reload does not open it again. */
function payloadInAddress(): string | undefined {
  const address = new URL(location.href)
  const payload = address.searchParams.get(PARAMETER)
  if (payload === null) return undefined
  address.searchParams.delete(PARAMETER)
  history.replaceState(history.state, '', address)
  return payload
}

/** Notifications of a service worker: phones allow no others, and only it hears the tap. */
export function browserReminders(): Reminders {
  const opened = observable(payloadInAddress())
  // Both are missing on pages that came over plain http.
  const areSupported = 'Notification' in window && 'serviceWorker' in navigator
  if (areSupported)
    navigator.serviceWorker.addEventListener('message', ({ data }: MessageEvent<string>) => opened.set(data))

  return {
    opened,
    areSupported,
    areAllowed: () => areSupported && Notification.permission === 'granted',
    askPermission: async () => (await Notification.requestPermission()) === 'granted',
    async show({ title, body, payload }) {
      await navigator.serviceWorker.register('reminderWorker.js')
      const worker = await navigator.serviceWorker.ready
      await worker.showNotification(title, { body, tag: TAG, data: payload })
    },
    async close() {
      const worker = await navigator.serviceWorker.getRegistration()
      for (const shown of (await worker?.getNotifications({ tag: TAG })) ?? []) shown.close()
    },
  }
}
