/** Lists stand in the order in which their conditions are tried. */
export const CURRENT_ROLES = [
  '项目与业务综合负责',
  '专业、方案与项目主导',
  '主动开拓和项目主导',
  '信息连接和沟通统筹',
  '复杂问题处理和风险判断',
  '对外呈现和成果主导',
  '团队经营和支持管理',
  '专业、项目和业务的综合负责',
] as const

export const NEXT_ROLES = {
  专业: '专业或项目负责人',
  团队: '团队或业务负责人',
  信息: '项目统筹或业务负责人',
  other: '项目或业务负责人',
} as const

export const ABILITIES = {
  sun_libra: '综合判断、协调合作关系和持续推进结果',
  deep: '深度分析、结构化整理和把复杂问题转成可执行方案',
  jupiter: {
    taurus: '稳定经营资源、判断长期价值和持续兑现结果',
    capricorn: '稳定经营资源、判断长期价值和持续兑现结果',
    gemini: '整合信息、连接机会和打开新的合作入口',
    aquarius: '整合信息、连接机会和打开新的合作入口',
    cancer: '理解真实需求、承接关系并经营长期信任',
    pisces: '理解真实需求、承接关系并经营长期信任',
    leo: '呈现价值、放大个人贡献并争取更大影响力',
    libra: '平衡合作条件、建立交换关系并促成共同结果',
    sagittarius: '拓展视野、连接更大平台并把机会带进实践',
    virgo: '筛选有效机会、优化承接方式并提高交付质量',
    aries: '主动发现机会、快速试验并扩大行动范围',
  },
  families: {
    depth: '深入分析和追查问题根源',
    structure: '把复杂信息整理成清楚的方法',
    resources: '连接合适的人、机会和合作条件',
    communication: '把重点说清楚并协调不同信息',
    initiative: '主动启动并把判断推进成行动',
    responsibility: '在关键任务中持续承担结果',
    visibility: '让个人贡献和成果被准确看见',
    adaptation: '把经验迁移到新的工作场景',
  },
  other: '分析问题、形成判断并推进结果',
} as const

export const ABILITY_SCENES = [
  '研究、分析、产品、运营优化、流程设计和专业方案工作',
  '跨部门项目、客户合作、业务异常和需要多人协调的任务',
  '研究、分析、产品、运营优化、流程设计和专业方案工作',
  '跨部门项目、客户合作、业务协调和需要多人配合的任务',
  '从零启动、推进变化、解决现场问题和需要快速行动的任务',
  '需要判断、沟通和持续交付的复杂工作',
] as const

export const ABILITY_RESULTS = [
  '完整项目案例、专业方法和方案决策权',
  '完整项目案例、客户关系和业务判断权',
  '完整案例、专业方法和方案决策权',
  '客户关系、项目案例和可被复用的合作方法',
  '可验证的项目结果、方法和负责范围',
] as const

export const ABILITY_OVERUSE = {
  structure: {
    abilityOveruseRisk: '把已经足够的信息继续拆得过细，迟迟不进入交付',
    abilityOveruseCost: '复核时间越来越长，真正重要的执行窗口被压缩',
    abilityScenarioFocus: '流程、质量标准和可重复的交付方法',
    abilityAdvice: '给每次复核设定停止条件，并留下版本记录',
  },
  depth: {
    abilityOveruseRisk: '每个问题都想追到最深处，难以按任务需要收束',
    abilityOveruseCost: '研究强度超过交付需要，时间和注意力被单点问题占用',
    abilityScenarioFocus: '复杂问题、关键风险和能够复用的判断依据',
    abilityAdvice: '先写清本轮要解决的层级，超出范围的问题单独记录',
  },
  communication: {
    abilityOveruseRisk: '同时接住过多人的需求，把协调本身当成了推进结果',
    abilityOveruseCost: '切换和沟通占掉专注时间，关键决定反而变慢',
    abilityScenarioFocus: '信息对齐、关键协作和能够沉淀的共同结果',
    abilityAdvice: '把需要同步的事项集中处理，并明确谁负责最后决定',
  },
  resources: {
    abilityOveruseRisk: '机会一多就扩大承接范围，还没有判断哪些值得长期投入',
    abilityOveruseCost: '看似接触了更多机会，真正能够沉淀的结果反而变少',
    abilityScenarioFocus: '能形成长期合作、清楚交换和完整结果的机会',
    abilityAdvice: '先写清机会的回报、成本和成果归属，再决定是否承接',
  },
  initiative: {
    abilityOveruseRisk: '把更快行动当成解决条件问题的方法',
    abilityOveruseCost: '返工和承诺不断增加，后续交付没有足够余量',
    abilityScenarioFocus: '目标明确、反馈及时并且能看见结果的推进任务',
    abilityAdvice: '启动前只确认关键条件，推进中设置一次回看节点',
  },
  other: {
    abilityOveruseRisk: '为了把事情做好而扩大自己的处理范围',
    abilityOveruseCost: '个人投入增加，但成果和负责范围没有同步增长',
    abilityScenarioFocus: '能够形成案例、方法和明确成果归属的任务',
    abilityAdvice: '每次交付都记录责任边界、结果和下一次可复用的方法',
  },
} as const

/** By the sign of Mercury; `other` for the rest and for none, `withoutSignals` when 工作方式 has no signal either. */
export const WORK_STYLES = {
  virgo: '先整理细节和流程，再定位关键问题',
  pisces: '先感受整体信息和隐性线索，再逐步深入',
  scorpio: '先追查问题根源，再集中处理关键环节',
  gemini: '先收集信息并快速切换，再决定优先顺序',
  libra: '先听取不同意见，再寻找可以推进的共同方案',
  taurus: '先确认可执行的步骤，再按稳定节奏推进',
  aries: '先做出明确判断，再快速启动行动',
  leo: '先确定要呈现的重点，再组织表达和执行',
  sagittarius: '先看清整体方向，再把经验带到具体任务',
  aquarius: '先重新设计方法，再寻找更高效的实现方式',
  cancer: '先观察团队和实际需求，再安排推进方式',
  other: '先判断关键问题，再集中推进',
  withoutSignals: '先确认问题，再决定推进方式',
} as const

/** By the sign of Mars, as above. */
export const WORK_ACTION_STYLES = {
  scorpio: '在发现问题后继续向深层原因推进',
  taurus: '在确认方向后持续推进，启动后不轻易改变',
  aries: '在判断方向后迅速启动，并用反馈校正行动',
  sagittarius: '在确认方向后持续扩大行动范围',
  capricorn: '在确认目标后按计划持续推进并承担结果',
  virgo: '在确认重点后持续校正细节和执行步骤',
  gemini: '在确认优先级后快速切换并推进多个环节',
  aquarius: '在确认方法后持续优化实现路径',
  pisces: '在确认方向后持续投入并根据现场反馈调整',
  cancer: '在确认需求后持续照顾实际执行和团队承接',
  leo: '在确认重点后持续推进呈现和结果',
  libra: '在确认共识后持续协调各方并推进结果',
  other: '在确认方向后继续推进任务',
  withoutSignals: '在确认方向后持续推进任务',
} as const

export const WORK_SCENES = [
  '信息复杂、原因隐藏且需要深度判断的任务',
  '需要整理细节、优化流程并分阶段交付的任务',
  '目标明确、反馈及时并允许逐步试错的项目',
  '需要沟通、整理信息并协调多人配合的任务',
  '目标清楚、允许独立判断并且有明确交付节点的项目',
] as const

export const PRESSURE_CHAINS = [
  {
    pressureLabel: '责任容易超过权限和实际资源',
    pressureTrigger: '项目出现问题、合作方推进不到位或期限开始紧张',
    pressureCheck: '结果责任、决策权限、可调用资源和成果归属',
    pressureReaction: '先把事情接住并主动补位，尽量让最终结果不受影响',
    pressureCost: '事情做得越来越多，但成果归属和职业位置没有同步增加',
    pressureMechanism: '责任、权限和成果归属没有同步提高',
    pressureEscalation: '先替团队补位，后来连结构性缺口也由你承担',
    pressureRecovery: '把额外承担写回项目分工，并给承诺设置上限',
  },
  {
    pressureLabel: '开始投入后发现条件不足，却继续用个人投入补缺口',
    pressureTrigger: '机会看起来值得做，但目标、资源或合作责任没有确认清楚',
    pressureCheck: '目标、现有资源、合作方责任和条件变化后的处理方式',
    pressureReaction: '先答应或先开始，再在推进中继续分析、修改和补位',
    pressureCost: '一个普通任务占用远超预期时间，并挤压其他更重要的工作',
    pressureMechanism: '机会判断、合作预期与现实条件之间出现偏差',
    pressureEscalation: '先答应以后才发现目标、资源和合作责任需要重新谈',
    pressureRecovery: '把机会拆成可验证的小阶段，再逐步扩大承诺',
  },
  {
    pressureLabel: '复杂问题容易变成个人必须解决到底的责任',
    pressureTrigger: '问题反复出现、关键原因隐藏或风险没有明确承接人',
    pressureCheck: '问题边界、决策权限、风险承接人和完成标准',
    pressureReaction: '先继续深挖根因并把关键环节接过来，直到自己认为问题真正解决',
    pressureCost: '投入深度不断增加，但项目未必因此获得相应的决策空间',
    pressureMechanism: '深度判断与责任边界之间出现错位',
    pressureEscalation: '先处理一个关键问题，后来连相关环节和潜在风险也一并承接',
    pressureRecovery: '先定义本轮解决层级，把超出权限的风险交回正式责任人',
  },
  {
    pressureLabel: '行动速度容易超过条件确认和资源准备',
    pressureTrigger: '机会出现、目标变化或现场需要马上给出回应',
    pressureCheck: '目标、资源、决策人和退出条件',
    pressureReaction: '先启动并承诺结果，再在推进中补齐条件和协作',
    pressureCost: '前期看起来推进很快，后期却被返工、补位和承诺拖住',
    pressureMechanism: '行动冲劲与现实承接条件之间出现错位',
    pressureEscalation: '先用速度解决现场问题，后来又用更多投入弥补前面的判断缺口',
    pressureRecovery: '启动前只确认关键条件，条件变化时及时重谈范围',
  },
  {
    pressureLabel: '工作氛围和他人反馈容易进入你的责任范围',
    pressureTrigger: '团队情绪波动、合作回应变慢或别人开始表达不满',
    pressureCheck: '这是任务问题、关系问题，还是需要由你承接的结果问题',
    pressureReaction: '先感受变化并主动调整投入，尽量让周围的人恢复稳定',
    pressureCost: '你承担了额外的情绪和协调成本，却不一定获得更清楚的工作结果',
    pressureMechanism: '环境感受与实际任务责任混在了一起',
    pressureEscalation: '先处理别人的不安，后来连不属于你的关系成本也一起背上',
    pressureRecovery: '把情绪反馈记录下来，再单独确认真正需要解决的任务问题',
  },
  {
    pressureLabel: '信息和协作入口过多，容易让承接范围不断扩大',
    pressureTrigger: '多人同时提出需求、方向尚未统一或临时信息不断进入',
    pressureCheck: '当前优先级、最终决定人、信息截止点和交付标准',
    pressureReaction: '先回应并协调各方，之后再试图重新整理真正重要的顺序',
    pressureCost: '沟通看似都接住了，关键任务却被切换成本推迟',
    pressureMechanism: '信息流动速度超过了取舍和决策速度',
    pressureEscalation: '先增加沟通来维持合作，后来又用个人时间补回被切碎的执行',
    pressureRecovery: '把信息集中到固定窗口处理，未进入优先级的事项暂不承诺',
  },
] as const

export const GROWTH_MODELS = [
  {
    growthModel: '专业积累 → 完整项目 → 专业或项目判断权',
    currentStage: '形成一项有辨识度的专业能力，并积累真实案例',
    midStage: '把解决别人提出的问题推进到定义问题并制定方案',
    longStage: '专业负责人、项目负责人或策略与方案主导者',
  },
  {
    growthModel: '执行 → 项目 → 业务或资源主导',
    currentStage: '积累完整项目经验、客户理解和可靠合作关系',
    midStage: '从参与项目转为拥有项目，承担目标、资源和结果',
    longStage: '业务负责人、项目负责人或资源整合型角色',
  },
  {
    growthModel: '经验迁移 → 更大场景 → 复合能力主导',
    currentStage: '把当前能力用于不同任务，并确认哪些方法可以复用',
    midStage: '把单一任务经验迁移到跨场景的问题和方案',
    longStage: '能够把经验迁移到更大范围并主导复杂问题的角色',
  },
  {
    growthModel: '阶段积累 → 稳定交付 → 负责范围扩大',
    currentStage: '通过阶段性任务形成稳定方法，并留下可复盘的成果',
    midStage: '从完成单个环节进到维护一套完整流程或标准',
    longStage: '能够对长期流程、质量标准或稳定业务结果负责的位置',
  },
  {
    growthModel: '能力 → 项目 → 更完整的负责范围',
    currentStage: '把一项核心能力用于真实任务并留下结果',
    midStage: '从完成分配任务扩展到完整环节和关键判断',
    longStage: '能够对一块业务或复杂项目独立负责的位置',
  },
] as const

export const GROWTH_FOCUS = {
  depth: {
    growthRisk: '一直停留在分析和准备，迟迟没有形成可见成果',
    growthCheck: '复杂判断是否已经进入方案和决策',
  },
  resources: {
    growthRisk: '机会不断增加，却没有一条沉淀为长期主线',
    growthCheck: '机会是否已经转成稳定的结果责任',
  },
  adaptation: {
    growthRisk: '频繁切换场景，经验始终停留在表面',
    growthCheck: '方法是否能带到更大的问题和场景',
  },
  structure: {
    growthRisk: '只把工作做得更熟，却没有扩大判断和负责范围',
    growthCheck: '交付是否已经形成可复用的流程或标准',
  },
  other: {
    growthRisk: '做了很多，却没有留下能证明能力升级的完整成果',
    growthCheck: '负责范围和判断权是否真的在增加',
  },
} as const

export const ENVIRONMENTS = [
  '目标清楚、允许独立判断并且能看见专业成果的环境',
  '需要协调客户、团队和合作方，并且能明确分配结果责任的环境',
  '规则清楚、成果可见并且能够逐步扩大负责范围的环境',
] as const

export const MISMATCH_ENVIRONMENTS = [
  '目标反复变化、合作责任模糊且缺少明确交付标准的项目',
  '复杂问题都由你继续深挖，但关键决策仍由别人掌握的岗位',
  '需要你快速承担结果，却没有同步给出资源和退出条件的项目',
  '责任高但决定权低、资源只能靠个人争取的岗位',
] as const

export const UPGRADES = [
  '把深度判断转化成完整案例、方案权和实际决策权',
  '逐渐获得完整项目、真实决策空间和资源调度权',
  '让能力进入完整项目、明确成果和更大的判断范围',
] as const

export const WORK_RISKS = [
  '已经找到一个原因以后仍继续向更深处追查，迟迟不收束交付范围',
  '方向已经变化以后仍沿着原计划持续投入，调整成本越来越高',
  '启动速度超过条件确认，后面需要用返工和补位补回前面的缺口',
  '同时推进太多环节，优先级不断变化而没有形成完整交付',
  '不断扩大分析范围，迟迟不进入交付',
  '同时回应过多信息，频繁切换任务',
  '启动过快，却没有为后续交付留下余量',
  '把已经足够的信息继续拆得过细',
  '继续增加处理范围，挤压真正重要的交付',
] as const

export const CONDITIONS = ['目标、资源和责任清楚', '触发条件已经被识别'] as const

export const SEMANTIC_DEFAULTS = {
  career_position: {
    label: '逐层承担结果',
    meaning: '职业位置需要通过真实责任和结果逐步确认',
  },
  work_method: {
    label: '先判断再推进',
    meaning: '工作方式需要在判断质量和推进效率之间取得平衡',
  },
  resource_advantage: {
    label: '把优势转成成果',
    meaning: '核心优势需要转化为可验证、可复用的成果',
  },
  pressure_pattern: {
    label: '责任、权限与资源边界',
    meaning: '压力管理需要让责任、权限和资源保持对应',
  },
  growth_path: {
    label: '让经验形成升级闭环',
    meaning: '成长需要让经验逐步进入更完整的判断和结果责任',
  },
} as const
