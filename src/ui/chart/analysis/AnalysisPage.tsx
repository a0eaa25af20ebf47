import { useState } from 'react'
import type { BasicReadingItem } from '../../../reports/framework/basicReading'
import { TabStrip } from '../../kit/choices'
import { PageFrame } from '../../kit/frames'
import { AspectPane, type AspectPaneProps } from './AspectPane'
import { ReadingPane } from './ReadingPane'

const MODES = [
  { value: 'reading', label: '解读', 'data-key': 'analysis-mode-0' },
  { value: 'aspects', label: '相位', 'data-key': 'analysis-mode-1' },
] as const

export interface AnalysisPageProps extends AspectPaneProps {
  readonly reading: readonly BasicReadingItem[]
}

export function AnalysisPage({ reading, ...aspects }: AnalysisPageProps) {
  const [mode, setMode] = useState<(typeof MODES)[number]['value']>('reading')
  return (
    <PageFrame
      title="星盘解析"
      bottom={<TabStrip label="解析方式" options={MODES} value={mode} onChange={setMode} />}
      data-key="analysis-detail-scroll"
    >
      {mode === 'reading' ? <ReadingPane items={reading} /> : <AspectPane {...aspects} />}
    </PageFrame>
  )
}
