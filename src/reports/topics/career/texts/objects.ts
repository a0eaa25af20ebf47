import type { CareerDimension } from './classes'
import type { CareerFamily } from './families'

/** What each dimension speaks of; label and meaning are for one without signals. */
export const CAREER_OBJECTS = {
  career_position: {
    type: 'career_role',
    label: '逐层承担结果',
    meaning: '职业位置需要通过真实责任和结果逐步确认',
  },
  work_method: {
    type: 'work_operating_mode',
    label: '先判断再推进',
    meaning: '工作方式需要在判断质量和推进效率之间取得平衡',
  },
  resource_advantage: {
    type: 'career_value_source',
    label: '把优势转成成果',
    meaning: '核心优势需要转化为可验证、可复用的成果',
  },
  pressure_pattern: {
    type: 'career_pressure_chain',
    label: '责任、权限与资源边界',
    meaning: '压力管理需要让责任、权限和资源保持对应',
  },
  growth_path: {
    type: 'career_growth_model',
    label: '让经验形成升级闭环',
    meaning: '成长需要让经验逐步进入更完整的判断和结果责任',
  },
} as const satisfies Record<CareerDimension, { type: string; label: string; meaning: string }>

/** By the family of 核心优势. */
export const CAREER_ARCHETYPES: Readonly<Record<CareerFamily, string>> = {
  depth: '深度判断型',
  communication: '协作整合型',
  resources: '资源经营型',
  initiative: '主动推进型',
  structure: '结构建设型',
  visibility: '价值呈现型',
  care: '需求承接型',
  adaptation: '变化成长型',
  responsibility: '结果成长型',
  boundary: '结果成长型',
}
