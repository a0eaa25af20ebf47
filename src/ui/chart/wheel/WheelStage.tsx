import { useMemo, useState } from 'react'
import type { ChartDisplayPreferences } from '../../../astro/core/settings/displaySettings'
import { FilterChip } from '../../kit/controls/buttons'
import { openLater } from '../../kit/later'
import { ChartWheel } from '../../wheel/ChartWheel'
import { buildWheelRenderConfig } from '../../wheel/renderConfig'
import { findChartSkin } from '../../wheel/skins/chartSkins'
import type { WheelSelection } from '../../wheel/wheelInput'
import { AspectGrid } from '../aspects/AspectGrid'
import { aspectTableObjects, isMajorAspect } from '../aspects/aspectTable'
import type { DrawnChart } from '../DrawnChart'
import { chartHeadline } from '../headline/headline'
import { DaylightCard } from './DaylightCard'
import { drawnAspects, singleWheelInput } from './singleWheelInput'
import { useWidth } from './useWidth'
import css from './WheelStage.module.css'

const showPointDetail = openLater(async () => (await import('../details/PointDetailView')).showPointDetail)

interface WheelStageProps {
  readonly drawn: DrawnChart
  readonly display: ChartDisplayPreferences
  /** Opens the reading; not yet possible without it. */
  readonly onAnalyse?: () => void
}

/** The wheel, or the aspect table in its place, and the line that speaks of what is selected. */
export function WheelStage({ drawn, display, onAnalyse }: WheelStageProps) {
  const { model, chart, daylight, fixedStars } = drawn
  const [stage, width] = useWidth<HTMLDivElement>()
  const [selection, select] = useState<WheelSelection>()
  const [showsTable, setShowsTable] = useState(false)
  const aspects = useMemo(() => drawnAspects(model), [model])
  const config = useMemo(() => buildWheelRenderConfig(display), [display])
  const wheel = useMemo(
    () => ({ ...singleWheelInput(model, aspects), fixedStars }),
    [model, aspects, fixedStars],
  )

  function tap(tapped?: WheelSelection): void {
    select(tapped)
    const point = tapped && 'object' in tapped && model.primary.find(({ id }) => id === tapped.object)
    if (point) void showPointDetail(point, model, display, chart)
  }

  return (
    <div className={css.stage} data-key="result-wheel-section">
      {showsTable ? (
        <p className={css.title} data-key="natal-aspect-table-title">
          主要相位
        </p>
      ) : (
        <DaylightCard daylight={daylight} isApproximate={chart?.input.birth.timeAccuracy === 'approximate'} />
      )}
      <div
        ref={stage}
        className={css.viewport}
        data-key={showsTable ? 'chart-aspect-table-viewport' : 'natal-wheel-interaction'}
      >
        {showsTable ? (
          <AspectGrid
            objects={aspectTableObjects(model.primary.filter(({ visible }) => visible).map(({ id }) => id))}
            aspects={aspects.filter(isMajorAspect)}
            selected={selection && 'aspect' in selection ? selection.aspect : undefined}
            onSelect={(aspect) => select(aspect && { aspect })}
          />
        ) : (
          width > 0 && (
            <ChartWheel
              input={wheel}
              config={config}
              skin={findChartSkin(display.themeId)}
              size={width}
              selected={selection}
              onSelect={tap}
            />
          )
        )}
      </div>
      <div className={css.bar}>
        <FilterChip
          label={showsTable ? '返回盘面' : '相位表'}
          icon={showsTable ? 'chart' : 'aspectTable'}
          onClick={() => {
            select(undefined)
            setShowsTable(!showsTable)
          }}
          data-key="chart-aspect-table-toggle"
        />
        <p className={css.headline} role="status" data-key="workspace-natal-mystic-copy">
          <Clauses text={chartHeadline(model, selection)} />
        </p>
        <FilterChip
          label="解析"
          icon="reading"
          onClick={onAnalyse}
          data-key="workspace-natal-analysis-button"
        />
      </div>
    </div>
  )
}

/** Breaks after the comma before anywhere else. */
function Clauses({ text }: { readonly text: string }) {
  const clauses = text.split('，')
  return clauses.map((clause, i) => <span key={i}>{i < clauses.length - 1 ? `${clause}，` : clause}</span>)
}
