import type { ChartNote } from '../core/notes'
import type { TechniqueResults } from './natalChartResult'

/** What a chart says of the doubts of its techniques: technique, its warning code, code and text of the note. */
const NOTES = [
  ['coreArabicLots', 'timeAccuracyWarning', 'lots-approximate', '出生时间精度可能影响阿拉伯点位置。'],
  ['midpoints', 'timeAccuracyWarning', 'midpoints-approximate', '出生时间精度可能影响中点命中。'],
  [
    'midpoints',
    'timeUnknownApproximation',
    'midpoints-without-angles',
    '出生时间未知：中点已排除四轴，仅保留行星中点近似结果。',
  ],
  [
    'fixedStars',
    'timeUnknownApproximation',
    'stars-without-time',
    '出生时间未知：核心恒星合相已排除 ASC/MC，仅保留行星目标近似结果。',
  ],
  [
    'fixedStars',
    'timeAccuracyWarning',
    'stars-approximate',
    '出生时间精度非准确：核心恒星合相仅保留行星目标，四轴目标已排除。',
  ],
  [
    'annualProfections',
    'requiresKnownBirthTime',
    'profections-without-time',
    '出生时间未知：仅输出年小限周岁与12年周期索引，不输出正式宫位、星座或年主星。',
  ],
  [
    'annualProfections',
    'approximateBirthTime',
    'profections-approximate',
    '出生时间精度非准确：年小限按输入时间计算，结果置信度降低。',
  ],
  [
    'rays',
    'requiresKnownBirthTime',
    'light-without-time',
    '出生时间未知：光线关系需要准确出生时间，当前不输出正式关系。',
  ],
  [
    'rays',
    'timeAccuracyWarning',
    'light-approximate',
    '出生时间精度非准确：光线关系不使用宫位，但月亮等快速点位仍可能受影响。',
  ],
] as const

export function techniqueNotes(results: TechniqueResults): readonly ChartNote[] {
  return NOTES.filter(([technique, warning]) => results[technique].warningCodes.includes(warning)).map(
    ([, , code, text]) => ({ code, text }),
  )
}
