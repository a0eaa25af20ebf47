import { expect, test } from 'vitest'
import { keysOf, mapValues } from '../../../../base/tables'
import { crossJoinTexts, fill, type Phrases } from '../../kit/templates'
import { WEALTH_CHAPTER_TEXTS, type WealthDimension } from './chapters'
import { WEALTH_FACETS } from './facets'
import { AMPLIFIER_SHOWINGS, LEAK_SHOWINGS, MECHANISM_SHOWINGS, RETENTION_SHOWINGS } from './mechanisms'
import { WEALTH_NARRATIVES, WEALTH_OPENINGS } from './narratives'
import * as phrases from './phrases'
import { WEALTH_SIGN_PHRASES } from './signalPhrases'
import { WEALTH_TAIL_LINES } from './tailLines'

type Table = Readonly<Record<string, Phrases>>

const rowsOf = (table: Table, showings: Table): readonly Phrases[] =>
  keysOf(table).map((key) => ({ ...phrases.SEMANTIC_DEFAULTS, ...table[key], ...showings[key] }))

const fillAll = (table: Phrases, values: Phrases): Phrases => mapValues(table, (text) => fill(text, values))

const { of_sign, ...OWN_SOURCES } = phrases.VALUE_SOURCES
const THEMED_SOURCES = Object.values(phrases.VALUE_THEMES).map((theme) => fillAll(of_sign, { theme }))

/** All that a chapter can be about, and what it can say of it. */
const OBJECTS: Readonly<Record<WealthDimension, readonly Phrases[]>> = {
  money_security: [...Object.values(OWN_SOURCES), ...THEMED_SOURCES],
  income_path: rowsOf(phrases.INCOME_MECHANISMS, MECHANISM_SHOWINGS),
  resource_exchange: rowsOf(phrases.INCOME_AMPLIFIERS, AMPLIFIER_SHOWINGS).map((amplifier) => ({
    ...amplifier,
    meaning: fill(phrases.RESOURCE_MODEL_MEANING, amplifier),
  })),
  risk_boundary: rowsOf(phrases.MONEY_LEAKS, LEAK_SHOWINGS),
  wealth_growth: rowsOf(phrases.RETENTION_PATTERNS, RETENTION_SHOWINGS),
}

const SETS = {
  money_security: ['stable_deep_value', 'sensitive_quality'],
  income_path: ['stable_compensation', 'platform_network'],
  resource_exchange: ['platform_network', 'personal_credibility'],
  risk_boundary: ['idealized_persistence', 'expectation_escalation'],
  wealth_growth: ['skill_reputation', 'method_network_assets'],
} as const satisfies Record<WealthDimension, readonly (keyof typeof WEALTH_FACETS)[]>

const FACTS = Object.values(WEALTH_SIGN_PHRASES)
  .map(({ income, growthStyle }) => `${income}、${growthStyle}`)
  .join('；')

function chapterPhrases(dimension: WealthDimension): readonly Phrases[] {
  const sets: readonly Phrases[] = SETS[dimension].map((set) => WEALTH_FACETS[set])
  return OBJECTS[dimension].flatMap((object) =>
    [...sets, fillAll(phrases.CHAPTER_FACETS[dimension], object)].map((facets) => ({
      ...object,
      alignedAction: object['advice']!,
      ...facets,
      factLead: FACTS,
      factSynthesis: FACTS,
      contextExpression: Object.values(phrases.CONTEXT_EXPRESSIONS).join('；'),
      secondarySentence: fill(phrases.SECONDARY_SENTENCE, object),
      boundary: phrases.BOUNDARIES[dimension],
      triggerMeaning: object['meaning']!,
      riskAdvice: object['advice']!,
      riskEscalation: object['chain'] ?? '',
    })),
  )
}

/** A single match refuses a report. */
const REFUSED =
  /[{}]|解锁|购买|锁定|查看完整|完整解析|暴富|稳赚|保证收益|投资一定|(必然|一定)赚钱|注定发财|\d\s*(%|％|个月|季度|次|天|周)|数字化服务|社群运营|专业咨询|流程优化|房地产|证券交易|医疗行业|教育行业|你(就是|是|必须成为|应该成为)(创业者|老板|企业主|上班族)|你的公司|你的企业|客户|报价|服务包|回款|销售渠道|转介绍|数据归属/
const MONEY_ACTION = /预算|合同|退出条件|现金流|成本率/

test.each(keysOf(WEALTH_CHAPTER_TEXTS))('%s: no text is refused, whatever fills it', (dimension) => {
  const { evidence, ...slots } = WEALTH_CHAPTER_TEXTS[dimension]
  const templates = keysOf(slots).flatMap((slot) => crossJoinTexts(slots[slot], WEALTH_TAIL_LINES[slot]))
  const filled = chapterPhrases(dimension).flatMap((each) =>
    [...templates, ...evidence].map((template) => fill(template, each)),
  )
  const isRefused = (text: string) =>
    REFUSED.test(text) ||
    /[。？]{2}|[^。？]$/.test(text) ||
    (dimension !== 'risk_boundary' && MONEY_ACTION.test(text))
  expect(filled.filter(isRefused)).toEqual([])
})

test('the chain of a risk is told, whichever summary is taken', () => {
  expect(
    WEALTH_CHAPTER_TEXTS.risk_boundary.summary.filter((text) => !text.includes('{riskEscalation}')),
  ).toEqual([])
})

const RECOGNITION = [
  /别人|外界/,
  /当|时|已经|遇到/,
  /会|往往|容易|本能/,
  /默认|觉得|不是|却/,
  /代价|吃亏|委屈|不甘|被忽略|没有得到/,
]

test('every opening has room for what fills it, and readers find themselves in it', () => {
  const heroes: readonly Phrases[] = [
    WEALTH_FACETS.stable_deep_value,
    WEALTH_FACETS.sensitive_quality,
    ...THEMED_SOURCES.map((source) => fillAll(phrases.CHAPTER_FACETS.money_security, source)),
  ]
  const openings = heroes.flatMap((hero) =>
    ['月亮落在巨蟹', '二宫有太阳、月亮、水星、金星、火星、木星、土星参与'].flatMap((heroAstrologyBridge) =>
      Object.values(WEALTH_OPENINGS)
        .flat()
        .map((template) =>
          fill(template, {
            ...hero,
            heroAstrologyBridge,
            heroActionClause: hero['heroAction']!,
            heroActionBare: hero['heroAction']!.replace(/^你会/, ''),
          }),
        ),
    ),
  )
  const isRecognised = (text: string) => RECOGNITION.filter((group) => group.test(text)).length >= 4
  expect(
    openings.filter(
      (text) => text.length < 55 || text.length > 150 || !isRecognised(text) || REFUSED.test(text),
    ),
  ).toEqual([])
})

test('what tells the whole report names no score and sells nothing', () => {
  const texts = Object.values(WEALTH_NARRATIVES)
    .flat()
    .map((text) => text.replace(/\{\w+\}/g, '某事'))
  expect(
    texts.filter((text) => REFUSED.test(text) || /能力指数|风险暴露|排在五项|第\s*\d+\s*位/.test(text)),
  ).toEqual([])
})
