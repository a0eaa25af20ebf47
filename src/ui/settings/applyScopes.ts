/** How far the choices of the settings centre reach, and what a person reads once they count. */
export const APPLY_SCOPES = {
  currentChart: { done: '已应用到本次星盘。' },
  chartTypeDefault: { done: '已保存为当前盘型默认设置。' },
  globalDisplayPreference: { done: '已应用为全局显示偏好。' },
} as const
export type ChartSettingsApplyScope = keyof typeof APPLY_SCOPES
