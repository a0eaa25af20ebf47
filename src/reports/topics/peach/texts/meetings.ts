import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'

/** What somebody looks for once they know a person well, by the sign of Venus; follows a sentence that says so. */
export const peachVenusFamiliarTable = {
  aries: '你更希望双方的态度明白，不必一直绕着心意猜测。',
  taurus: '你喜欢老样子：同一个座位、同一条回家的路，换了都要先说一声。',
  gemini: '你话更多了，看见什么都要说一声，对方回个“哈哈”，你也当是聊天。',
  cancer: '你会管对方吃没吃饭，也会为随口的一句话闷上半天。',
  leo: '你盼着对方在朋友面前提起你，提得得意一点更好。',
  virgo: '你的关心听着像挑毛病，鞋带松了要说，药要饭后吃也要说。',
  libra: '你更看重关系里的平等，遇到不同意见还能不能好好商量。',
  scorpio: '你要听实话，难听的也行，只是别让你从别人那里听到。',
  sagittarius: '你照样想一个人出远门，回来有人听你讲就好。',
  capricorn: '你不再硬撑，累了就在副驾驶座上睡着。',
  aquarius: '你仍要一扇能关上的门；门关着，对方想敲也可以敲。',
  pisces: '你更容易流露柔软的心情，希望自己的感受被听懂，也愿意理解对方没有说完的话。',
} satisfies Record<ZodiacSign, string>

/** A small scene of a first meeting, by the sign of the Sun. */
export const peachSunMeetingTable = {
  aries: '一起遇到需要决定的事，你很快说出自己的看法，对方可能因此先记住你的果断。',
  taurus: '大家抢着上车，你在站牌底下把烧饼吃完，对方可能笑了，也等下一趟。',
  gemini: '你的名牌上写错了字，你顺口给那个新名字编了个来历，对方可能一直这么叫下去。',
  cancer: '合影的时候，你把站在边上的人往里拉了一把，对方可能因此记住了你。',
  leo: '主持人问谁第一个来，你举了手，对方可能从那时候起就在看你。',
  virgo: '散场时你把椅子推回桌下，旁边那把也推了，对方可能看见了。',
  libra: '盘子里剩下最后一块点心，你掰成两半，对方可能就这样和你说上了话。',
  scorpio: '初见时你未必说得很多，但问到在意的事会认真听，对方可能想进一步了解你的想法。',
  sagittarius: '有人说那座山上不去，你问哪天出发，对方可能当场就想报名。',
  capricorn: '约好的人都没到，你在门口把名单又对了一遍，对方可能过来问要不要帮忙。',
  aquarius: '大家都在问做什么工作，你问对方最近迷上了什么，对方可能愣一下，然后讲了很久。',
  pisces: '对方聊到不太容易说明的感受时，你没有急着下结论，愿意听完便让交流柔和了一些。',
} satisfies Record<ZodiacSign, string>
