import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { HomeNavigation } from './HomeNavigation'
import type { HomeTab } from './tabs'
import { UnavailableTab } from './UnavailableTab'
import css from './HomeTabs.module.css'

/** The application's places behind one navigation; each is found again as it was left. */
export function HomeTabs({ chart }: { readonly chart: ReactNode }) {
  const [tab, setTab] = useState<HomeTab>('chart')
  const scrolled = useRef<Partial<Record<HomeTab, number>>>({})
  useLayoutEffect(() => {
    window.scrollTo(0, scrolled.current[tab] ?? 0)
  }, [tab])

  function choose(next: HomeTab): void {
    scrolled.current[tab] = window.scrollY
    setTab(next)
  }
  return (
    <div className={css.home}>
      <HomeNavigation current={tab} onChoose={choose} />
      <main>
        <div className={css.chart} hidden={tab !== 'chart'}>
          {chart}
        </div>
        {tab !== 'chart' && <UnavailableTab tab={tab} />}
      </main>
    </div>
  )
}
