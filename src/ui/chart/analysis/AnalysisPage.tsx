import { useRef, useState } from 'react'
import type { ChartResult } from '../../../astro/charts/chartResult'
import { aspectChartPoints, chartPointAspects } from '../../../astro/charts/pointAspects'
import { type BasicReadingItem, buildBasicChartReading } from '../../../reports/reading/basicReading'
import { TabStrip } from '../../kit/controls/choices'
import { PageFrame } from '../../kit/views/frames'
import { showPage } from '../../kit/views/openViews'
import { settingsSection } from '../sections/settingsSection'
import { AspectPane, type AspectPaneProps } from './AspectPane'
import { ReadingPane } from './ReadingPane'

const MODES = [
  { value: 'reading', label: '解读', 'data-key': 'analysis-mode-0' },
  { value: 'aspects', label: '相位', 'data-key': 'analysis-mode-1' },
] as const
type Mode = (typeof MODES)[number]['value']

export function showAnalysis(chart: ChartResult): Promise<void> {
  const analysis = {
    reading: buildBasicChartReading(chart),
    aspects: chartPointAspects(chart),
    points: aspectChartPoints(chart.core).map(({ object }) => object),
    settings: settingsSection(chart),
  }
  return showPage(() => <AnalysisPage {...analysis} />)
}

interface AnalysisPageProps extends AspectPaneProps {
  readonly reading: readonly BasicReadingItem[]
}

function AnalysisPage({ reading, ...aspects }: AnalysisPageProps) {
  const [mode, setMode] = useState<Mode>('reading')
  const beginning = useRef<HTMLDivElement>(null)

  function choose(next: Mode): void {
    setMode(next)
    // At the lower edge of the window, as far as the page can go: that is its top.
    beginning.current!.scrollIntoView({ block: 'end' })
  }
  return (
    <PageFrame
      title="星盘解析"
      bottom={<TabStrip label="解析方式" options={MODES} value={mode} onChange={choose} />}
      data-key="analysis-detail-scroll"
    >
      <div ref={beginning} />
      {mode === 'reading' ? <ReadingPane items={reading} /> : <AspectPane {...aspects} />}
    </PageFrame>
  )
}
