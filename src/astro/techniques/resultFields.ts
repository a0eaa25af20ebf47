import { type ClockReading, formatClockTime, formatIsoDate } from '../../base/dates'
import { list, member, text, written } from '../../base/record'
import { TIME_ACCURACIES } from '../core/calculationModes'

/** 2024-02-29T10:00:00.000 */
export const clockReading = written<ClockReading>(
  { year: 1970, month: 1, day: 1, hour: 0, minute: 0, second: 0 },
  (value) => `${formatIsoDate(value)}T${formatClockTime(value)}.000`,
)

/** How far a result can be trusted. */
export const confidenceFields = {
  timeAccuracy: member(TIME_ACCURACIES, 'unknown'),
  resultConfidence: text('none'),
  warningCodes: list(text()),
}
