import { keysOf } from '../../base/tables'
import { Icon } from '../kit/graphics/Icon'
import { useWindowSizeClass } from '../kit/windowSize'
import { HOME_TABS, type HomeTab } from './tabs'
import css from './HomeNavigation.module.css'

interface HomeNavigationProps {
  readonly current: HomeTab
  readonly onChoose: (tab: HomeTab) => void
}

/** A bar at the lower edge of a phone, a rail at the left edge of anything wider. */
export function HomeNavigation({ current, onChoose }: HomeNavigationProps) {
  const windowClass = useWindowSizeClass()
  const isRail = windowClass === 'tablet' || windowClass === 'expanded'
  return (
    <nav
      className={css.navigation}
      aria-label="主要页面"
      data-rail={isRail}
      data-key={isRail ? 'app-navigation-rail' : 'app-navigation-bar'}
    >
      {keysOf(HOME_TABS).map((tab) => (
        <button
          key={tab}
          type="button"
          className={css.tab}
          aria-current={tab === current ? 'page' : undefined}
          data-key={`app-tab-${tab}`}
          onClick={() => onChoose(tab)}
        >
          <Icon name={HOME_TABS[tab].icon} size={24} />
          {HOME_TABS[tab].label}
        </button>
      ))}
    </nav>
  )
}
