import type { TopicNarrative } from '../../kit/document'
import type { Texts } from '../../kit/templates'
import { SETTLED_NARRATIVES } from './settledTexts'

/** By their families. Filled, 55 to 150 characters that name others, a moment, what you do, what you believe and its price: four of these at least. */
export const WEALTH_OPENINGS = {
  verdictFirst: [
    SETTLED_NARRATIVES.verdictFirst,
    '你挣钱的门道，是{heroVerdict}。替人做件事，别人多给一点，你会推回去，觉得多拿不好意思。出去一打听，同样的活，别人收的已经是你的两倍。',
    '你能靠这个吃饭：{heroVerdict}。说到价钱，你会把声音放低，觉得别人要嫌贵。等对方一口答应，还问你下次什么时候有空，你才知道说低了。',
  ],
  sceneFirst: [
    '{heroEventScene}，{heroActionClause}。别人放心了，你觉得“{heroAssumption}”，也就没有开口。过一阵子才明白自己吃亏了：{heroCost}。',
    '{heroScene}，{heroActionClause}。忙完一起吃饭，账单转到你面前，你会顺手付掉。别人说下回他来；到了下回，你觉得提醒人家不好看，又是你付。',
    '{heroEventScene}，别人都说这一块还是得你来。你会马上卷起袖子，价钱留到最后说。到了最后，大家都累了，你觉得不好再提，就这么回了家。',
  ],
  astrologyFirst: [
    SETTLED_NARRATIVES.astrologyFirst,
    '{heroAstrologyBridge}。{heroEventScene}，别人先想到你。你觉得举手的事不好收钱，会摆摆手。帮到第五回，才想起一回也没有提过。',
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
    '你的路分三步：{heroProgression}。前两步你往往走得顺。到第三步的时候，要当面跟别人说一个数，你觉得难开口，就一直往后拖。',
    '照理说，{heroProgression}。前两样你会做足；到最后一样的时候，你已经在帮别人收桌子了，觉得改天说也行。',
  ],
  mirrorFirst: [
    '{heroMirror}。凑份子买礼物，钱都转到你这里，没交的那两份你会先垫上，觉得催人不好看。拖上一阵子，那两份已经没有人提了。',
    '{heroMirror}。{heroScene}，{heroActionClause}。事后有人要给你钱，你会推上三回，觉得收下就生分了。对方真的收回去，你又有点不是滋味。',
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
  mainline_resource: ['五项里，{strongestTitle}排在最前面。', '说到{strongestTitle}，你有自己的一套。'],
  mainline_tension: ['麻烦多半这样开头：{triggerMeaning}。', '你最容易漏钱的地方，叫{riskLabel}。'],
  mainline_next_step: [
    '下一次谈钱以前，办一件事：{heroBoundary}。',
    '新路子可以等等。手上这一件，先{heroBoundary}。',
  ],
  final_strength: ['你最拿得稳的是{strongestTitle}。', '别人记得你，靠的是{valueLabel}。'],
  final_challenge: ['钱多半漏在{riskLabel}上。', '花钱要当心的一条路：{riskEscalation}。'],
  final_development: ['往后攒的是{growthLabel}。', '挣钱靠{incomeLabel}，攒下的是{growthLabel}。'],
  final_essence: ['{valueSocialMirror}。', '{valueReframe}。'],
  final_risk: ['你想的是“{riskAssumption}”，所以第二笔钱比第一笔好出手。', '{riskCost}。'],
  final_growth: [
    '钱花出去就换了地方，{growthLabel}还在你这里。',
    '钱靠{incomeLabel}进来，留下来的是{growthLabel}。',
  ],
  final_actions: [
    SETTLED_NARRATIVES.final_actions,
    '谈钱以前：{valueAdvice}。\n掏钱以前，隔一夜：{riskAdvice}。\n年底收拾抽屉的时候：{growthAdvice}。',
  ],
} as const satisfies Record<Exclude<TopicNarrative, 'hero_recognition'>, Texts<2>>
