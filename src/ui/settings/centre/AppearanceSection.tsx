import { withDisplay } from '../../../astro/core/settings/editDisplay'
import { InfoCard } from '../../kit/controls/cards'
import { ChartSkinSelector } from '../../wheel/skins/ChartSkinSelector'
import type { Draft } from '../Draft'
import { LookGroups } from '../LookGroups'

export function AppearanceSection({ draft }: { readonly draft: Draft }) {
  const { settings, onChange } = draft
  return (
    <>
      <InfoCard title="盘面显示" subtitle="外观设置不会改变任何星体、宫位和相位计算结果。">
        <LookGroups draft={draft} />
      </InfoCard>
      <InfoCard title="星盘外观">
        <ChartSkinSelector
          themeId={settings.display.themeId}
          onSelect={(themeId) => onChange(withDisplay(settings, { themeId }))}
        />
      </InfoCard>
    </>
  )
}
