import { keysOf } from '../../base/tables'
import { browserAssets } from '../../platform/browserAssets'
import { memoryFiles } from '../../platform/memoryFiles'
import { defaultSelfProfile, type PersonProfile } from '../../records/personProfile'
import { REPORT_HISTORY_FILE } from '../../records/reportHistory'
import { type ReportRecord, reportRecord } from '../../records/reportRecord'
import { createStores, type Stores } from '../../records/stores'
import { type BuildableReport, REPORT_BUILDERS } from '../../reports/catalogue/builders'
import type { BuildReport } from '../../reports/framework/buildReport'
import { natalReportCharts } from '../../reports/framework/reportCharts'
import { sampleSky } from '../chart/sampleCharts'
import { ServicesProvider, useServices } from '../kit/services'
import { Opened } from '../kit/views/Opened'
import { ReportsTab } from './catalogue/ReportsTab'
import { ReportCover } from './cover/ReportCover'
import { ReportHistoryPage } from './history/ReportHistoryPage'
import { showReportPage } from './pages/ReportPage'
import { askAboutRelation } from './questionnaire/Questionnaire'
import { REPORT_LOOKS } from './reportLooks'

const builders = new Map<BuildableReport, BuildReport>(
  await Promise.all(
    keysOf(REPORT_BUILDERS).map(async (kind) => [kind, await REPORT_BUILDERS[kind](browserAssets)] as const),
  ),
)
const NOON = { ...defaultSelfProfile, name: '小满', time: '12:00', gender: 'female' } as const
const NOW = Date.UTC(2026, 4, 20)

/** Made under a sky that needs no ephemeris. */
function reportOf(kind: BuildableReport, told: Partial<PersonProfile> = {}): ReportRecord {
  const charts = natalReportCharts(sampleSky(), { ...NOON, ...told }, NOW)
  return builders.get(kind)!(charts, { now: NOW, gender: NOON.gender })
}

const opener = (report: ReportRecord) => () => showReportPage(report)
const openNatal = opener(reportOf('natal_comprehensive'))
const openApproximate = opener(reportOf('natal_comprehensive', { timeAccuracy: 'approximate' }))
const openUnknown = opener(reportOf('natal_comprehensive', { timeKnown: false, timeAccuracy: 'unknown' }))
const MARRIAGE = reportOf('marriage_pattern')
const openMarriage = opener(MARRIAGE)
const openLearning = opener(reportOf('thinking_expression_learning'))
export const NatalReportScreen = () => <Opened open={openNatal} />
export const NatalReportWithAboutTimeScreen = () => <Opened open={openApproximate} />
export const NatalReportWithoutTimeScreen = () => <Opened open={openUnknown} />
export const MarriageReportScreen = () => <Opened open={openMarriage} />
export const LearningReportScreen = () => <Opened open={openLearning} />

const openQuestionnaire = () => askAboutRelation()
export const questionnaire = () => <Opened open={openQuestionnaire} />

export const CatalogueScreen = () => <ReportsTab person={NOON} />

function historyOf(text?: string): Stores {
  const files = memoryFiles(new Map(text === undefined ? [] : [[REPORT_HISTORY_FILE.path, text]]))
  return createStores({ files, clock: () => NOW, announce: () => {} })
}

function History({ stores }: { readonly stores: Stores }) {
  const services = useServices()
  return (
    <ServicesProvider value={{ ...services, stores, reportError() {} }}>
      <ReportHistoryPage />
    </ServicesProvider>
  )
}

const EMPTY = historyOf()
const UNREADABLE = historyOf('{')
const FULL = historyOf(
  JSON.stringify(
    [reportOf('natal_comprehensive', { name: '一个名字很长很长、要占满一整行还放不下的人' }), MARRIAGE].map(
      reportRecord.write,
    ),
  ),
)
export const EmptyHistoryScreen = () => <History stores={EMPTY} />
export const UnreadableHistoryScreen = () => <History stores={UNREADABLE} />
export const HistoryScreen = () => <History stores={FULL} />

export function covers() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 'var(--space-3)' }}>
      {keysOf(REPORT_LOOKS).map((kind) => (
        <div key={kind} style={{ width: 90, height: 120, overflow: 'hidden', borderRadius: 8 }}>
          <ReportCover kind={kind} />
        </div>
      ))}
    </div>
  )
}
