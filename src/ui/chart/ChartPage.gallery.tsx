import { useState } from 'react'
import { userNotes } from '../../astro/charts/userNotes'
import type { AppChartType } from '../../astro/core/chartTypes'
import { chartDisplayPreferences } from '../../astro/core/settings/displaySettings'
import type { PersonProfile } from '../../astro/records/personProfile'
import { ChartPage, type ChartPageContent } from './ChartPage'
import { SAMPLE, SAMPLE_WITHOUT_TIME } from './sampleCharts'

const nothing = () => {}
const display = chartDisplayPreferences.fallback

interface DemoProps {
  readonly person?: PersonProfile
  readonly content: ChartPageContent
}

function Demo({ person = SAMPLE.person, content }: DemoProps) {
  const [infoHidden, setInfoHidden] = useState(false)
  const [chartType, setChartType] = useState<AppChartType>('natal')
  return (
    <ChartPage
      people={[person]}
      infoHidden={infoHidden}
      onToggleInfo={() => setInfoHidden(!infoHidden)}
      onSwitchPerson={nothing}
      onEditPerson={nothing}
      chartType={chartType}
      onChooseType={setChartType}
      content={content}
    />
  )
}

export const FullScreen = () => <Demo content={{ state: 'shown', notes: [], display, ...SAMPLE }} />

export const WithoutTimeScreen = () => (
  <Demo
    person={SAMPLE_WITHOUT_TIME.person}
    content={{
      state: 'shown',
      notes: userNotes(SAMPLE_WITHOUT_TIME.chart),
      display,
      ...SAMPLE_WITHOUT_TIME,
    }}
  />
)

/** After a restart: drawn from what was stored, while the ephemeris loads. */
export const StoredScreen = () => (
  <Demo content={{ state: 'shown', notes: [], display, model: SAMPLE.model }} />
)

export const StoredAndFailedScreen = () => (
  <Demo
    content={{
      state: 'shown',
      notes: [],
      display,
      model: SAMPLE.model,
      failure: { message: '高精度星历初始化失败，请重新打开 App 后再试。', onRetry: nothing },
    }}
  />
)

export const BusyScreen = () => <Demo content={{ state: 'busy' }} />
export const FailedScreen = () => (
  <Demo
    content={{
      state: 'failed',
      message: '计算失败，请检查出生信息和高级设置后重试。',
      onRetry: nothing,
    }}
  />
)
