import { CHART_SKINS, type ChartSkinId, findChartSkin, SKIN_ORDER } from './chartSkins'
import { ChartSkinSwatch } from './ChartSkinSwatch'
import css from './ChartSkinSelector.module.css'

interface ChartSkinTileProps {
  readonly skin: ChartSkinId
  readonly selected: boolean
  readonly onTap: (skin: ChartSkinId) => void
}

function ChartSkinTile({ skin, selected, onTap }: ChartSkinTileProps) {
  return (
    <button
      type="button"
      className={css.tile}
      data-key={`chart-skin-option-${skin}`}
      aria-pressed={selected}
      onClick={() => onTap(skin)}
    >
      <ChartSkinSwatch skin={skin} />
      <span className={css.name}>{CHART_SKINS[skin].name}</span>
    </button>
  )
}

interface ChartSkinSelectorProps {
  /** As it is stored: it may name a skin that no longer exists. */
  readonly themeId: string
  readonly onSelect: (skin: ChartSkinId) => void
}

export function ChartSkinSelector({ themeId, onSelect }: ChartSkinSelectorProps) {
  const current = findChartSkin(themeId)
  return (
    <section className={css.selector} data-key="chart-skin-selector">
      <header className={css.header}>
        <h3>皮肤类型</h3>
        <span className={css.current}>{CHART_SKINS[current].name}</span>
      </header>
      <p className={css.hint}>点击切换盘面配色和基础视觉层级，只改变显示，不改变计算结果。</p>
      <div className={css.tiles}>
        {SKIN_ORDER.map((skin) => (
          <ChartSkinTile key={skin} skin={skin} selected={skin === current} onTap={onSelect} />
        ))}
      </div>
    </section>
  )
}
