import type { TopicNarrative } from '../../kit/document'
import type { Texts } from '../../kit/templates'

export const LEARNING_NARRATIVES = {
  hero_recognition: [
    '你更适合从{learningLabel}开始，再用输出检验自己是否真正理解。真正的优势，不是输入得快，而是能把理解留下来。',
    '你习惯先用{learningLabel}找到入口，再逐步把内容理清。真正适合你的，不是堆积信息，而是形成自己的方法。',
    '你更容易从{learningLabel}进入状态，再通过表达看清自己是否理解。需要经营的，是让每次学习都留下可以继续使用的成果。',
  ],
  mainline_chain: [
    '你的认知主线是“{learningLabel} → {comprehensionLabel} → {expressionLabel} → {growthLabel}”。前一步负责理清内容，后一步负责确认它能不能真正使用。',
    '更适合你的路径，是从{learningLabel}进入，用{comprehensionLabel}理清重点，再以{expressionLabel}检验结果。最后让{growthLabel}把有效经验留下来。',
    '{learningLabel}帮你进入状态，{comprehensionLabel}帮你形成判断。接下来要用{expressionLabel}和{growthLabel}把理解变成成果。',
  ],
  mainline_resource: [
    '你当前最稳定的资源是{strongestTitle}。{strongestMeaning}；把它用在真实任务里，会比单纯增加学习时间更有效。',
    '真正能反复托住你的，是{strongestTitle}。{strongestMeaning}；只要留下具体成果，这项能力就能继续积累。',
    '最值得优先放大的，是{strongestTitle}。{strongestMeaning}；它能帮助其他学习环节更快进入正向循环。',
  ],
  mainline_tension: [
    '你最需要留意的是{pressureLabel}。{pressureMeaning}；问题不在能力，而在压力启动后容易打乱原有节奏。',
    '需要长期经营的是{pressureLabel}。它常让准备、输出和恢复互相挤压，也会让认真投入变成额外负担。',
    '当前最重要的课题是{pressureLabel}。越早看见第一步反应，越容易在失速前把节奏拉回来。',
  ],
  mainline_next_step: [
    '下一次遇到重要任务，先做一个动作：{pressureAdvice}。完成后再根据真实反馈决定补什么。',
    '下一步先不要增加新方法。试着{pressureAdvice}，让第一份可见结果替你判断后续方向。',
    '先从压力链的第一步开始调整：{pressureAdvice}。范围不用大，但结果必须看得见。',
  ],
  final_strength: [
    '你最值得保留的是{strongestTitle}背后的能力。它能让一次经验成为下一次解决问题的起点。',
    '{strongestTitle}是你最容易建立正向反馈的部分。下一阶段可以先围绕它安排学习和练习。',
    '先把{strongestTitle}用到真实任务，再让表达和复盘接住结果。这样比每个环节平均用力更适合你。',
  ],
  final_challenge: [
    '最需要经营的是{pressureLabel}。提前看见触发条件并设置结束点，能减少后期的补偿式投入。',
    '{pressureLabel}不是固定短板，而是一条可以提前识别的反应链。真正有效的是在第一步就调整。',
    '当{pressureLabel}出现时，先缩小任务边界，再判断是否真的需要投入更多时间。',
  ],
  final_development: [
    '长期更适合按“{learningLoop}”推进。每一轮都留下一个可用成果，下一次才不必重新开始。',
    '你的长期成长不依赖一次爆发，而依赖{learningLoop}持续发生。稳定重复会把理解变成方法。',
    '把{learningLoop}放进真实任务。知识经过多次使用，才会逐步变成可靠的判断和能力。',
  ],
  final_essence: [
    '你更接近{archetype}。你需要先用{learningLabel}找到入口，再通过实际输出确认理解。',
    '{archetype}描述的是你的认知节奏。先把内容理清，再让{expressionLabel}帮助你发现遗漏。',
    '你的核心认知特征是{archetype}。方法是否适合，要看它能不能让理解变得清楚、可说、可用。',
  ],
  final_risk: [
    '你的压力链通常从{pressureLabel}开始。具体来看，{pressureChain}。第一步出现时就调整，比事后补救更有效。',
    '压力不等于能力不足。更需要看见{pressureLabel}怎样沿着“{pressureChain}”逐步放大，并尽早打断它。',
    '真正需要留意的不是一次状态变化，而是{pressureLabel}何时开始影响行动。先处理第一步，恢复成本会更低。',
  ],
  final_growth: [
    '适合你的成长路径是“{learningLoop}”。理解负责确定方向，表达和反馈负责检验结果。',
    '从理解到能力，需要让“{learningLoop}”持续发生。每一轮留下成果，经验才会逐步积累。',
    '你的长期路径是{learningLoop}。顺序可以调整，但不能长期只有输入，没有输出和反馈。',
  ],
  final_actions: [
    '一、入口：先用{learningLabel}进入状态。\n二、理解：围绕一个真实问题展开。\n三、表达：先给结论，再补依据。\n四、压力：从第一个触发点处理。\n五、成长：用可见成果确认进步。',
    '一、学习：保留一种有效入口。\n二、理解：每次只解决一个主问题。\n三、表达：用一次输出检查盲点。\n四、压力：提前设置结束条件。\n五、复用：让旧成果进入新任务。',
    '一、开始：从{learningLabel}切入。\n二、组织：用{comprehensionLabel}理清重点。\n三、检验：通过{expressionLabel}检查理解。\n四、调整：在压力刚出现时缩小任务。\n五、沉淀：保存一份下次还能使用的成果。',
  ],
} as const satisfies Record<TopicNarrative, Texts<3>>
