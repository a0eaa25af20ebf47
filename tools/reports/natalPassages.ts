import type { ReportBlockRole } from '../../src/records/reportDocument'
import { REPORT_KINDS } from '../../src/reports/framework/reportKinds'
import type { NatalReportChapter, NatalReportDocument } from '../../src/reports/natal/document'
import type { Passage } from './passages'

type FactsOf = (signalIds: readonly string[]) => readonly string[]

const DIMENSIONS: Readonly<Record<string, string>> = REPORT_KINDS.natal_comprehensive.dimensions

/** All that the page of a natal report shows, in its order. */
export function natalPassages(document: NatalReportDocument): readonly Passage[] {
  const { subject, cover, lifeMainline, overview, chapters, finalSummary, disclaimer } = document
  const factIds = new Map(
    document.evidenceIndex.signals.map((signal) => [signal.signalId, signal.evidenceFactIds]),
  )
  const factsOf: FactsOf = (signalIds) => signalIds.flatMap((id) => factIds.get(id) ?? [])
  const mainline = { evidenceIds: factsOf(lifeMainline.signalIds) }
  const summary = { evidenceIds: factsOf(finalSummary.signalIds) }
  return [
    {
      title: cover.title,
      text: `${subject.displayName} · ${subject.birthDateText} · ${subject.birthPlaceText}`,
    },
    { title: '断语', text: cover.lifeVerdict, ...mainline },
    { title: '主线', text: cover.lifeMainline, ...mainline },
    { title: '标签', text: cover.coreTags.join('、') },
    { title: '\n【你的本命主线】', text: lifeMainline.headline, ...mainline },
    { title: '导语', text: lifeMainline.lead, claimTraces: lifeMainline.claimTraces },
    { title: '现实表现', text: listed(lifeMainline.realityScenes), ...mainline },
    { title: '调整方向', text: listed(lifeMainline.adjustmentFocus), ...mainline },
    {
      title: `\n【${overview.headline}】`,
      text: listed(
        overview.dimensionProfiles.map(
          ({ dimensionId, rawScore, level }) => `${DIMENSIONS[dimensionId]} ${rawScore.toFixed(1)}，${level}`,
        ),
      ),
    },
    ...chapters.flatMap((chapter) => chapterPassages(chapter, factsOf)),
    { title: '\n【本命总诀】', text: finalSummary.finalFormula, ...summary },
    { title: '总结', text: finalSummary.summary, ...summary },
    { title: '长期原则', text: listed(finalSummary.longTermPrinciples), ...summary },
    { title: '\n说明', text: [disclaimer.text, ...disclaimer.safetyNotes].join('') },
    { title: '出生时间', text: disclaimer.birthTimeNotice ?? '' },
  ]
}

function chapterPassages(chapter: NatalReportChapter, factsOf: FactsOf): readonly Passage[] {
  const supportOf = (role: ReportBlockRole) => {
    const block = chapter.blocks.find((one) => one.role === role)
    return { evidenceIds: factsOf(block?.evidenceIds ?? []), claimTraces: block?.claimTraces }
  }
  const { evidenceIds } = supportOf('performance')
  const conditions = [chapter.performanceCondition, chapter.slowdownEnvironment, chapter.developmentPath]
  return [
    { title: `\n【${chapter.categoryLabel}】`, text: chapter.shortVerdict, evidenceIds },
    { title: '标题', text: chapter.headline, evidenceIds },
    { title: '导语', text: chapter.lead, ...supportOf('performance') },
    { title: '标签', text: chapter.tags.join('、') },
    { title: chapter.realityTitle, text: listed(chapter.realityScenes), ...supportOf('scenario') },
    { title: chapter.positiveTitle, text: listed(chapter.positivePatterns), ...supportOf('strength') },
    { title: chapter.pressureTitle, text: listed(chapter.pressurePatterns), ...supportOf('pressure') },
    { title: chapter.adjustmentTitle, text: listed(chapter.adjustmentFocus), ...supportOf('advice') },
    { title: '发展路径', text: listed(conditions.filter((text) => text !== '')), evidenceIds },
  ]
}

const listed = (texts: readonly string[]) => texts.map((text) => `\n· ${text}`).join('')
