import type { Observable } from '../base/observable'
import type { Clock } from '../platform/Clock'
import type { FileStore } from '../platform/FileStore'
import type { ReportError } from '../ui/kit/services'
import { appendRuntimeLog, ERROR_KINDS } from './runtimeLog'

/** Errors go to the runtime log once the person has agreed to the privacy policy, and nowhere before. */
export function errorReporter(
  files: FileStore,
  clock: Clock,
  privacyConsentGranted: Observable<boolean>,
): ReportError {
  return (error, origin = 'view') => {
    if (!privacyConsentGranted.get()) return
    const stack = error instanceof Error ? error.stack : undefined
    void appendRuntimeLog(files, {
      kind: ERROR_KINDS[origin],
      timestamp: clock(),
      message: String(error),
      stack,
    })
  }
}

export function reportUncaughtErrors(reportError: ReportError): void {
  window.addEventListener('error', (event) => reportError(event.error ?? event.message, 'page'))
  window.addEventListener('unhandledrejection', (event) => reportError(event.reason, 'promise'))
}
