import { AppError } from '../../base/AppError'
import { BIRTH_TIME_ERRORS } from './birthTimeErrors'
import { CHART_INPUT_ERRORS } from './chartInputChecks'
import { SKY_ERRORS } from './skyErrors'

const TEXTS: Readonly<Record<string, string>> = { ...BIRTH_TIME_ERRORS, ...CHART_INPUT_ERRORS, ...SKY_ERRORS }

/** What a person reads when a chart cannot be computed. */
export function calculationErrorText(error: unknown): string {
  const text = error instanceof AppError ? TEXTS[error.code] : undefined
  return text ?? '计算失败，请检查出生信息和高级设置后重试。'
}
