import { useState } from 'react'
import type { ChartPointAspect } from '../../../astro/core/chartAspect'
import type { BasicReadingItem } from '../../../reports/framework/basicReading'
import { TabStrip } from '../../kit/choices'
import { PageFrame } from '../../kit/frames'
import { AspectPane } from './AspectPane'
import { ReadingPane } from './ReadingPane'

const MODES = [
  { value: 'reading', label: '解读', 'data-key': 'analysis-mode-0' },
  { value: 'aspects', label: '相位', 'data-key': 'analysis-mode-1' },
] as const

export interface AnalysisPageProps {
  readonly reading: readonly BasicReadingItem[]
  readonly aspects: readonly ChartPointAspect[]
}

export function AnalysisPage({ reading, aspects }: AnalysisPageProps) {
  const [mode, setMode] = useState<(typeof MODES)[number]['value']>('reading')
  return (
    <PageFrame
      title="星盘解析"
      bottom={<TabStrip label="解析方式" options={MODES} value={mode} onChange={setMode} />}
      data-key="analysis-detail-scroll"
    >
      {mode === 'reading' ? <ReadingPane items={reading} /> : <AspectPane aspects={aspects} />}
    </PageFrame>
  )
}
