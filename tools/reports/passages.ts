import type { ClaimTrace, ReportDocument } from '../../src/records/reportDocument'
import type { ReportRecord } from '../../src/records/reportRecord'
import { sentencesOf } from '../../src/reports/framework/sentences'
import { natalReportDocument } from '../../src/reports/natal/document'
import { natalPassages } from './natalPassages'

/** One text of a report. */
export interface Passage {
  readonly title: string
  readonly text: string
  /** The facts behind it, as far as it names any. */
  readonly evidenceIds?: readonly string[]
  readonly claimTraces?: readonly ClaimTrace[]
}

/** All that there is to read in a report, in reading order. */
export function passagesOf({ document, structuredReport }: ReportRecord): readonly Passage[] {
  const passages = [
    ...(document ? documentPassages(document) : []),
    ...(structuredReport ? natalPassages(natalReportDocument.read(structuredReport)) : []),
  ]
  return passages.filter(({ text }) => text !== '')
}

function documentPassages(document: ReportDocument): readonly Passage[] {
  return [
    { title: document.title, text: `${document.personName} · ${document.subtitle}` },
    { title: '断语', text: document.shortVerdict },
    { title: '开篇', text: document.hook },
    { title: '导语', text: document.heroLead },
    { title: '标签', text: document.coreTags.join('、') },
    { title: '主线', text: document.mainlineText },
    { title: '资源', text: document.stableResourceText },
    { title: '张力', text: document.coreTensionText },
    { title: '下一步', text: document.nextStepText },
    { title: document.metricTitle, text: document.metricSubtitle },
    ...document.dimensionScores.map(({ title, score, levelLabel, headline, evidenceIds }) => ({
      title,
      // Learning scores have the key of a family here, which no page shows.
      text: [score, levelLabel, ...(/^[a-z_]+$/.test(headline) ? [] : [headline])].join('，'),
      evidenceIds,
    })),
    ...document.sections.flatMap(({ title, summary, summaryClaimTraces, blocks }) => [
      { title: `【${title}】`, text: summary, claimTraces: summaryClaimTraces },
      ...blocks,
    ]),
    ...document.finalSummaryBlocks,
    { title: '优势', text: document.finalStrengthSummaryText },
    { title: '课题', text: document.finalChallengeSummaryText },
    { title: '长期建议', text: document.longTermDevelopmentAdviceText },
    { title: '出生时间', text: document.accuracyNote },
    { title: '说明', text: document.disclaimer },
  ]
}

/** The facts behind one sentence: those of its claim or of the signal that it quotes, else those of the whole text. */
function factsBehind(report: ReportRecord, passage: Passage, sentence: string): readonly string[] {
  const { claimTraces = [], evidenceIds = [] } = passage
  const isTold = (text: string) => sentence.includes(text) || text.includes(sentence)
  const claimed = claimTraces
    .filter(({ claimText }) => isTold(claimText))
    .flatMap(({ supportingFactIds }) => supportingFactIds)
  const quoted = report.evidenceSignals
    .filter(({ statement }) => sentence.includes(statement))
    .flatMap(({ factIds }) => factIds)
  const [facts = []] = [claimed, quoted, evidenceIds].filter((ids) => ids.length > 0)
  return [...new Set(facts)]
}

/** A report to be read aloud; where wanted with the facts behind each sentence. */
export function reportText(report: ReportRecord, withFacts = false): string {
  const told = (passage: Passage) =>
    sentencesOf(passage.text).map((sentence) => {
      const facts = factsBehind(report, passage, sentence)
      return facts.length > 0 ? `${sentence}\n    ← ${facts.join(', ')}\n` : sentence
    })
  return passagesOf(report)
    .map((passage) => `${passage.title}：${withFacts ? told(passage).join('') : passage.text}`)
    .join('\n')
}
