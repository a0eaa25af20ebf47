export const CAREER_SIGN_PHRASES = {
  aries: {
    role: '开创、竞争和主动承担',
    mode: '直接推进',
  },
  taurus: {
    role: '稳定产出、审美价值和资源管理',
    mode: '稳定积累',
  },
  gemini: {
    role: '信息处理、沟通连接和多线协作',
    mode: '灵活沟通',
  },
  cancer: {
    role: '照顾支持、安全经营和组织凝聚',
    mode: '照顾和经营',
  },
  leo: {
    role: '表达影响、创意呈现和被看见的角色',
    mode: '表达和呈现',
  },
  virgo: {
    role: '专业细节、流程优化和服务能力',
    mode: '细节和流程',
  },
  libra: {
    role: '合作协调、审美判断和关系平衡',
    mode: '协调和合作',
  },
  scorpio: {
    role: '深度研究、风险处理和资源整合',
    mode: '深入判断',
  },
  sagittarius: {
    role: '拓展视野、教育传播和远程机会',
    mode: '拓展和传播',
  },
  capricorn: {
    role: '结构管理、长期建设和责任兑现',
    mode: '结构和责任',
  },
  aquarius: {
    role: '系统创新、社群网络和独立方案',
    mode: '创新和系统',
  },
  pisces: {
    role: '想象共情、疗愈创作和柔性服务',
    mode: '共情和想象',
  },
} as const

/** By dimension and body. */
export const CAREER_BODY_TEXTS = {
  career_position: {
    sun: {
      ability: '让个人贡献被看见',
      outcome: '可以被识别的工作成果',
      risk: '过度在意证明自己',
      scene: '能看见个人贡献的角色',
      advice: '把个人目标转成可交付成果',
    },
    saturn: {
      ability: '持续承担并完成重要结果',
      outcome: '可以被验证的负责能力',
      risk: '把责任全部压在自己身上',
      scene: '规则清楚且能长期积累的体系',
      advice: '区分职责、承诺和额外承担',
    },
  },
  work_method: {
    mercury: {
      ability: '整理信息并说清重点',
      outcome: '清晰的工作方法',
      risk: '信息过载导致频繁切换',
      scene: '需要整理、沟通和判断的任务',
      advice: '先建立信息优先级再开始执行',
    },
    mars: {
      ability: '启动并持续推进任务',
      outcome: '把任务推向结果的执行力',
      risk: '开始过快而忽略持续性',
      scene: '目标明确且反馈及时的环境',
      advice: '为行动设置阶段检查点',
    },
  },
  resource_advantage: {
    jupiter: {
      ability: '连接机会并扩大工作影响',
      outcome: '可放大的职业机会',
      risk: '机会过多而分散投入',
      scene: '能够连接平台、知识或人脉的领域',
      advice: '只放大有承接能力的机会',
    },
    venus: {
      ability: '判断价值并建立合作',
      outcome: '容易被他人接住的专业价值',
      risk: '为了维持关系而降低标准',
      scene: '需要协作、审美或客户理解的工作',
      advice: '明确价值交换和合作边界',
    },
  },
  pressure_pattern: {
    moon: {
      ability: '感受环境回应并调整投入',
      outcome: '对工作氛围的敏锐感受',
      risk: '把外部评价变成内在压力',
      scene: '允许反馈和恢复的团队',
      advice: '把情绪信号和实际问题分开处理',
    },
    saturn: {
      ability: '对责任和结果的高要求',
      outcome: '对风险和后果的提前预判',
      risk: '长期硬扛、迟迟不求助',
      scene: '边界可协商且目标分阶段的环境',
      advice: '提前确认资源、期限和责任上限',
    },
  },
  growth_path: {
    jupiter: {
      ability: '学习并把经验带到新场景',
      outcome: '把经验带到更大场景的成长性',
      risk: '还没沉淀就急于扩大',
      scene: '能持续学习并逐步放大影响的路径',
      advice: '每次扩张前先验证可复用的方法',
    },
    saturn: {
      ability: '阶段训练累积能力',
      outcome: '越做越稳的职业后劲',
      risk: '把成长速度和他人比较',
      scene: '允许阶段性积累的长期路线',
      advice: '用里程碑而不是情绪判断进展',
    },
  },
} as const

/** {role} and {mode} are phrases of a sign, {ability} and {outcome} those of a body; `none` is for a dimension without signals. */
export const CAREER_SIGNAL_TEXTS = {
  midheaven: {
    statement: '天顶落在{sign}，职业角色更容易围绕{role}展开',
    meaning: '职业位置与责任方向',
    reality: '{role}',
    risk: '方向感会被外部评价牵动',
    scene: '职责边界和评价标准清楚的职业环境',
    advice: '先定义要承担的角色和可交付成果',
  },
  tenthHouse: {
    statement: '十宫的{body}让{role}更容易成为可见的职业主题',
    keyword: '职业呈现',
    meaning: '公开成果和职责承担更容易被看见',
    reality: '更容易在公开成果和职责承担中被看见',
    risk: '过度追求外部认可时容易把工作变成持续证明',
    scene: '有作品、职位或项目成果沉淀的环境',
    advice: '用具体成果定义职业价值',
  },
  bodyInSign: {
    statement: '{body}落在{sign}，事业上更容易以{mode}的方式通过{ability}形成{outcome}',
    reality: '{outcome}，通常以{mode}的方式呈现',
  },
  hardAspect: {
    statement: '{a}与{b}形成{aspect}，会放大事业压力的触发条件',
    keyword: '压力触发',
    meaning: '{a}与{b}之间的张力',
    reality: '高要求情境下更明显的应对反应',
    risk: '容易在压力中反复消耗',
    scene: '有反馈和复盘机制的环境',
    advice: '先处理触发条件再处理结果',
  },
  softAspect: {
    statement: '{a}与{b}形成{aspect}，提供共同处理问题的条件',
    keyword: '共同处理问题',
    meaning: '{a}与{b}之间的配合',
    reality: '把{a}和{b}的能力放在同一项任务里的综合表现',
    risk: '容易同时接下过多机会',
    scene: '能共享资源并看见成果的环境',
    advice: '给机会设置承接上限',
  },
  houseLinkage: {
    statement: '二宫、六宫和十宫的联动，把能力、日常执行和职业位置连接成可以逐步升级的路径',
    meaning: '能力通过日常执行进入职业位置',
    reality: '成果需要经过重复交付才能被放大',
    risk: '只看远期位置而忽略当下方法会失去抓手',
    scene: '能让能力逐步转成成果和角色的路径',
    advice: '把长期目标拆成当前可交付的步骤',
  },
  none: {
    statement: '基础星体结构提供了{title}的保守观察入口',
    meaning: '{title}的基础工作机制',
    reality: '先观察实际反馈再确认模式',
    risk: '在证据不足时过早下结论',
    scene: '允许试验和复盘的环境',
    advice: '记录实际行为和结果',
  },
} as const

export const HOUSE_LINKAGE_KEYWORDS = ['能力变现', '执行链路'] as const
