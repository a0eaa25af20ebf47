import { type RefObject, useLayoutEffect, useRef } from 'react'

/** For a strip that scrolls sideways: keeps its entry with `aria-current="true"` in the middle. */
export function useCurrentInMiddle<E extends HTMLElement>(current: string | undefined): RefObject<E | null> {
  const ref = useRef<E>(null)
  useLayoutEffect(() => {
    const strip = ref.current
    const entry = strip?.querySelector<HTMLElement>('[aria-current="true"]')
    if (strip && entry)
      strip.scrollTo({ left: entry.offsetLeft - (strip.clientWidth - entry.offsetWidth) / 2 })
  }, [current])
  return ref
}
