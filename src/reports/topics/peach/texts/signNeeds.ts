import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'

/** How somebody comes closer (after 你, without a final mark), and what lets them feel safe (a noun phrase). */
export const peachSignNeedTable = {
  aries: { approach: '一有好感便愿意主动邀约，靠近时热意来得快', need: '心意明朗、遇事不退缩' },
  taurus: {
    approach: '靠近并不急躁，更看重身体舒适、稳定陪伴与实际照顾',
    need: '熟悉的陪伴、温和的触碰与安定的日常',
  },
  gemini: { approach: '找各种小事跟对方说话，连楼下换了锁也要去报一声', need: '有话可聊、有问有答' },
  cancer: { approach: '先把人照顾起来，喜欢两个字放到后头才说', need: '有人惦记、有处可回' },
  leo: { approach: '喜欢就摆在脸上，带的点心也挑大的那盒', need: '有人捧场、被人偏心' },
  virgo: { approach: '从小忙帮起，表格替人填好了，话还没说出口', need: '事事有交代、忙时有人搭手' },
  libra: { approach: '总要问一句方不方便，听见“方便”才往前走', need: '有商有量、轻声说话' },
  scorpio: {
    approach: '靠近时专注而深入，越动心越想确认自己在对方心里的分量',
    need: '真心被交付、秘密被珍惜与不轻易变卦的选择',
  },
  sagittarius: { approach: '直接开口约，约的地方多半要坐两个钟头的车', need: '来去自在、有话直说' },
  capricorn: { approach: '看了很久才动，动身那天，连下雨怎么办都想过', need: '说话算数、难处一起扛' },
  aquarius: { approach: '当朋友处着，哪天起算喜欢，自己也说不准', need: '各自有空间、见面有话说' },
  pisces: { approach: '什么也不说，先喜欢上了对方爱听的歌', need: '有人听懂、有人陪着发呆' },
} satisfies Record<ZodiacSign, { readonly approach: string; readonly need: string }>
