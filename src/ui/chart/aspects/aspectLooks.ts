import { ASPECT_TYPES, type AspectType } from '../../../astro/core/aspectTypes'

const TABLE_NAMES: Partial<Record<AspectType, string>> = {
  conjunction: '合相',
  square: '刑克',
  trine: '三合',
  opposition: '冲相',
}

/** The name in tables; headlines and the export use the shorter one. */
export function aspectTableName(type: AspectType): string {
  return TABLE_NAMES[type] ?? ASPECT_TYPES[type].name
}

const COLORS: Partial<Record<AspectType, string>> = {
  conjunction: 'var(--teal)',
  sextile: 'var(--blue)',
  square: 'var(--danger)',
  trine: 'var(--success)',
  opposition: 'var(--danger)',
}

export function aspectColor(type: AspectType): string {
  return COLORS[type] ?? 'var(--amber)'
}
