import { AppError } from '../../base/AppError'
import { keysOf } from '../../base/tables'

export type AstroObjectCategory = 'major' | 'asteroid' | 'hamburg' | 'special' | 'virtualPoint'

interface AstroObjectRow {
  readonly name: string
  readonly glyph: string
  readonly category: AstroObjectCategory
  /** Has a motion of its own, so that 'retrograde' means something to a reader. */
  readonly planetary: boolean
  /** Computed from other positions, not asked of the ephemeris. */
  readonly derived: boolean
}

/** Every object of a chart, by the key that all records store. */
export const ASTRO_OBJECTS = {
  sun: { name: '太阳', glyph: '☉', category: 'major', planetary: true, derived: false },
  moon: { name: '月亮', glyph: '☽', category: 'major', planetary: true, derived: false },
  mercury: { name: '水星', glyph: '☿', category: 'major', planetary: true, derived: false },
  venus: { name: '金星', glyph: '♀', category: 'major', planetary: true, derived: false },
  mars: { name: '火星', glyph: '♂', category: 'major', planetary: true, derived: false },
  jupiter: { name: '木星', glyph: '♃', category: 'major', planetary: true, derived: false },
  saturn: { name: '土星', glyph: '♄', category: 'major', planetary: true, derived: false },
  uranus: { name: '天王星', glyph: '♅', category: 'major', planetary: true, derived: false },
  neptune: { name: '海王星', glyph: '♆', category: 'major', planetary: true, derived: false },
  pluto: { name: '冥王星', glyph: '♇', category: 'major', planetary: true, derived: false },
  juno: { name: '婚神星', glyph: '⚵', category: 'asteroid', planetary: true, derived: false },
  trueNode: { name: '北交点（真）', glyph: '☊', category: 'virtualPoint', planetary: false, derived: false },
  meanNode: { name: '北交点（平）', glyph: '☊', category: 'virtualPoint', planetary: false, derived: false },
  southNode: { name: '南交点', glyph: '☋', category: 'virtualPoint', planetary: false, derived: false },
  partOfFortune: { name: '福点', glyph: '⊗', category: 'virtualPoint', planetary: false, derived: true },
  asc: { name: '上升点', glyph: 'ASC', category: 'virtualPoint', planetary: false, derived: false },
  mc: { name: '天顶', glyph: 'MC', category: 'virtualPoint', planetary: false, derived: false },
  lilith: { name: '莉莉丝', glyph: '⚸', category: 'virtualPoint', planetary: true, derived: false },
  chiron: { name: '凯龙星', glyph: '⚷', category: 'asteroid', planetary: true, derived: false },
  pholus: { name: '人龙星', glyph: 'Ph', category: 'asteroid', planetary: true, derived: false },
  asteroidEros: { name: '爱神星', glyph: 'Er', category: 'asteroid', planetary: true, derived: false },
  psyche: { name: '灵神星', glyph: 'Ps', category: 'asteroid', planetary: true, derived: false },
  quaoar: { name: '创神星', glyph: 'Qu', category: 'asteroid', planetary: true, derived: false },
  ceres: { name: '谷神星', glyph: '⚳', category: 'asteroid', planetary: true, derived: false },
  pallas: { name: '智神星', glyph: '⚴', category: 'asteroid', planetary: true, derived: false },
  vesta: { name: '灶神星', glyph: '⚶', category: 'asteroid', planetary: true, derived: false },
  cupido: { name: '丘比特', glyph: 'Cu', category: 'hamburg', planetary: true, derived: false },
  hades: { name: '哈得斯', glyph: 'Ha', category: 'hamburg', planetary: true, derived: false },
  zeus: { name: '宙斯', glyph: 'Ze', category: 'hamburg', planetary: true, derived: false },
  kronos: { name: '克洛诺斯', glyph: 'Kr', category: 'hamburg', planetary: true, derived: false },
  apollon: { name: '阿波罗', glyph: 'Ap', category: 'hamburg', planetary: true, derived: false },
  admetos: { name: '阿得门图斯', glyph: 'Ad', category: 'hamburg', planetary: true, derived: false },
  vulkanus: { name: '弗卡奴斯', glyph: 'Vu', category: 'hamburg', planetary: true, derived: false },
  poseidon: { name: '波塞冬', glyph: 'Po', category: 'hamburg', planetary: true, derived: false },
  spiritPoint: { name: '精神点', glyph: 'SP', category: 'virtualPoint', planetary: false, derived: true },
  vertex: { name: '宿命点', glyph: 'Vx', category: 'virtualPoint', planetary: false, derived: true },
  eastPoint: { name: '东方点', glyph: 'EP', category: 'virtualPoint', planetary: false, derived: true },
  syzygy: { name: '朔望点', glyph: 'Sy', category: 'special', planetary: false, derived: true },
  ziqi: { name: '紫炁', glyph: 'Zq', category: 'special', planetary: false, derived: true },
} as const satisfies Record<string, AstroObjectRow>
export type AstroObject = keyof typeof ASTRO_OBJECTS
export const OBJECT_ORDER = keysOf(ASTRO_OBJECTS)
export const objectName = (object: AstroObject): string => ASTRO_OBJECTS[object].name

/** Sun to Pluto. */
export const PLANETS = OBJECT_ORDER.filter((object) => ASTRO_OBJECTS[object].category === 'major')
/** Those that were known before telescopes: from the Sun to Saturn. */
export const CLASSICAL_PLANETS = PLANETS.slice(0, 7)

/** What settings can select: the objects, and the two angles that are no objects of their own. */
export const POINT_KEYS = { ...ASTRO_OBJECTS, desc: { name: '下降' }, ic: { name: '天底' } } as const
export type PointKey = keyof typeof POINT_KEYS

export function isAstroObject(key: string): key is AstroObject {
  return Object.hasOwn(ASTRO_OBJECTS, key)
}

export function astroObjectByKey(text: string): AstroObject {
  const key = text.trim()
  if (!isAstroObject(key)) throw new AppError('unknown-object', text)
  return key
}
