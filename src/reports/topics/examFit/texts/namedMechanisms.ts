import type { ExamFitChapter } from './practice'

type NamedMechanismText = Record<
  'title' | 'lead' | 'reason' | 'performance' | 'scenario' | 'strength' | 'pressure' | 'advice',
  string
> & { chapter: ExamFitChapter; requires: readonly string[]; polarity: 'resource' | 'challenge' | 'mixed' }

/** `{orb:…}` is the orb of that pair, with two decimals. */
export const NAMED_MECHANISM_TEXTS = {
  systematic_correction: {
    chapter: 'academic_fit',
    requires: ['mercury:virgo', 'house:mercury:6'],
    title: '水星处女六宫的系统训练',
    polarity: 'resource',
    lead: '适配重点：把知识拆开学，再把答案独立做出来。 这份解读的正向支持，首先落在有规则、有步骤、能够反复校正的学习过程。',
    reason:
      '水星落在处女座，又在第6宫。占星里，水星说的是理解和表达，处女座说的是分门别类，第6宫说的是每天要做的活。本报告把三样合在一起，读作天天练、当天改的学法。',
    performance: '做过的题你都归了类，哪一类在哪里，伸手就翻得到。',
    scenario: '一套卷子改下来，你分得清哪几处是没背，哪几处是看错题，哪几处是会做却没写全。',
    strength: '一种错改过来了，你说得出是从哪天起没再犯的。',
    pressure: '卷子改得清清楚楚，下一套却迟迟不掐表做，总想再复习一遍。',
    advice: '挑三道自己会做的大题，一步不省地写完，请人照评分标准扣分。扣在同一处的，接着专练那一步。',
  },
  steady_reentry: {
    chapter: 'long_cycle_execution',
    requires: ['aspect:moon_saturn:trine'],
    title: '月亮拱土星的规律与持续',
    polarity: 'resource',
    lead: '适配重点：给积累稳定的节奏，也给计划调整的余地。 这份解读更支持规律推进，不能据此要求自己每天都保持同样的状态。',
    reason:
      '月亮与土星形成拱相，容许度约 {orb:moon_saturn}°。月亮在占星中关联日常感受与节奏，土星关联时间、责任和结构；本报告将这组关系解读为对规律与持续积累的支持。相位接近准确角度，是盘面几何信息，不是执行力测评分数。',
    performance: '断了几天，你也接得上。开头往往是一件小事，比如先背十个单词。',
    scenario: '忙上几天，书一页没翻。到了平常学习的钟点，你还是会坐回桌前。',
    strength: '你学得不算快，停得也少。一本书到了你手里，多半看得到最后一页。',
    pressure: '规律久了，改一点就难受。平常上午做的科目排到下午考，你整场都慢半拍。',
    advice: '找出一周里最乱的那天，只给它留一件十分钟的事，默写两个公式就行。别的日子照常。',
  },
  feedback_recovery: {
    chapter: 'exam_pressure_recovery',
    requires: ['aspect:moon_saturn:trine', 'jupiter:aquarius', 'house:jupiter:11'],
    title: '规律恢复与同伴反馈',
    polarity: 'resource',
    lead: '需要留意：第一次结果不好看时，能否继续处理题目，而不急着评价整个人。 本章讨论成绩反馈后的应对，不预设你已经存在某种焦虑。',
    reason:
      '月亮与土星形成拱相，说的是心情有每天的规律可以依靠；木星落在水瓶座、第11宫，说的是从同伴那里长见识。两条合起来看，考差以后，固定的时间和一两个肯说实话的人，能让你回到题目上来。',
    performance: '分数出来，你会先躲半天，谁也不见。躲完了，你去问别人那道题是怎么做的。',
    scenario: '别人改过的卷子拿回来，你先找写得好的那一处。看过了，才从错的地方改起。',
    strength: '别人说你哪里错了，你记下来的是题号。',
    pressure: '没考好的时候你躲着人，想问的那道题，也就没有地方问了。',
    advice: '跟一个同伴说好，换卷子的时候只写题号和改法，不写“加油”。每回改一题，改完再给对方看。',
  },
  research_community: {
    chapter: 'decision_conditions',
    requires: ['jupiter:aquarius', 'house:jupiter:11', 'mercury:virgo', 'house:mercury:6'],
    title: '木星水瓶十一宫的观点与交流',
    polarity: 'resource',
    lead: '考研值得认真考虑，投入规模仍要由目标与现实条件决定。 盘面的学习资源不能替你回答读哪个方向、何时考、是否脱产。',
    reason:
      '木星落在水瓶座、第11宫，水星落在处女座、第6宫。一头爱听不同的见解，一头肯做细活，合起来很像一个研究小组平常的日子。',
    performance: '听人讲完一件事，你想问的是，那个数字是怎么来的。',
    scenario: '约好一起读书的人，走着走着就少了。你多半是留下来的那个，还替大家改错别字。',
    strength: '跟你意见不合的人，你也坐得下来，一起核对一张表。',
    pressure: '听谁说都有道理，方向改了又改。认识的人多了，参考书没有多翻几页。',
    advice: '去旁听一次组会，听听他们为什么事争起来。你是想插嘴，还是想看表，回来的路上就知道了。',
  },
  context_to_structure: {
    chapter: 'academic_fit',
    requires: [
      'mercury:pisces',
      'house:mercury:12',
      'aspect:mercury_moon:conjunction',
      'aspect:mercury_saturn:sextile',
    ],
    title: '语境理解与结构表达',
    polarity: 'resource',
    lead: '适配重点：先进入问题，再把理解说清楚。 这份解读支持围绕具体材料与联系展开学习，同时把独立表达放进学习过程。',
    reason:
      '水星落在双鱼座、第12宫，与月亮相合，容许度约 {orb:mercury_moon}°，说的是从整段话的意味里去理解。水星又与土星形成六合，容许度约 {orb:mercury_saturn}°，说的是能把理解到的排出次序。度数只说明角度有多准，跟水平高低无关。',
    performance: '一段材料，你读出了说话的人心里不痛快，过后才看见他列了四条理由。',
    scenario: '案例题里的人一有难处，你就替他着急。答案写得很动人，该写的几点却没有写全。',
    strength: '作者没有写出来的那层意思，你听得出来。',
    pressure: '心里有了整件事的样子，就当是写出来了。隔一天再看，中间少了两步。',
    advice: '读完一段，拿三张小纸条，写他主张什么、凭什么、什么时候不成立。排好次序，照着写成一段。',
  },
  deep_work_boundary: {
    chapter: 'long_cycle_execution',
    requires: ['aspect:mercury_pluto:square', 'aspect:mercury_saturn:sextile'],
    title: '深入追问与任务边界',
    polarity: 'mixed',
    lead: '适配重点：允许深入，也要知道这一轮在哪里结束。 备考中的好奇心需要有空间，主任务同样需要按时完成。',
    reason:
      '水星与冥王星形成刑相，容许度约 {orb:mercury_pluto}°，说的是问起来不肯停。水星与土星形成六合，容许度约 {orb:mercury_saturn}°，说的是能给思考划一个范围。一条往下挖，一条喊收工。',
    performance: '你看书有两种速度，一天四十页，或者一天半页。',
    scenario: '一道题你能一路追到最开头。追到兴头上，要有闹钟响，你才肯去做下一题。',
    strength: '给你一个钟头，你能把一个概念的来历写成十行，行行有用。',
    pressure: '“再看一篇就动笔”，这句话你能说上好几天。',
    advice: '每天收工前的半小时只写不查，写今天弄明白的五句话。还想查的问题，留给星期天下午。',
  },
  private_processing_reentry: {
    chapter: 'exam_pressure_recovery',
    requires: [
      'house:moon:12',
      'house:mercury:12',
      'aspect:mercury_moon:conjunction',
      'aspect:mercury_saturn:sextile',
    ],
    title: '安静整理与具体反馈',
    polarity: 'mixed',
    lead: '需要留意：把“今天说不清楚”具体到一个学习环节，避免扩大成对全部能力的判断。 本章不从十二宫推断失眠、焦虑或其他健康问题。',
    reason:
      '月亮和水星都落在第12宫，又彼此相合，说的是安静待着的时候想得最清楚。水星与土星形成六合，说的是想清楚的事能排出次序，讲给人听。',
    performance: '大家讨论的时候你话不多，散了以后，才想起来该怎么说。',
    scenario: '当着大家，你有问题也不问。回去把那道题从头想一遍，写清楚了，再拿去问人。',
    strength: '出去待上二十分钟，你回来就知道自己卡在第几步。',
    pressure: '说不清楚，就干脆不说。一个小疑问闷在心里，后面几节都跟着看不懂。',
    advice: '一个人想完，把问题写成一句带页码的话，发给一个肯答的人。收到回话，当天就用在一道题上。',
  },
  vision_meets_training: {
    chapter: 'decision_conditions',
    requires: [
      'aspect:jupiter_neptune:square',
      'aspect:mars_neptune:square',
      'aspect:mercury_saturn:sextile',
    ],
    title: '深造愿景与真实训练',
    polarity: 'challenge',
    lead: '首要条件：喜欢这个方向，也愿意接受它实际怎样训练。 这是投入之前需要先弄清楚的一部分。',
    reason:
      '木星与海王星形成刑相，容许度约 {orb:jupiter_neptune}°；火星与海王星也形成刑相，容许度约 {orb:mars_neptune}°。两条问的是同一件事，心里的向往和每天要做的功课差多远。水星与土星形成六合，说的是你坐得下来，一项一项核对。',
    performance: '说起想读的专业，你能讲一个钟头。问到每天要做什么功课，你就答得含糊。',
    scenario:
      '想读心理学的人，想的多半是坐在窗边听人说话。教材翻开，头三章是统计。你想读的那一门，头三章是什么？',
    strength: '向往的事，你肯花工夫去打听。打听来的和想的不一样，你也听得完。',
    pressure: '一听说哪门课很苦，你就想，到了那边自然会喜欢。',
    advice: '借一本那个专业最厚的教材，连学五天，一天一节，课后题也做。第六天早上，看看自己还翻不翻它。',
  },
} as const satisfies Record<string, NamedMechanismText>
