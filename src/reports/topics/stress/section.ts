import type { DimensionScore, ReportSection } from '../../../records/reportDocument'
import { type ChapterSlot, topicSection } from '../kit/section'
import { composeSemanticKey } from '../kit/semanticKeys'
import { factLead } from '../kit/signals'
import { type CitedText, type Phrases, pickText } from '../kit/templates'
import type { StressPlan } from './profile'
import { isBaseline } from './signals'
import type { StressDimension } from './texts/families'
import { STRESS_TEMPLATES, UNSETTLED_TEMPLATES } from './texts/templates'

const TITLES = {
  performance: '现实表现',
  reason: '形成原因',
  strength: '正向资源',
  pressure: '失速风险',
  scenario: '适用场景与恢复路径',
  advice: '具体调整建议',
}

export function composeStressSection(score: DimensionScore, plan: StressPlan, seed: string): ReportSection {
  const dimension = score.dimensionId as StressDimension
  const { id: objectId, keySignals: signals } = plan
  const { primary, support, challenge } = signals
  const phrases = sectionPhrases(score, plan)
  const balance = support.resourceContribution - challenge.challengeContribution
  const textOf = (slot: ChapterSlot): CitedText => {
    const idPrefix = `emotional:${dimension}:${slot}:v`
    const templates = STRESS_TEMPLATES[dimension][slot]
    if (isBaseline(primary))
      return { id: `${idPrefix}${templates.length + 1}`, text: UNSETTLED_TEMPLATES[slot] }
    return pickText(idPrefix, templates, composeSemanticKey(seed, score, slot, signals, balance), phrases)
  }
  return topicSection({ score, objectId, signals, titles: TITLES, textOf })
}

function sectionPhrases(
  { personalRank, calibratedIndex }: DimensionScore,
  { label, strength, keySignals: { primary, support } }: StressPlan,
): Phrases {
  const isAlone = support === primary
  return {
    scoreLead: personalRank === 1 ? '这是五项中的突出主题。' : `这项主题的当前指数为${calibratedIndex}。`,
    primaryLabel: label,
    primaryEvidence: factLead(primary),
    primaryEvidenceMeaning: primary.semanticMeaning,
    supportEvidence: isAlone ? '同一组盘面证据进一步强化这一方向' : factLead(support),
    supportEvidenceMeaning: isAlone ? primary.realityDirection : support.semanticMeaning,
    reality: primary.realityDirection,
    strength,
    pressure: primary.riskDirection,
    scene: primary.sceneDirection,
    advice: primary.adviceDirection,
  }
}
