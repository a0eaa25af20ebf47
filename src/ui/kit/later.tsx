import type { ComponentType } from 'react'
import { type Loaded, Loading, useLoaded } from './Loading'
import { showToast } from './views/toast'

type Load<T> = () => Promise<T>

let waiting: Load<unknown>[] = []

/**
 * Code that the first screen does without. It comes once that stands, or when somebody asks for it before. Where it
 * cannot be loaded, whoever asks next tries again.
 */
export function later<T>(load: Load<T>): Load<T> {
  waiting.push(load)
  return load
}

/** Loads all that has been left for later, and what this leaves for later in its turn. */
export async function loadTheRest(): Promise<void> {
  while (waiting.length > 0) {
    const loads = waiting
    waiting = []
    await Promise.allSettled(loads.map((load) => load()))
  }
}

/** A function behind a tap. When its code cannot be loaded, the person is told, and it answers nothing. */
export function openLater<A extends readonly unknown[], R>(
  load: Load<(...args: A) => Promise<R>>,
): (...args: A) => Promise<R | undefined> {
  later(load)
  let isLoading = false

  async function loadOnce() {
    // Another tap while the first one waits.
    if (isLoading) return undefined
    isLoading = true
    try {
      return await load()
    } catch (error) {
      reportError(error)
      showToast('暂时无法打开，请检查网络后重试。')
      return undefined
    } finally {
      isLoading = false
    }
  }
  return async (...args) => (await loadOnce())?.(...args)
}

/** A part of a page. It stands at once where its code is there already. */
export function viewLater<P extends object>(load: Load<ComponentType<P>>): ComponentType<P> {
  let known: Loaded<ComponentType<P>> | undefined
  const start = later(async () => {
    const value = await load()
    known = { state: 'done', value }
    return value
  })
  return function LaterView(props: P) {
    const loaded = useLoaded(start, undefined)
    return (
      <Loading of={known ?? loaded} failure="此部分暂时无法显示。">
        {(View) => <View {...props} />}
      </Loading>
    )
  }
}
