import { record, type RecordOf, required } from '../../base/record'
import { given } from '../../records/looseFields'

const fields = record({ profileId: required(given()), dateKey: required(given()) })

/** Whom a reminder is for, and the day it was made for. */
export type ReminderPayload = RecordOf<typeof fields>

export const writeReminderPayload = (payload: ReminderPayload): string => JSON.stringify(payload)

/** `undefined` for anything else: it comes with an address that anybody may have made. */
export function readReminderPayload(text: string): ReminderPayload | undefined {
  try {
    return fields.parse(JSON.parse(text))
  } catch {
    return undefined
  }
}
