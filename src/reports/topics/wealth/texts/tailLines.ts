import type { WealthSlot } from './chapters'
import { SETTLED_PRESSURE_TAIL, SUMMARY_TAIL_LINES } from './settledTexts'

type Eight<T> = readonly [T, T, T, T, T, T, T, T]

/** Most texts end with their own last sentence. */
const rarely = (first: string, second: string): Eight<string> => ['', first, second, '', '', '', '', '']

/** Stand right behind a text of their slot, in any chapter. */
export const WEALTH_TAIL_LINES = {
  summary: SUMMARY_TAIL_LINES,
  performance: rarely('手头紧的月份也一样。', '熟人早就看惯了。'),
  reason: rarely('搬过几回家，这一点没有变。', '一张饭桌上长大的，也未必跟你一样。'),
  strength: rarely('你很少跟人提。', '有人学过你，学了一半。'),
  pressure: rarely(SETTLED_PRESSURE_TAIL, '朋友劝过你，你说知道了。'),
  scenario: rarely('头两回会别扭。', '头一个月看不出什么，隔一季再看。'),
  advice: rarely('先挑一件小的试，下周再看要不要继续。', '拿不准的话，找个嘴严的朋友问一句。'),
} as const satisfies Record<Exclude<WealthSlot, 'evidence'>, Eight<string>>
