import type { FileStore } from '../platform/FileStore'
import type { ErrorOrigin } from '../ui/kit/services'

const PATH = 'support/runtime_monitor.jsonl'
const KEPT_LINES = 500

/** What the log calls errors, by where they come from. */
export const ERROR_KINDS = {
  page: 'zoneError',
  view: 'vistrelError',
  promise: 'platformDispatcherError',
} as const satisfies Record<ErrorOrigin, string>

interface RuntimeLogRecord {
  readonly kind: (typeof ERROR_KINDS)[ErrorOrigin]
  readonly timestamp: number
  readonly message: string
  readonly stack?: string
}

function lineOf({ kind, timestamp, message, stack }: RuntimeLogRecord): string {
  return JSON.stringify({ kind, timestamp: new Date(timestamp).toISOString(), message, stack })
}

/** Never fails: an error of the log itself must not come back as a new error to log. */
export async function appendRuntimeLog(files: FileStore, record: RuntimeLogRecord): Promise<void> {
  try {
    await files.update(PATH, (text = '') => {
      const lines = text.split('\n').slice(0, -1)
      return [...lines, lineOf(record)]
        .slice(-KEPT_LINES)
        .map((line) => `${line}\n`)
        .join('')
    })
  } catch {
    // The record is lost; the application goes on.
  }
}
