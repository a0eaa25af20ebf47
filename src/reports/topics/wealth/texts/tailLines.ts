import type { WealthSlot } from './chapters'
import { SETTLED_PRESSURE_TAIL, SUMMARY_TAIL_LINES } from './settledTexts'

type Eight<T> = readonly [T, T, T, T, T, T, T, T]

/** Stand right behind a text of their slot, in any chapter; the first is none. Most readers meet one of them twice. */
export const WEALTH_TAIL_LINES = {
  summary: SUMMARY_TAIL_LINES,
  performance: [
    '',
    '好些年了。',
    '熟人早就看惯了。',
    '换了地方，你多半还是这样。',
    '手头紧的月份也一样。',
    '说起来你自己也笑。',
    '朋友拿这个打趣过你。',
    '卖菜的大姐早看出来了。',
  ],
  reason: [
    '',
    '钱多的年份，钱少的年份，你都是这么过来的。',
    '一张饭桌上长大的，也未必跟你一样。',
    '你在饭馆点菜，也是这个脾气。',
    '跟你分过账的人，多少看得出来。',
    '搬过几回家，这一点没有变。',
    '平时看不出，有人来借钱的时候看得出。',
    '压岁钱归你自己管的那年，就看得出来了。',
  ],
  strength: [
    '',
    '你自己没当回事。',
    '头一回有人夸你这个，你愣了一下。',
    '你很少跟人提。',
    '日子紧的时候，靠的就是它。',
    '有人问你是怎么做到的，你讲了两句，索性做给他看。',
    '这一样，谁也借不走。',
    '有人学过你，学了一半。',
  ],
  pressure: [
    '',
    SETTLED_PRESSURE_TAIL,
    '你跟人抱怨过一回，说到一半算了。',
    '月底对账，看不出这一项。',
    '朋友劝过你，你说知道了。',
    '等车的时候，你又想了一遍。',
    '你打开冰箱看了一会儿，又关上了。',
    '你想过换个法子，睡一觉又忘了。',
  ],
  scenario: [
    '',
    '头一个月看不出什么，隔一季再看。',
    '这种事越做越熟。',
    '眼下用不上的话，先记着。',
    '头两回会别扭。',
    '钱多钱少都用得上。',
    '走错一步，退回来就是。',
    '七十岁开始也来得及。',
  ],
  advice: [
    '',
    '先挑一件小的试，下周再看要不要继续。',
    '做完，下楼晒会儿太阳。',
    '趁这个月还没过完，试一回。',
    '拿不准的话，找个嘴严的朋友问一句。',
    '这件事不花钱。',
    '别等过年。',
    '今天忘了，明天还来得及。',
  ],
} as const satisfies Record<Exclude<WealthSlot, 'evidence'>, Eight<string>>
