import { AppError } from '../../../base/AppError'
import { CHART_INPUT_ERRORS, MISSING_TIME_ERRORS } from '../requests/chartInputChecks'
import { BIRTH_TIME_ERRORS } from '../time/birthTimeErrors'

const START_FAILED = '高精度星历初始化失败，请重新打开 App 后再试。'

/** What a person reads when the sky cannot be computed; the error's detail says which file or object it was. */
const SKY_ERRORS = {
  'ephemeris-file': START_FAILED,
  'ephemeris-position': START_FAILED,
  'unknown-object': '未知天体对象：',
  'syzygy-not-found': '在出生前 40 天内未找到指定朔望事件。',
} as const

type ErrorTexts = Readonly<Record<string, string>>

const TEXTS: ErrorTexts = {
  ...BIRTH_TIME_ERRORS,
  ...CHART_INPUT_ERRORS,
  ...MISSING_TIME_ERRORS,
  ...SKY_ERRORS,
}

/** What a person reads when a chart cannot be computed; `ownTexts` are those of codes that only the caller has. */
export function calculationErrorText(error: unknown, ownTexts: ErrorTexts = {}): string {
  const code = error instanceof AppError ? error.code : ''
  const text = ownTexts[code] ?? TEXTS[code] ?? '计算失败，请检查出生信息和高级设置后重试。'
  // A text that ends with a colon goes on with what was refused.
  return text.endsWith('：') && error instanceof AppError ? text + error.detail : text
}
