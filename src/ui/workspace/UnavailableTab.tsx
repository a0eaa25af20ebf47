import { EmptyView } from '../kit/views/EmptyView'
import { AppTitleBar } from '../kit/views/frames'
import { HOME_TABS, type HomeTab } from './tabs'

/** Stands in for a tab that is still to come. */
export function UnavailableTab({ tab }: { readonly tab: HomeTab }) {
  const { label, icon } = HOME_TABS[tab]
  return (
    <>
      <AppTitleBar title={label} />
      <EmptyView icon={icon} text="当前功能暂时无法使用。" />
    </>
  )
}
