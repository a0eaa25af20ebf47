import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'

/** What kind of attraction a sign stands for. */
export const PEACH_SIGN_STYLES = {
  aries: 'direct_response',
  taurus: 'steady_commitment',
  gemini: 'curious_exchange',
  cancer: 'empathic_resonance',
  leo: 'visible_warmth',
  virgo: 'detail_verification',
  libra: 'balanced_exchange',
  scorpio: 'depth_focus',
  sagittarius: 'friendship_space',
  capricorn: 'steady_commitment',
  aquarius: 'friendship_space',
  pisces: 'empathic_resonance',
} as const satisfies Record<ZodiacSign, string>
export type PeachStyle = (typeof PEACH_SIGN_STYLES)[ZodiacSign]

/** Styles without a text of their own share one. */
type StyleTexts = Readonly<Partial<Record<PeachStyle, string>> & { other: string }>
export const textOfStyle = (texts: StyleTexts, style: PeachStyle): string => texts[style] ?? texts.other

interface PlanetTexts {
  readonly keywords: StyleTexts
  /** {keyword} is the one above. */
  readonly meanings: StyleTexts
}

const LIKING = {
  depth_focus: '深度吸引与专注感',
  empathic_resonance: '情感共鸣与柔软连接',
  steady_commitment: '稳定气质与现实安心感',
  visible_warmth: '明亮表达与被欣赏感',
  friendship_space: '朋友感与精神空间',
  detail_verification: '细节可靠与实际回应',
  balanced_exchange: '分寸感与相处平衡',
  direct_response: '坦率热度与明确回应',
  other: '轻快交流与好奇连接',
}

const PRESENCE = {
  depth_focus: '沉静但有穿透力的存在感',
  empathic_resonance: '温柔共情与细腻回应',
  steady_commitment: '稳定行动与可靠质感',
  visible_warmth: '自信表达与明亮存在感',
  friendship_space: '独立观点与开放气质',
  detail_verification: '细致体贴与做事妥帖',
  balanced_exchange: '体面互动与关系分寸',
  direct_response: '直接态度与主动表达',
  other: '灵活表达与话题连接',
}

export const PEACH_PLANET_TEXTS = {
  venus: {
    keywords: LIKING,
    meanings: {
      depth_focus: '心动更容易被深度、专注和真实确认激活',
      empathic_resonance: '心动更容易被共情氛围、浪漫想象和柔软连接激活',
      steady_commitment: '心动更容易被稳定气质、生活质感和可持续投入激活',
      visible_warmth: '心动更容易被自信表达、欣赏和鲜明存在感激活',
      friendship_space: '心动更容易从朋友感、共同理想和精神空间开始',
      detail_verification: '心动更容易被细节可靠、实际照顾和清楚回应激活',
      balanced_exchange: '心动更容易被分寸感、公平互动和审美默契激活',
      direct_response: '心动更容易被坦率态度、即时热度和明确回应激活',
      other: '心动更容易被机敏交流、好奇心和轻快互动激活',
    },
  },
  mars: {
    keywords: {
      depth_focus: '专注靠近与强烈行动感',
      steady_commitment: '慢慢靠近与稳定行动',
      direct_response: '直接主动与快速回应',
      friendship_space: '共同体验与开放行动',
      other: '行动热度与靠近节奏',
    },
    meanings: {
      depth_focus: '靠近关系时会带出专注、深度确认和不轻易撤回的行动',
      steady_commitment: '靠近关系时倾向慢慢投入，并用持续行动确认价值',
      direct_response: '靠近关系时更直接主动，热度和行动通常同时出现',
      other: '靠近关系时会通过自己的行动节奏表达兴趣',
    },
  },
  moon: { keywords: LIKING, meanings: { other: '熟悉感与情绪安全会参与心动判断，并改变你愿意投入的速度' } },
  sun: { keywords: PRESENCE, meanings: { other: '你的核心气质会以{keyword}被别人识别' } },
  mercury: {
    keywords: PRESENCE,
    meanings: { other: '表达、回应和处理细节的方式，会成为别人持续认识你的入口' },
  },
  saturn: {
    keywords: {
      steady_commitment: '稳定兑现与长期观察',
      direct_response: '热意须经耐心与守约',
      friendship_space: '承诺与个人空间并存',
      detail_verification: '细节可靠与责任兑现',
      other: '承诺门槛与持续投入',
    },
    meanings: { other: '关系能否长期成立，需要经过时间、责任和兑现能力的检验' },
  },
  juno: {
    keywords: { other: '共同选择与关系位置' },
    meanings: { other: '长期关系要围绕双方如何确认位置、分配责任和共同选择来建立' },
  },
} as const satisfies Readonly<Record<string, PlanetTexts>>
