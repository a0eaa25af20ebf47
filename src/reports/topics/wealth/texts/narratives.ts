import type { TopicNarrative } from '../../kit/document'
import type { Texts } from '../../kit/templates'
import { SETTLED_NARRATIVES } from './settledTexts'

/** By their families. Filled, 55 to 150 characters that name others, a moment, what you do, what you believe and its price: four of these at least. */
export const WEALTH_OPENINGS = {
  verdictFirst: [
    SETTLED_NARRATIVES.verdictFirst,
    '你挣钱的门道，是{heroVerdict}。修好一把椅子，别人给你整钱，你会翻遍口袋找零，觉得多拿不好意思。走到街口一问，那里的价钱已经是你的两倍。',
    '你能靠这个吃饭：{heroVerdict}。说到价钱，你会把声音放低，觉得别人要嫌贵。上一回，人家数都没数就付了，还问你下次什么时候有空。',
  ],
  sceneFirst: [
    '{heroEventScene}，{heroActionClause}。别人放心了，你觉得“{heroAssumption}”，也就没有开口。过一阵子才明白自己吃亏了：{heroCost}。',
    '{heroScene}，{heroActionClause}。忙完一起吃饭，账单转到你面前，你顺手付了。别人说下回他来；到了下回，你觉得提醒人家不好看，又付了一回。',
    '{heroEventScene}，别人都说这一块还是得你来。你会马上卷起袖子，价钱留到最后说。到了最后，大家都累了，你觉得不好再提，就这么回了家。',
  ],
  astrologyFirst: [
    SETTLED_NARRATIVES.astrologyFirst,
    '{heroAstrologyBridge}。{heroEventScene}，别人先想到你。你觉得举手的事不好收钱，会摆摆手。楼里的伞修到第五把，才在本子上记了一笔。',
  ],
  nodeFirst: [
    '事情做到第二年，要看一件事：{heroTurningPoint}。头一年你往往样样都管，觉得做熟了，钱自己会涨。别人已经看惯了你，价钱还是头一天那张标签上的数。',
    '有句话要早点问：{heroTurningPoint}？你会等别人先开口，觉得问了伤和气。拖到收摊的时候才问，大家都在叠桌布了。',
  ],
  dualityFirst: [
    '替别人还价，你会绕着摊子走两圈；买自己的东西，标签上写多少就付多少。{heroScene}，{heroActionClause}，自己那份价钱却忘了谈。',
    '你有两本账。替别人记的那本，一分不差；自己的那本，写到三月就停了。{heroScene}，{heroActionClause}，觉得该拿多少以后再算。',
  ],
  progressionFirst: [
    '你的路分三步：{heroProgression}。前两步你往往走得顺。到第三步的时候，要当面跟别人说一个数，你觉得喉咙发干，先去倒了杯水。',
    '照理说，{heroProgression}。前两样你会做足；到最后一样的时候，你已经在帮别人收桌子了，觉得改天说也行。',
  ],
  mirrorFirst: [
    '{heroMirror}。凑份子买礼物，钱都转到你这里，没交的那两份你会先垫上，觉得催人不好看。过了年翻聊天记录，那两份已经没有人提了。',
    '{heroMirror}。{heroScene}，{heroActionClause}。事后有人塞来一个信封，你推了三回，觉得收下就生分了。第二天，信封又从门缝里塞了进来。',
  ],
  recallFirst: [
    '回想{heroRecallPrompt}。{heroActionClause}，心里觉得“{heroAssumption}”。等听说别人拿了多少，你才算得出代价：{heroCost}。',
    '还记得{heroRecallPrompt}吗？那种日子你会高兴一整天，觉得价钱好说。晚上跟老朋友讲起来，人家问你收了多少，你才想起没有谈。',
  ],
} as const satisfies Record<string, readonly [string, string, ...string[]]>

/** The opening is chosen in its own way. */
export const WEALTH_NARRATIVES = {
  mainline_chain: [
    SETTLED_NARRATIVES.mainline_chain,
    '把你的摊子摆开来看：台面上是{valueLabel}，收钱凭{incomeLabel}，帮你吆喝的是{amplifierLabel}。收了摊还带得走的，是{growthLabel}。',
  ],
  mainline_resource: [
    '五项里，{strongestTitle}排在最前面。朋友去看旧车，叫上你一起。',
    '说到{strongestTitle}，你有自己的一套。楼下开店的两口子算不清楚，抱着账本来你家坐过。',
  ],
  mainline_tension: [
    '麻烦多半这样开头：{triggerMeaning}。头一天你只想买两条金鱼，到月底，灯和水泵都配齐了。',
    '你最容易漏钱的地方，叫{riskLabel}。柜子里有一双凑满减买的鞋，标签还没有剪。',
  ],
  mainline_next_step: [
    '下一次谈钱以前，办一件事：{heroBoundary}。去的时候带上一样做好的东西，往桌上一放。',
    '新路子可以等等。手上这一件，先{heroBoundary}。摊煎饼的也是翻好了这一张，才摊下一张。',
  ],
  final_strength: ['你最拿得稳的是{strongestTitle}。', '别人记得你，靠的是{valueLabel}。'],
  final_challenge: ['钱多半漏在{riskLabel}上。', '花钱要当心的一条路：{riskEscalation}。'],
  final_development: ['往后攒的是{growthLabel}。', '挣钱靠{incomeLabel}，攒下的是{growthLabel}。'],
  final_essence: [
    '{valueSocialMirror}。\n\n修表的师傅换了个米粒大的零件，收了一顿早点的钱，你付得痛快。轮到自己，你只收零件的钱。',
    '{valueReframe}。\n\n朋友把你介绍给人，说的是“人特别好”。请他再加半句，好在哪里。',
  ],
  final_risk: [
    '你想的是“{riskAssumption}”，所以第二笔钱比第一笔好出手。\n\n第一笔写在纸上，第二笔在饭桌上说了一句，第三笔是转完账才告诉家里的。',
    '{riskCost}。\n\n旧洗衣机修到第四回，师傅都不好意思收钱了。你送他下楼，又问换个电机要多少。',
  ],
  final_growth: [
    '钱花出去就换了地方，{growthLabel}还在你这里。\n\n存折旁边再放一个本子，记哪年学会了什么。过年的时候翻一翻，今年多了哪一样？',
    '钱靠{incomeLabel}进来，留下来的是{growthLabel}。\n\n菜市场里摆了十年的那家，多走两条街也有人去买。头一年，他们也是铺块布就开张的。',
  ],
  final_actions: [
    SETTLED_NARRATIVES.final_actions,
    '谈钱以前：{valueAdvice}。\n掏钱以前，隔一夜：{riskAdvice}。\n年底收拾抽屉的时候：{growthAdvice}。',
  ],
} as const satisfies Record<Exclude<TopicNarrative, 'hero_recognition'>, Texts<2>>
