import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'

export interface WealthSignPhrases {
  readonly scene: string
  readonly pressure: string
  readonly advice: string
}

export const wealthSignPhraseTable = {
  aries: {
    scene: '看中了你就付钱，连袋子都不要。',
    pressure: '拆开包装你才想起，同样的东西家里已经有一件了。',
    advice: '看中了也绕街走一圈，回来还想要就买。',
  },
  taurus: {
    scene: '买只杯子，你要捧在手里转两圈才问价。',
    pressure: '米打折，你买了五袋，门后堆得伞都没处放。',
    advice: '家里的米吃完以前，绕着米店走。',
  },
  gemini: {
    scene: '买个灯泡，你能跟老板聊十分钟。',
    pressure: '抽屉里有四把一样的指甲刀，都是你顺手买的。',
    advice: '出门前拉开抽屉看看，家里有的就别买。',
  },
  cancer: {
    scene: '冰箱总是塞得满满的，你怕有人来了没东西吃。',
    pressure: '旧东西一样也舍不得扔，柜子满了，就再买一个柜子。',
    advice: '周末别买菜，把冰箱里有的吃完。',
  },
  leo: {
    scene: '借了别人一支笔，你还人家一盒。',
    pressure: '本来只买一双袜子，你照了照镜子，连皮带也换了。',
    advice: '只买袜子的那天，别照镜子。',
  },
  virgo: {
    scene: '买完菜，小票你要从头对到尾。',
    pressure: '为了省下运费，你又凑了几样用不着的。',
    advice: '运费照付，别再凑单。',
  },
  libra: {
    scene: '买了一件好看的，你还要给它配一件。',
    pressure: '同伴说好看，你就买了，回家一次也没穿。',
    advice: '换季买衣服，你一个人去。',
  },
  scorpio: {
    scene: '手里有多少钱，你跟最熟的人也不说。',
    pressure: '借你钱的人还没还，你嘴上不提，见了面总看他的新鞋。',
    advice: '谁欠着你的钱，当面问他一回。',
  },
  sagittarius: {
    scene: '路费你不嫌贵，到了地方睡哪里都行。',
    pressure: '钱花在路上了，你到了家门口才想起房租。',
    advice: '出发以前，把回来的车票也买好。',
  },
  capricorn: {
    scene: '一把雨伞你用到现在，伞骨换过两根。',
    pressure: '为了省一趟车钱，你提着两个袋子走回来，手勒红了。',
    advice: '东西重，就坐车回家。',
  },
  aquarius: {
    scene: '大家排着队抢的，你偏不去排。',
    pressure: '新奇玩意买回来拆着玩了一天，零件再也没凑齐。',
    advice: '下一个新奇玩意，借来玩两天就好。',
  },
  pisces: {
    scene: '路边有人卖唱，你总要掏一掏口袋。',
    pressure: '到了月底，你说不出钱花在了哪里。',
    advice: '零钱单放一个口袋，花完这一袋就回家。',
  },
} as const satisfies Record<ZodiacSign, WealthSignPhrases>
