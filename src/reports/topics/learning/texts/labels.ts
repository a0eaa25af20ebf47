/** What a family of signals is called, in the order of the table of phrases. */
export const LEARNING_LABELS = {
  learning_style: {
    structure_decomposition: '结构拆解与细节整理',
    immersive_association: '沉浸感受与整体联结',
    iterative_practice: '边做边学与迭代修正',
    sensory_experience: '具体体验与感官记忆',
    interest_driven: '兴趣驱动与成果呈现',
    independent_exploration: '自主探索与方法实验',
    social_learning: '讨论校准与协作学习',
    adaptive_learning: '灵活输入与方法调整',
  },
  comprehension_path: {
    framework_first: '系统模型与框架优先',
    pattern_connection: '整体联结与意义捕捉',
    practical_validation: '实际验证与可用判断',
    depth_inquiry: '深层追问与机制还原',
    big_picture: '全局视角与方向判断',
    cross_domain_synthesis: '跨域比较与综合联结',
    stepwise_accumulation: '逐步沉淀与稳定确认',
  },
  expression_ability: {
    structured_expression: '结构化表达与准确说明',
    narrative_empathy: '共情叙述与语境表达',
    rapid_response: '快速回应与现场推进',
    precise_writing: '准确组织与可复核表达',
    direct_assertion: '鲜明观点与直接推进',
    dialogic_clarification: '对话澄清与逐步输出',
    visual_metaphor: '画面比喻与形象呈现',
    teaching_output: '教学拆解与可用说明',
  },
  exam_pressure: {
    overchecking: '细节校验与输出时点',
    environment_sensitivity: '沉浸环境与启动速度',
    time_compression: '时间压缩与节奏管理',
    delayed_start: '启动成本与稳定节奏',
    scattered_attention: '注意力分流与任务收束',
    perfection_delay: '高标准与完成边界',
    authority_pressure: '评价压力与自我确认',
    energy_fluctuation: '能量波动与恢复安排',
  },
  growth_path: {
    steady_accumulation: '稳定积累与持续复用',
    feedback_loop: '输出反馈与循环修正',
    cross_domain_transfer: '跨主题迁移与系统复用',
    project_output: '项目输出与成果固化',
    deliberate_practice: '刻意练习与弱项突破',
    community_amplification: '社群反馈与协同放大',
    public_output: '公开输出与持续迭代',
  },
} as const

export type LearningDimension = keyof typeof LEARNING_LABELS
export type LearningFamily<D extends LearningDimension> = keyof (typeof LEARNING_LABELS)[D]

export const LEARNING_FALLBACK_LABELS = {
  learning_style: '灵活输入与方法调整',
  comprehension_path: '信息联结与逐步理解',
  expression_ability: '对话澄清与逐步输出',
  exam_pressure: '期限压力与节奏调整',
  growth_path: '反馈循环与能力沉淀',
} as const satisfies Record<LearningDimension, string>
