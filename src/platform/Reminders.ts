import type { MutableObservable } from '../base/observable'

export interface Reminder {
  readonly title: string
  readonly body: string
  /** Comes back when the reminder is tapped. */
  readonly payload: string
}

/** What a device shows outside the application. There is one reminder at a time. */
export interface Reminders {
  readonly areSupported: boolean
  readonly areAllowed: () => boolean
  /** Asks the person, and answers what they say. */
  readonly askPermission: () => Promise<boolean>
  readonly show: (reminder: Reminder) => Promise<void>
  /** Takes back the one that is still shown. */
  readonly close: () => Promise<void>
  /** The payload of one that was tapped: it waits here until somebody has read it. */
  readonly opened: MutableObservable<string | undefined>
}
