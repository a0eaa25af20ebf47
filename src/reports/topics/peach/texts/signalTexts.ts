import type { SignalTexts } from '../../kit/signals'

export const PLANET_TEXTS = {
  statement: '{body}落在{sign}，{meaning}',
  meaning: '{meaning}',
  reality: '{keyword}',
  risk: '需要持续互动确认',
  scene: '能重复见面并观察行动的真实互动',
  advice: '让心动经过日常，看情缘能否有根',
} as const satisfies SignalTexts

export const HOUSE_TEXTS = {
  statement: '{body}落在{house}宫，桃花更容易在{scene}中被看见。',
  meaning: '桃花机会与{scene}相连',
  reality: '{scene}',
  risk: '缘分入口若少有往来，相逢也难续成相知',
  scene: '{scene}',
  advice: '循着宫位所指的去处，让相逢有后续',
} as const satisfies SignalTexts

/** The seventh house, where it speaks of the choice of a partner. */
export const CHOICE_KEYWORD = '关系位置与共同选择'
export const CHOICE_TEXTS = {
  ...HOUSE_TEXTS,
  statement: '{body}落在7宫，一对一关系会把选择标准、关系位置和共同责任推到现实层面。',
  meaning: '成缘需要双方认定彼此并愿意担当',
  risk: '只靠一方推动会让关系位置继续含糊',
  advice: '让关系升级成为双方共同决定',
} as const satisfies SignalTexts

const ASPECT_TEXTS = {
  statement: '{from}与{to}形成{aspect}，{reading}',
  meaning: '{reading}',
  reality: '关系中的{area}',
  scene: '多次互动和现实责任',
  advice: '莫凭一瞬浓情断长久，待相处之后见真',
}
export const ASPECT_TONES = {
  tense: { keyword: '相处节奏需要协调', texts: { ...ASPECT_TEXTS, risk: '{check}' } },
  flowing: { keyword: '表达与回应相互支持', texts: { ...ASPECT_TEXTS, risk: '仍需通过持续行动确认' } },
} as const satisfies Readonly<Record<string, { readonly keyword: string; readonly texts: SignalTexts }>>

export const FALLBACK_TEXTS = {
  statement: '此处可用盘面较少，暂不作具体断语。',
  meaning: '可用盘面尚少',
  reality: '真实互动',
  risk: '情缘尚待见真',
  scene: '可重复互动',
  advice: '补充现实观察',
} as const satisfies SignalTexts
