import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { HomeNavigation } from './HomeNavigation'
import type { HomeTab } from './tabs'
import css from './HomeTabs.module.css'

interface HomeTabsProps {
  readonly tabs: Readonly<Record<HomeTab, ReactNode>>
}

/** The application's places behind one navigation; each is found again as it was left. */
export function HomeTabs({ tabs }: HomeTabsProps) {
  const [tab, setTab] = useState<HomeTab>('chart')
  const [visited, setVisited] = useState<readonly HomeTab[]>([tab])
  const scrolled = useRef<Partial<Record<HomeTab, number>>>({})
  useLayoutEffect(() => {
    window.scrollTo(0, scrolled.current[tab] ?? 0)
  }, [tab])

  function choose(next: HomeTab): void {
    scrolled.current[tab] = window.scrollY
    setVisited([...new Set([...visited, next])])
    setTab(next)
  }
  return (
    <div className={css.home}>
      <HomeNavigation current={tab} onChoose={choose} />
      <main>
        {visited.map((place) => (
          <div key={place} className={css.place} hidden={place !== tab}>
            {tabs[place]}
          </div>
        ))}
      </main>
    </div>
  )
}
