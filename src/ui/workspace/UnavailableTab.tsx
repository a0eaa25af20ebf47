import { Icon } from '../kit/graphics/Icon'
import { AppTitleBar } from '../kit/views/frames'
import { HOME_TABS, type HomeTab } from './tabs'
import css from './UnavailableTab.module.css'

/** Stands in for a tab that is still to come. */
export function UnavailableTab({ tab }: { readonly tab: HomeTab }) {
  const { label, icon } = HOME_TABS[tab]
  return (
    <>
      <AppTitleBar title={label} />
      <div className={css.message}>
        <Icon name={icon} size={40} />
        <p>当前功能暂时无法使用。</p>
      </div>
    </>
  )
}
