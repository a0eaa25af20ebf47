import type { Analytics } from '../services/phone/analytics'
import { openViews } from '../ui/kit/views/openViews'

const pagesOpen = () => openViews.get().filter(({ kind, isLeaving }) => kind === 'page' && !isLeaving)

/** Tells which page comes into sight, and which one goes. */
export function trackPages({ pageStart, pageEnd }: Analytics): void {
  let before = pagesOpen()
  openViews.subscribe(() => {
    const now = pagesOpen()
    const ids = new Set(now.map(({ id }) => id))
    const closed = before.filter(({ id }) => !ids.has(id))
    for (const { name } of closed) pageEnd(name!)
    if (now.length > before.length || closed.length > 0) pageStart(now.at(-1)?.name ?? 'home')
    before = now
  })
}
