import { useSyncExternalStore } from 'react'
import type { Observable } from '../../base/observable'

/** The current value; the view is drawn again when it changes. */
export function useObservable<T>(source: Observable<T>): T {
  return useSyncExternalStore(source.subscribe, source.get)
}
