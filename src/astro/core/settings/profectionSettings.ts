import { derivedFrom, flag, member, memberKey, record, type RecordOf, stamp } from '../../../base/record'

/** The point from which the houses of a life are counted. */
export const PROFECTION_START_POINTS = {
  ascendant: { key: 'Asc', name: '上升' },
  descendant: { key: 'Des', name: '下降' },
  midheaven: { key: 'Mc', name: '天顶' },
  imumCoeli: { key: 'Ic', name: '天底' },
  sun: { key: 'Sun', name: '太阳' },
  moon: { key: 'Moon', name: '月亮' },
  mercury: { key: 'Mercury', name: '水星' },
  venus: { key: 'Venus', name: '金星' },
  mars: { key: 'Mars', name: '火星' },
  jupiter: { key: 'Jupiter', name: '木星' },
  saturn: { key: 'Saturn', name: '土星' },
  fortune: { key: 'Fortune', name: '福点' },
  northNode: { key: 'NorthNode', name: '北交点' },
} as const
export type ProfectionStartPoint = keyof typeof PROFECTION_START_POINTS

export const PROFECTION_DIRECTIONS = {
  counterClockwise: { name: '逆时针' },
  clockwise: { name: '顺时针' },
} as const
export type ProfectionDirection = keyof typeof PROFECTION_DIRECTIONS

export const PROFECTION_YEAR_TYPES = { naturalYear: {}, day360: {} } as const
export type ProfectionYearType = keyof typeof PROFECTION_YEAR_TYPES

export const PROFECTION_MONTH_TYPES = { naturalMonth: {}, equal13: {}, equal12: {} } as const
export type ProfectionMonthType = keyof typeof PROFECTION_MONTH_TYPES

export const PROFECTION_DAY_TYPES = {
  monthDivided12: {},
  oneDay: {},
  fixedTwoAndHalfDays: {},
  fixedSevenThirdDays: {},
} as const
export type ProfectionDayType = keyof typeof PROFECTION_DAY_TYPES

/** How the profection chart divides a life into years, months and days. */
export const profectionChartSettings = record({
  ...stamp({ compatibilityVersion: 'reference-h5-profection-compatible-v1' }),
  startPoint: memberKey(PROFECTION_START_POINTS, 'ascendant'),
  direction: member(PROFECTION_DIRECTIONS, 'counterClockwise'),
  directionLabel: derivedFrom(
    'direction',
    (direction: ProfectionDirection) => PROFECTION_DIRECTIONS[direction].name,
  ),
  yearType: member(PROFECTION_YEAR_TYPES, 'naturalYear'),
  monthType: member(PROFECTION_MONTH_TYPES, 'naturalMonth'),
  dayType: member(PROFECTION_DAY_TYPES, 'monthDivided12'),
  monthStartFromAnnual: flag(true),
  useWholeSignHosts: flag(true),
})
export type ProfectionChartSettings = RecordOf<typeof profectionChartSettings>
