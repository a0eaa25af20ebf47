import type { Texts } from '../../kit/templates'

export const STRESS_NARRATIVES = {
  hero_recognition: [
    '你通常先感知变化，再用理解、行动或补位把局面稳住。真正影响恢复的，不是你能不能撑，而是能否在承担之前分清感受、责任和结束位置。',
    '你对环境和问题的变化反应很快，常常先让事情继续运转，之后才听见自己的疲惫。你的恢复转折点，是把敏锐保留下来，同时不再自动接管所有后果。',
  ],
  mainline_chain: [
    '你的压力路径更像“{baselineLabel} → {triggerLabel} → {responseLabel} → {recoveryLabel}”：先接收变化，再判断风险，随后用行动维持局面，最后需要靠明确收尾把自己带回来。',
    '对你来说，情绪不会孤立出现。{baselineMeaning}；当“{triggerLabel}”出现时，你会进入“{responseLabel}”，而“{recoveryLabel}”决定这次投入能不能真正结束。',
  ],
  mainline_resource: [
    '当前最值得保留的稳定支点是{strongestTitle}。{strongestMeaning}；把它安排进固定节奏，你就不必用过度承担来换取稳定。',
    '真正能托住你的不是“再坚持一下”，而是{strongestTitle}。{strongestMeaning}，它需要被当作日常条件，而不是事后奖励。',
  ],
  mainline_tension: [
    '核心张力落在“{pressureLabel}”。{pressureMeaning}；如果停止条件一直缺席，短期可靠会慢慢变成长期消耗。',
    '最需要反复观察的是“{pressureLabel}”。它通常沿着“感知变化—扩大责任—延后照顾自己”放大，越早在事实和边界处停下，恢复成本越低。',
  ],
  mainline_next_step: [
    '下一次压力出现时，先执行一个可结束的动作：{nextAdvice}。先让责任回到清楚位置，再决定是否继续投入。',
    '你的下一步不是更快解决，而是先确认范围：{nextAdvice}。完成这一轮后离开现场，让身体和注意力重新获得选择。',
  ],
  final_strength: [
    '你最值得保留的是{strongestTitle}背后的能力。{strongestMeaning}。它让你在复杂场景里保持判断，但不必因此长期替所有人兜底。',
  ],
  final_challenge: [
    '长期需要经营的是“{pressureLabel}”。{pressureMeaning}。当你在第一次想继续补位或确认时停一下，压力链就会少走一段。',
  ],
  final_development: [
    '适合你的长期方向，是让“{recoveryLabel}”进入每天的节奏：当天降低输入，阶段完成复盘，长期只保留有真实反馈的投入。',
  ],
  final_essence: [
    '你的情绪恢复本质是“{archetype}”：你先接收世界，再用行动维持稳定。真正成熟的版本，不是否定敏锐，而是让感受、责任和行动各自有位置。',
  ],
  final_risk: [
    '风险链通常从“{pressureLabel}”开始，经过“继续确认或补位”，最后变成“只有我能处理”。打断它的关键，是第一次发现边界不清时就把责任写回原位。',
  ],
  final_recovery: [
    '恢复要同时完成三件事：先降低输入，再让身体回到可感知的节奏，最后用一个明确结束动作关闭本轮。这样你才是在恢复，而不是把休息也变成任务。',
  ],
  final_actions: [
    '一、触发：记录让压力升高的具体条件。\n二、边界：接手前写清范围、责任人和交回时间。\n三、收尾：每天完成一次不再继续优化的结束动作。\n四、恢复：安排一段不以产出为目标的低输入时间。\n五、复盘：每周只调整一个仍然有效的节奏。',
  ],
} as const satisfies Readonly<
  Record<`final_${string}`, Texts<1>> & Record<'hero_recognition' | `mainline_${string}`, Texts<2>>
>
