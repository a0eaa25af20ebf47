import { type AppChartType, CHART_TYPES } from '../../../astro/core/chartTypes'
import type { PersonProfile } from '../../../records/personProfile'
import type { ReportKind } from '../../../records/reportRecord'
import { PageCarousel } from '../../kit/controls/PageCarousel'
import { about, useOpenReport } from '../open/useOpenReport'
import { REPORT_LOOKS } from '../reportLooks'
import { ReportCard } from './ReportCard'
import css from './ChartReports.module.css'

interface EntryCard {
  readonly id: string
  readonly title: string
  readonly tagline: string
  readonly cover: ReportKind
}

const PERIOD: EntryCard = {
  id: 'near-term-timing',
  title: '阶段运势',
  tagline: '当前周期主题、机会窗口与行动建议',
  cover: 'emotional_stress_recovery',
}
const ANY_CHART: EntryCard = {
  id: 'chart-theme',
  title: '结构延展报告',
  tagline: '补充结构、主题侧重点与提示',
  cover: 'natal_comprehensive',
}
const PAIR = { id: 'synastry', title: '合盘报告', cover: 'relationship' } as const

const ENTRY_CARDS: Readonly<Partial<Record<AppChartType, EntryCard>>> = {
  natal: { ...PAIR, tagline: '选择另一份档案，查看关系互动与相处结构' },
  synastry: { ...PAIR, tagline: '双方互动与落宫证据' },
  composite: { ...PAIR, tagline: '关系核心结构解读' },
  davison: { ...PAIR, tagline: '关系事件结构解读' },
  solarReturn: {
    id: 'annual-theme',
    title: '年度主题报告',
    tagline: '未来一年重点主题与发展节奏',
    cover: 'career_development',
  },
  transit: PERIOD,
  lunarReturn: PERIOD,
  solarArc: PERIOD,
  secondaryProgression: PERIOD,
  tertiaryProgression: PERIOD,
  profection: PERIOD,
  firdaria: PERIOD,
  mundane: {
    id: 'mundane-trend',
    title: '当前趋势报告',
    tagline: '当下环境主题与集体节奏',
    cover: 'natal_comprehensive',
  },
}

interface ChartReportsProps {
  readonly chartType: AppChartType
  /** Whose chart it is. */
  readonly people: readonly PersonProfile[]
  /** Where the second person of a pair is chosen. */
  readonly onComparePeople: () => void
}

/** Under a chart: the report that goes with its type, and the one on the whole birth. */
export function ChartReports({ chartType, people, onComparePeople }: ChartReportsProps) {
  const natal = useOpenReport({})
  const pair = useOpenReport({ account: 'tapsAgain', failure: '合盘报告打开失败' })
  const { id, ...entry } = ENTRY_CARDS[chartType] ?? ANY_CHART
  const isPair = CHART_TYPES[chartType].people === 2

  function openEntry(): (() => void) | undefined {
    // The others are described nowhere yet.
    if (id !== 'synastry') return undefined
    if (!isPair) return onComparePeople
    return () => pair.openReport('relationship', about(...people))
  }

  const { title, tagline } = REPORT_LOOKS.natal_comprehensive
  return (
    <div className={css.reports} data-key="result-report-section">
      <PageCarousel
        label="报告轮播"
        pages={[
          {
            id,
            content: (
              <ReportCard
                {...entry}
                onOpen={openEntry()}
                isBusy={pair.isBusy}
                data-key={`chart-report-open-${id}`}
              />
            ),
          },
        ]}
      />
      {!isPair && (
        <ReportCard
          title={title}
          tagline={tagline}
          cover="natal_comprehensive"
          onOpen={() => natal.openReport('natal_comprehensive', about(people[0]!))}
          isBusy={natal.isBusy}
          data-key="chart-report-open-natal-comprehensive"
        />
      )}
    </div>
  )
}
