import type { TopicNarrative } from '../../kit/document'
import { SETTLED_NARRATIVES } from './settledTexts'

/** The first is also the report's verdict: 55 to 220 characters once it is filled. */
export const CAREER_NARRATIVES = {
  hero_recognition: [
    SETTLED_NARRATIVES.hero_recognition,
    '事情难办的时候，别人会来找你，因为你能{ability}。你往往{workStyle}。只是责任没有说清的时候，容易变成这样：{pressureCost}。',
    '遇到{abilityScene}，别人会想起你。你会{workStyle}，搭过班的人愿意再跟你一组。要是没谈清楚就接了手，多半会这样：{pressureCost}。',
  ],
  mainline_chain: [
    '你靠近的位置是{currentRole}，干起活来，你习惯{workActionStyle}。照这条路再上一级，是{nextRole}。',
    '活到了手里，你多半{workActionStyle}。你眼下靠近的位置是{currentRole}。单位里再招{nextRole}，可以去报个名。',
  ],
  mainline_resource: [
    '撇开压力不说，你最稳的是{strongestTitle}。忙季缺人手，几个组都来借你，看中的是你能{ability}。',
    '除去压力那一项，{strongestTitle}的指数最高。碰上{abilityScene}，你坐下就知道从哪儿动手。',
  ],
  mainline_tension: [
    '{pressureTrigger}的时候，你会{pressureReaction}。旁人只当你那几天正好有空。',
    '一年里最累的，多半是这件事：{pressureLabel}。活交上去了，你在座位上又坐了一会儿。',
  ],
  mainline_next_step: [
    '下次有人说“这个你最熟，你来吧”，先别点头，问清楚：{pressureCheck}。',
    '新任务派下来，动手以前问明白：{pressureCheck}。答不上来的，请派活的人去打听。',
  ],
  final_strength: [
    '你能{ability}，在{abilityScene}里最看得出来。',
    '活做得好的时候，你手上会留下{abilityResult}。',
  ],
  final_challenge: [
    '{pressureTrigger}，你就会{pressureReaction}。',
    '最费力气的是“{pressureLabel}”，到头来{pressureCost}。',
  ],
  final_development: [
    '眼下做的是这一步：{currentStage}。下一步：{midStage}。',
    '中间要走的一步：{midStage}。远处是{longStage}。',
  ],
  final_essence: [
    '换过几张桌子，轮到你的还是这类活：{valueTasks}。',
    '给你换个头衔，你靠的还是这一样：{valueGift}。',
  ],
  final_risk: [
    '有一笔代价，工资条上看不见：{pressureCost}。',
    '年年考核，你都绕开同一件事：{pressureLabel}。',
  ],
  final_growth: [
    '眼下这几年，先做成一件事：{currentStage}。有了这个底子，别人会放心把整件事交给你。\n\n再往后，试着{midStage}；走得远了，你会更接近{longStage}。',
    '眼下要紧的是{currentStage}。\n\n再往后：{midStage}。哪天新来的人管你叫师傅，你离{longStage}就近了。',
  ],
  final_actions: [
    SETTLED_NARRATIVES.final_actions,
    '开年，挑一件年内做得完的。年中，跟派活的人对一遍，哪些算你的。入冬以前，把做成的那件写成一页纸，交接用得上，谈加薪也用得上。',
  ],
} as const satisfies Record<TopicNarrative, readonly [string, string, ...string[]]>
