import type { ChartPointId } from '../../astro/core/chartPoints'
import { chartDisplayPreferences } from '../../astro/core/settings/displaySettings'
import { AppError } from '../../base/AppError'
import { Opened } from '../kit/views/Opened'
import { aspectsOf, showAnalysis } from './analysis/AnalysisPage'
import { AspectPane } from './analysis/AspectPane'
import { showAspectDetail } from './details/AspectDetail'
import { showPointDetail } from './details/PointDetailView'
import { ChartHeader } from './header/ChartHeader'
import { showPersonalInfo } from './header/PersonalInfo'
import { LightRelations, RelationTable } from './lightRelations/LightRelations'
import { NoticeCard } from './NoticeCard'
import { SAMPLE, SAMPLE_LIGHT_RELATIONS, SAMPLE_WITHOUT_TIME } from './sampleCharts'
import { showChartTypes } from './types/ChartTypeSheet'

const nothing = () => {}
const display = chartDisplayPreferences.fallback
const pair = [SAMPLE.person, SAMPLE_WITHOUT_TIME.person]
const aspects = aspectsOf(SAMPLE)

export function headers() {
  const actions = {
    onSwitchPerson: nothing,
    onEditPerson: nothing,
    isPrivate: false,
    onTogglePrivacy: nothing,
  }
  const approximate = {
    ...SAMPLE.person,
    name: '欧阳名字特别长的一位朋友',
    timeAccuracy: 'approximate',
  } as const
  return (
    <>
      <ChartHeader people={[approximate]} {...actions} />
      <ChartHeader people={pair} {...actions} />
      <ChartHeader people={pair} {...actions} isPrivate />
      <ChartHeader people={[]} {...actions} />
      <NoticeCard notes={['只有一条提示时，它完整地站在这里，不需要展开。']} />
    </>
  )
}

const openPeople = () => showPersonalInfo(pair, nothing)
export const personalInfo = () => <Opened open={openPeople} />

const openTypes = () => showChartTypes('natal')
export const chartTypes = () => <Opened open={openTypes} />

const openPoint = (object: ChartPointId, drawn: typeof SAMPLE) =>
  showPointDetail(drawn, { owner: 'natal', object }, display)
const openMoon = () => openPoint('moon', SAMPLE)
export const moonDetail = () => <Opened open={openMoon} />
const openFortune = () => openPoint('partOfFortune', SAMPLE)
export const fortuneDetail = () => <Opened open={openFortune} />
const openDoubtfulMoon = () => openPoint('moon', SAMPLE_WITHOUT_TIME)
export const doubtfulMoonDetail = () => <Opened open={openDoubtfulMoon} />

const openAspect = () => showAspectDetail({ aspect: aspects.aspects[0]! })
export const aspectDetail = () => <Opened open={openAspect} />

const openAnalysis = () => showAnalysis(SAMPLE)
export const analysis = () => <Opened open={openAnalysis} />
export const aspectPane = () => <AspectPane {...aspects} />
export const aspectPaneEmpty = () => <AspectPane {...aspects} aspects={[]} />

export function lightRelations() {
  const none = { ...SAMPLE_LIGHT_RELATIONS, relations: [] }
  return (
    <>
      <LightRelations chart={SAMPLE.chart} />
      <RelationTable of={{ state: 'busy' }} />
      <RelationTable of={{ state: 'done', value: SAMPLE_LIGHT_RELATIONS }} />
      <RelationTable of={{ state: 'done', value: none }} />
      <RelationTable of={{ state: 'failed', error: new AppError('ephemeris-file'), retry: nothing }} />
      <LightRelations chart={SAMPLE_WITHOUT_TIME.chart} />
    </>
  )
}
