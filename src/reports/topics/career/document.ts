import { entriesOf } from '../../../base/tables'
import { type ReportDocument, summaryBlock } from '../../../records/reportDocument'
import type { Scored } from '../../framework/buildReport'
import { chartFacts } from '../../framework/chartFacts'
import { REPORT_KINDS } from '../../framework/reportKinds'
import { rank, supportBy } from '../kit/blocks'
import { buildBlockDecisionTrace } from '../kit/decisions'
import { topicDocument } from '../kit/document'
import { signsOf } from '../kit/firstMatch'
import { narrativeSeed } from '../kit/semanticKeys'
import { pickNarratives } from '../kit/templates'
import { buildCareerPhrases } from './phrases'
import { buildCareerProfile } from './profile'
import { composeCareerSection } from './section'
import { leadingFirst } from './signals'
import type { CareerDimension } from './texts/classes'
import { CAREER_NARRATIVES } from './texts/narratives'

const CLOSING_DIMENSIONS = ['resource_advantage', 'pressure_pattern', 'growth_path']
const MOST_CLOSING_SIGNALS = 8

export function composeCareerDocument({ charts, isTimeExact, scores, signals }: Scored): ReportDocument {
  const ranked = rank(scores, 'calibratedIndex', 'supportStrength', 'prominence')
  const byRank = ranked.toSorted((a, b) => a.personalRank - b.personalRank)
  const strongest = byRank.find(({ dimensionId }) => dimensionId !== 'pressure_pattern')!
  const { archetype, objects } = buildCareerProfile(signals)
  const signs = signsOf(chartFacts(charts.natal))
  const phrases = buildCareerPhrases(signals, signs)
  const meaning = {
    contentVersion: REPORT_KINDS.career_development.versions.content,
    semanticObjectIds: Object.values(objects)
      .map(({ id }) => id)
      .toSorted(),
  }
  const seed = narrativeSeed('career-development', meaning, signals)
  const narratives = pickNarratives('career_v6_', CAREER_NARRATIVES, seed, {
    ...phrases,
    archetypeLabel: archetype,
    strongestTitle: strongest.title,
    valueLabel: objects.resource_advantage.label,
    valueMeaning: objects.resource_advantage.meaning,
    workModeLabel: objects.work_method.label,
  })
  const sections = ranked.map((score) => {
    const dimension = score.dimensionId as CareerDimension
    const own = leadingFirst(signals.filter(({ domainId }) => domainId === dimension))
    const objectId = objects[dimension].id
    return composeCareerSection({ dimension, score, signals: own, objectId, phrases, signs, seed })
  })
  const closing = supportBy(
    signals.filter(({ domainId }) => CLOSING_DIMENSIONS.includes(domainId)).slice(0, MOST_CLOSING_SIGNALS),
    [],
  )
  const summaryTitles = {
    final_essence: `一、核心事业本质 · ${archetype}`,
    final_risk: `二、风险的深层本质 · ${objects.pressure_pattern.label}`,
    final_growth: '三、长期事业闭环',
    final_actions: '四、核心行动原则',
  }
  return {
    ...topicDocument('career_development', charts, '职业定位与发展路径', narratives),
    title: '事业发展报告',
    shortVerdict: narratives.hero_recognition.text,
    coreTags: [archetype, `王牌·${strongest.title}`, `风险·${phrases['pressureLabel']}`],
    dimensionScores: ranked,
    sections,
    highestDimensionId: byRank[0]!.dimensionId,
    lowestDimensionId: byRank.at(-1)!.dimensionId,
    stableResourceDimensionId: strongest.dimensionId,
    coreTensionDimensionId: 'pressure_pattern',
    finalSummaryBlocks: entriesOf(summaryTitles).map(([key, title]) => ({
      ...summaryBlock.fallback,
      blockId: `career:${key}`,
      title,
      text: narratives[key].text,
    })),
    finalSummaryFactIds: closing.evidenceIds,
    finalSummarySignalIds: closing.usedSignalIds,
    decisionTrace: buildBlockDecisionTrace('career_development', strongest.dimensionId, sections),
    overallScoreLabel: archetype,
    metricTitle: '五项事业能力指数',
    metricSubtitle: '分数越高代表能力越鲜明；压力管理能力与风险暴露分开呈现',
    accuracyNote: isTimeExact
      ? ''
      : '出生时间未知或不够准确，未使用宫位、四轴和宫主星证据；涉及职业位置的判断以行星星座和相位作保守解释。',
  }
}
