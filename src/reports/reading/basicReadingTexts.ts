import type { AspectType } from '../../astro/core/aspectTypes'
import type { ChartPointId } from '../../astro/core/chartPoints'
import type { ZodiacSign } from '../../astro/core/zodiacSigns'

/** Houses 1 to 12. */
const HOUSE_THEMES = [
  '自我呈现、身体状态和主动进入世界的方式',
  '金钱、资源、安全感和自我价值',
  '学习、表达、沟通和近距离流动',
  '家庭、根基、内在安全和私人空间',
  '创造力、恋爱、玩乐和自我表达',
  '工作流程、健康习惯、服务和日常秩序',
  '亲密关系、合作、契约和一对一互动',
  '共享资源、信任、危机处理和深层绑定',
  '高等学习、远行、信念系统和世界观',
  '事业目标、社会位置、名声和责任承担',
  '社群、人脉、长期愿景和集体协作',
  '潜意识、独处、疗愈、隐藏压力和幕后事务',
] as const

export function houseTheme(house: number): string {
  return HOUSE_THEMES[house - 1] ?? '生活主题'
}

const OBJECT_MEANINGS: Partial<Record<ChartPointId, string>> = {
  sun: '自我认同与生命意志',
  moon: '情绪需求与安全感',
  mercury: '思考、表达和学习方式',
  venus: '关系审美、吸引力和价值偏好',
  mars: '行动力、欲望和竞争方式',
  jupiter: '扩张、信念和机会感',
  saturn: '责任、边界和长期压力',
  uranus: '突破、变化和独立性',
  neptune: '想象、理想和敏感度',
  pluto: '深层转化和控制议题',
  juno: '承诺、长期伙伴关系和契约期待',
  meanNode: '成长方向',
  trueNode: '成长方向',
  southNode: '惯性与熟悉模式',
  partOfFortune: '顺势感、资源汇合与自然获得感',
  asc: '外在呈现与关系进入环境的方式',
  mc: '公共方向、目标与关系的社会表达',
}

export function objectMeaning(object: ChartPointId): string {
  return OBJECT_MEANINGS[object] ?? '专业点位所代表的辅助主题'
}

const ASPECT_MEANINGS: Partial<Record<AspectType, string>> = {
  conjunction: '合相会把两颗星的功能绑在一起，优点是集中，挑战是难以分开使用。',
  square: '刑相带来摩擦和推动力，常表现为必须通过行动解决的内在张力。',
  trine: '拱相提供自然流动的能力，容易顺手发挥，但也可能因为太熟悉而被忽略。',
  opposition: '冲相强调两端拉扯，需要在自己与外界、主动与回应之间建立平衡。',
  sextile: '六合提供可开发的机会，需要主动练习才会稳定显现。',
}

export function aspectMeaning(type: AspectType): string {
  return ASPECT_MEANINGS[type] ?? '该相位提供辅助线索，适合放在主相位之后阅读。'
}

interface SignTraits {
  readonly style: string
  readonly need: string
  readonly drive: string
}

export const SIGN_TRAITS: Record<ZodiacSign, SignTraits> = {
  aries: { style: '直接、快速、愿意先行动', need: '自主选择和即时回应', drive: '开创和突破' },
  taurus: { style: '稳定、感官化、重视可持续', need: '确定感、身体放松和可靠资源', drive: '建立稳定价值' },
  gemini: { style: '灵活、好奇、善于连接信息', need: '交流、变化和新鲜刺激', drive: '理解和传播信息' },
  cancer: {
    style: '保护性、敏感、重视情感归属',
    need: '被照顾、被记得和安全的情绪空间',
    drive: '建立归属和照护',
  },
  leo: { style: '自信、戏剧化、希望被看见', need: '认可、创造舞台和真诚表达', drive: '发光、创造和领导' },
  virgo: { style: '细致、分析、追求改进', need: '秩序、效率和有用感', drive: '优化系统和解决问题' },
  libra: { style: '协调、审美化、重视关系平衡', need: '公平、回应和优雅互动', drive: '建立合作与平衡' },
  scorpio: {
    style: '深入、敏锐、重视真实和边界',
    need: '信任、深度连接和情绪诚实',
    drive: '洞察、转化和掌控核心',
  },
  sagittarius: {
    style: '开放、直率、追求远方和意义',
    need: '自由、探索和信念空间',
    drive: '扩展经验和寻找意义',
  },
  capricorn: {
    style: '克制、务实、重视结构和结果',
    need: '目标、责任边界和可验证成就',
    drive: '建设长期秩序',
  },
  aquarius: {
    style: '独立、理性、关注系统和群体',
    need: '思想自由、同伴网络和差异化空间',
    drive: '创新和重组规则',
  },
  pisces: { style: '感受性强、包容、富有想象', need: '共情、精神连接和柔软边界', drive: '融合、疗愈和想象' },
}
