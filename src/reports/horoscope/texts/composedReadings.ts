import type { MajorAspect } from '../../../astro/core/aspectTypes'

// For aspects without a paragraph of their own: what the moving planet brings, what it meets, and how they meet.

export const TRANSIT_THEMES = {
  sun: '表达意愿与安排投入',
  moon: '情绪反应与熟悉的生活安排',
  mercury: '交换信息与核对细节',
  venus: '喜好、协商与相处体验',
  mars: '行动速度与投入强度',
  jupiter: '扩大尝试与提高期待',
  saturn: '责任、期限与完成标准',
  uranus: '更换方法与自主选择',
  neptune: '模糊期待与个人边界',
  pluto: '控制、信任与责任分配',
} as const

const NODE_THEME = '长期选择与参与的方向'

export const NATAL_THEMES = {
  sun: '自己的选择与希望被看见的成果',
  moon: '情感满足与熟悉的生活条件',
  mercury: '惯常的信息理解和表达方式',
  venus: '喜欢的相处方式与价值取舍',
  mars: '开始行动和处理冲突的方式',
  jupiter: '对学习、扩展与未来安排的期待',
  saturn: '长期责任与自己认可的标准',
  uranus: '自主空间与改变惯例的需要',
  neptune: '理想与尚未说清的期待',
  pluto: '对信任、控制与共同责任的关注',
  mc: '职业角色与成果评价',
  asc: '面对外界要求的方式',
  meanNode: NODE_THEME,
  trueNode: NODE_THEME,
} as const

export const ASPECT_FOCUS = {
  conjunction: '两个主题集中到同一件事上，投入感增强时也要分清实际条件',
  sextile: '两种主题存在可主动使用的连接，提出明确安排比等待更有帮助',
  square: '两种要求需要协调，先找出执行时最容易理解不同的地方',
  trine: '两种主题较容易衔接，可以用一次具体尝试检验是否适合自己',
  opposition: '两端的要求需要分别被看见，先说明各自能接受的范围',
} as const satisfies Record<MajorAspect, string>
