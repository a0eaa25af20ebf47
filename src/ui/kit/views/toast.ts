import { observable } from '../../../base/observable'

const LIFETIME = 2000

interface Toast {
  readonly message: string
}

const current = observable<Toast | undefined>(undefined)
export const currentToast: Pick<typeof current, 'get' | 'subscribe'> = current
let timer: ReturnType<typeof setTimeout> | undefined

/** One short message in the middle of the screen for two seconds; it takes the place of the one before. */
export function showToast(message: string): void {
  if (message.trim() === '') return
  clearTimeout(timer)
  current.set({ message })
  timer = setTimeout(() => current.set(undefined), LIFETIME)
}
