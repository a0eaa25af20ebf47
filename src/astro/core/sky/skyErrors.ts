const START_FAILED = '高精度星历初始化失败，请重新打开 App 后再试。'

/** What a person reads when the sky cannot be computed; the error's detail says which file or object it was. */
export const SKY_ERRORS = {
  'ephemeris-file': START_FAILED,
  'ephemeris-position': START_FAILED,
  'unknown-object': '未知天体对象：',
  'syzygy-not-found': '在出生前 40 天内未找到指定朔望事件。',
} as const
