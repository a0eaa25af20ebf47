export const SETTLED_PHRASES = {
  structure_decomposition: {
    meaning: '先确认定义、步骤和边界，再把信息整理成可重复调用的方法',
    reality: '面对新内容时，你通常先找分类、顺序和判断标准',
    strength: '能把模糊内容拆成步骤，也能定位错误发生在哪个环节',
    risk: '细节校验过度时，准备会占用真正练习和反馈的时间',
    scene: '适合使用清单、对比表、错题整理和一页框架',
    advice: '先完成最小可用框架，再安排第二轮细节修正',
  },
  time_compression: {
    meaning: '期限变紧时，真实水平容易受到任务排序和冲刺节奏影响',
    reality: '多个任务同时靠近截止点时，你容易先处理最紧急而不是最关键的部分',
    strength: '阶段目标清楚时，你能在压力中守住基本交付',
    risk: '连续应急会压缩模拟、复盘和恢复时间',
    scene: '适合使用倒排计划和每阶段明确的结束条件',
    advice: '先锁定关键任务和最低交付线，再决定哪些内容可以延后',
  },
} as const

export const SETTLED_FALLBACK = {
  exam_pressure: {
    meaning: '压力需要通过任务排序、恢复和输出安排进行管理',
    reality: '任务堆叠时，学习质量容易受到节奏影响',
    strength: '目标清楚时能够守住基本推进',
    risk: '持续加码会压缩练习和恢复',
    scene: '适合分阶段安排准备、输出和复盘',
    advice: '先减少任务数量，再守住最关键的一次输出',
  },
} as const
