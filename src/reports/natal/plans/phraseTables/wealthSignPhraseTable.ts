import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'

export interface WealthSignPhrases {
  readonly scene: string
  readonly pressure: string
  readonly advice: string
}

export const wealthSignPhraseTable = {
  aries: {
    scene: '看中了你就付钱，连袋子都不要。',
    pressure: '买回来你才想起，家里已经有差不多的一件了。',
    advice: '看中了也绕街走一圈，回来还想要就买。',
  },
  taurus: {
    scene: '买只杯子，你要捧在手里转两圈才问价。',
    pressure: '碰上打折，你买回来的总比吃得完的多。',
    advice: '家里存着的吃完以前，打折也别买。',
  },
  gemini: {
    scene: '买样小东西，你也要跟老板打听一圈。',
    pressure: '顺手买的小东西，常常家里早就有了。',
    advice: '出门前拉开抽屉看看，家里有的就别买。',
  },
  cancer: {
    scene: '冰箱总是塞得满满的，你怕有人来了没东西吃。',
    pressure: '旧东西一样也舍不得扔，柜子满了，就再买一个柜子。',
    advice: '周末别买菜，把冰箱里有的吃完。',
  },
  leo: {
    scene: '还人情的时候，你还的总比欠的多。',
    pressure: '本来只买一样，店里的人一夸，你买了一整套。',
    advice: '出门前说定只买哪一样，别人夸也不加。',
  },
  virgo: {
    scene: '买完菜，小票你要从头对到尾。',
    pressure: '为了省下运费，你又凑了几样用不着的。',
    advice: '运费照付，别再凑单。',
  },
  libra: {
    scene: '买了一件好看的，你还要给它配一件。',
    pressure: '同伴说好看你就买，买回家又很少穿。',
    advice: '换季买衣服，你一个人去。',
  },
  scorpio: {
    scene: '手里有多少钱，你跟最熟的人也不说。',
    pressure: '借你钱的人没还，你嘴上不提，心里一直记着。',
    advice: '谁欠着你的钱，当面问他一回。',
  },
  sagittarius: {
    scene: '路费你不嫌贵，到了地方睡哪里都行。',
    pressure: '钱花在路上了，回到家你才想起还有要交的。',
    advice: '出发以前，把家里要交的钱留出来。',
  },
  capricorn: {
    scene: '一样东西能修，你就不换新的。',
    pressure: '为了省一点小钱，你肯让自己多受累。',
    advice: '累了就坐车回家，这笔钱别省。',
  },
  aquarius: {
    scene: '大家排着队抢的，你偏不去排。',
    pressure: '新奇的玩意买回来，新鲜几天你就不碰了。',
    advice: '下一个新奇玩意，借来玩两天就好。',
  },
  pisces: {
    scene: '看见别人过得难，你总要掏一掏口袋。',
    pressure: '到了月底，你说不出钱花在了哪里。',
    advice: '零钱单放一个口袋，花完这一袋就回家。',
  },
} as const satisfies Record<ZodiacSign, WealthSignPhrases>
