import type { ComponentType } from 'react'
import { TRADITION_MODES, ZODIAC_TYPES } from '../../../astro/core/calculationModes'
import { HOUSE_SYSTEMS } from '../../../astro/core/houseSystems'
import type { ChartTypeSettings } from '../../../astro/core/settings/chartSettings'
import { INFORMATION_DENSITIES } from '../../../astro/core/settings/displaySettings'
import { houseSystemOf } from '../../../astro/core/settings/editCalculation'
import { shownPoints } from '../../../astro/core/settings/editPoints'
import { ASPECT_SETTINGS_MODES } from '../../../astro/core/settings/orbPreferences'
import type { IconName } from '../../kit/graphics/icons'
import { CHART_SKINS, findChartSkin } from '../../wheel/skins/chartSkins'
import type { Draft } from '../Draft'
import { PointSettings } from '../points/PointSettings'
import { AppearanceSection } from './AppearanceSection'
import { AspectSection } from './AspectSection'
import { BasicsSection } from './BasicsSection'

interface SectionRow {
  readonly title: string
  readonly icon: IconName
  /** One line on what is set there. */
  readonly summary: (settings: ChartTypeSettings, hasBirthTime: boolean) => string
  readonly View: ComponentType<{ readonly draft: Draft }>
}

export const SECTIONS = {
  basics: {
    title: '基础设置',
    icon: 'settings',
    summary: (settings) =>
      [
        TRADITION_MODES[settings.calculation.traditionMode].name,
        HOUSE_SYSTEMS[houseSystemOf(settings)].name,
        ZODIAC_TYPES[settings.calculation.zodiacType].name,
      ].join(' · '),
    View: BasicsSection,
  },
  points: {
    title: '点位设置',
    icon: 'chart',
    summary: (settings, hasBirthTime) => `已启用 ${shownPoints(settings, hasBirthTime).length} 个点位`,
    View: PointSettings,
  },
  aspects: {
    title: '相位设置',
    icon: 'aspectTable',
    summary({ calculation }) {
      const { enabledAspects, mode } = calculation.internalAspectSettings
      return `${enabledAspects.length} 种相位 · ${ASPECT_SETTINGS_MODES[mode].name}`
    },
    View: AspectSection,
  },
  appearance: {
    title: '外观设置',
    icon: 'looks',
    summary: ({ display: { themeId, density } }) =>
      `${CHART_SKINS[findChartSkin(themeId)].name} · ${INFORMATION_DENSITIES[density].name}密度`,
    View: AppearanceSection,
  },
} satisfies Record<string, SectionRow>
export type SettingsSection = keyof typeof SECTIONS
