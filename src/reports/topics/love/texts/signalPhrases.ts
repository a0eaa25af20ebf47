import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'
import type { Texts } from '../../kit/templates'

/** How much a sign brings into love, and how much it asks of it. */
export const LOVE_SIGN_FACTORS = {
  aries: { resource: 0.62, challenge: 0.46 },
  taurus: { resource: 0.78, challenge: 0.34 },
  gemini: { resource: 0.66, challenge: 0.46 },
  cancer: { resource: 0.78, challenge: 0.42 },
  leo: { resource: 0.72, challenge: 0.34 },
  virgo: { resource: 0.62, challenge: 0.4 },
  libra: { resource: 0.78, challenge: 0.34 },
  scorpio: { resource: 0.72, challenge: 0.46 },
  sagittarius: { resource: 0.66, challenge: 0.46 },
  capricorn: { resource: 0.62, challenge: 0.4 },
  aquarius: { resource: 0.66, challenge: 0.46 },
  pisces: { resource: 0.72, challenge: 0.42 },
} as const satisfies Record<ZodiacSign, { readonly resource: number; readonly challenge: number }>

export const LOVE_SIGN_PHRASES = {
  /** What wakes an interest. */
  venus: {
    aries: '直接、鲜活和主动的回应',
    taurus: '稳定、感官舒适和真实照顾',
    gemini: '聪明表达、轻松对话和新鲜感',
    cancer: '温柔保护、情绪照应和家的感觉',
    leo: '明亮表达、欣赏感和被认真看见',
    virgo: '细节可靠、日常照顾和实际帮助',
    libra: '体面分寸、审美气质和相处平衡',
    scorpio: '深度吸引、专注感和强烈确认',
    sagittarius: '开阔视野、自由感和共同探索',
    capricorn: '成熟承担、稳定承诺和现实能力',
    aquarius: '独特想法、朋友感和精神空间',
    pisces: '共情氛围、浪漫想象和柔软连接',
  },
  /** How somebody comes closer. */
  mars: {
    aries: '主动推进、快速试探',
    taurus: '慢慢靠近、用行动确认',
    gemini: '聊天试探、保持轻盈',
    cancer: '照顾对方、先建立安全感',
    leo: '表达喜欢、制造被重视感',
    virgo: '观察细节、用实际行动靠近',
    libra: '维持体面、寻找双方都舒服的节奏',
    scorpio: '深度确认、观察对方是否真诚',
    sagittarius: '一起体验、在自由感中升温',
    capricorn: '先看现实条件，再决定投入',
    aquarius: '从朋友感和共同想法开始',
    pisces: '用氛围、感受和想象力靠近',
  },
  /** What closeness needs. */
  intimacy: {
    aries: '清楚回应和不拖泥带水',
    taurus: '稳定陪伴和可兑现的关心',
    gemini: '持续交流和思想上的好玩',
    cancer: '情绪被接住和生活层面的安心',
    leo: '被欣赏、被优先选择',
    virgo: '细节可靠和日常照顾',
    libra: '公平尊重和相处的体面感',
    scorpio: '深度信任和专一确认',
    sagittarius: '共同成长和足够空间',
    capricorn: '责任感、时间证明和现实承接',
    aquarius: '精神自由和不被控制',
    pisces: '情感共鸣和柔软理解',
  },
  /** How two people deal with each other. */
  manner: {
    aries: '直给表达',
    taurus: '稳定回应',
    gemini: '高频沟通',
    cancer: '情绪照应',
    leo: '热情表达',
    virgo: '细节确认',
    libra: '协商平衡',
    scorpio: '深度试探',
    sagittarius: '开放分享',
    capricorn: '现实安排',
    aquarius: '保持空间',
    pisces: '感受共振',
  },
  /** Where closeness meets its limits. */
  saturn: {
    aries: '节奏过快时的停顿',
    taurus: '占有感与生活惯性的协商',
    gemini: '暧昧信息和承诺清晰度',
    cancer: '情绪依赖与家庭边界',
    leo: '自尊、面子和被重视的需求',
    virgo: '挑剔、标准和过度修正',
    libra: '讨好、回避冲突和公平感',
    scorpio: '控制、试探和信任门槛',
    sagittarius: '自由需求与稳定承诺',
    capricorn: '现实责任与情感表达',
    aquarius: '独立空间与情感参与度',
    pisces: '模糊关系和过度理想化',
  },
  /** What a relationship must stand in the long run. */
  juno: {
    aries: '是否能在热度后保留行动一致性',
    taurus: '是否能把喜欢落进稳定日常',
    gemini: '是否能从聊得来走向说得清',
    cancer: '是否能提供情绪安全与生活照应',
    leo: '是否能互相欣赏而不是竞争被看见',
    virgo: '是否能接受真实细节而不过度修正',
    libra: '是否能在体面之外谈清真实需求',
    scorpio: '是否能通过信任考验而不陷入拉扯',
    sagittarius: '是否能在自由与承诺之间达成共识',
    capricorn: '是否能用时间证明责任与选择',
    aquarius: '是否能保留独立又持续参与关系',
    pisces: '是否能让浪漫感落到现实互动',
  },
} as const satisfies Record<string, Record<ZodiacSign, string>>

/** Fields of life, by house. */
export const LOVE_HOUSE_PHRASES: Texts<12> = [
  '个人主动性与自我表达',
  '安全感、价值感与现实投入',
  '沟通频率、聊天和日常联系',
  '家庭感、生活底盘和情绪归属',
  '心动、暧昧和表达喜欢',
  '日常磨合、照顾和生活细节',
  '确定关系、伴侣标准和契约感',
  '信任、占有和深层亲密',
  '共同成长、远方和价值观',
  '现实身份、公开关系和责任',
  '社交圈、朋友感和长期期待',
  '隐秘感受、逃避和未说出口的需求',
]
