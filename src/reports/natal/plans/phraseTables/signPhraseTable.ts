import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'

export interface SignPhrases {
  readonly style: string
  /** Two things, joined: "更重视…". */
  readonly value: string
  /** Stands alone and after the `trigger` of an object. */
  readonly motive: string
  readonly strength: string
  readonly risk: string
  readonly advice: string
  /** "在…的环境里". */
  readonly condition: string
}

export const signPhraseTable = {
  aries: {
    style: '主动直接',
    value: '自主选择与及时行动',
    motive: '别人还在看，你已经走过去了。',
    strength: '没人敢敲的那扇门，你去敲。',
    risk: '事情还没问清楚，你已经动身了。',
    advice: '等同行的人把话说完，再抬脚。',
    condition: '说干就干、输了还能再来',
  },
  taurus: {
    style: '沉稳务实',
    value: '东西耐用与日子安稳',
    motive: '没见过、没摸过的，你不急着点头。',
    strength: '同一件事做多少遍，你都一样仔细。',
    risk: '熟悉的办法不灵了，你也舍不得换。',
    advice: '天天用的东西换一样，用三天，不顺手就换回来。',
    condition: '没有人催、说好的事不变卦',
  },
  gemini: {
    style: '灵活好问',
    value: '消息新鲜与说话有来有回',
    motive: '你见了谁都要问上两句。',
    strength: '绕口的话你换个说法，谁都听得懂。',
    risk: '书你都爱看开头，看到结尾的不多。',
    advice: '手边的书挑一本看完，再开下一本。',
    condition: '问题随便问、谁都肯搭腔',
  },
  cancer: {
    style: '念家护短',
    value: '自己人平安与老习惯还在',
    motive: '你先往自己人那边站。',
    strength: '谁冷了、饿了，你常常最早想到。',
    risk: '一句话不中听，你就半天不理人。',
    advice: '不高兴就说出来，别让人猜。',
    condition: '进门有人招呼、旧东西没人乱扔',
  },
  leo: {
    style: '大方要强',
    value: '出手大方与有人喝彩',
    motive: '你把腰板挺直了才开口。',
    strength: '别人怯场的时候，你肯带头给他鼓劲。',
    risk: '花了心思没人看见，你一整天提不起劲。',
    advice: '想听人夸，就问一声：好不好？',
    condition: '出了力有人看见、做错了不当众数落',
  },
  virgo: {
    style: '细致讲究',
    value: '步骤清楚与用具干净',
    motive: '你会停下来，看看哪一处对不上。',
    strength: '别人不当回事的小地方，你替他看住了。',
    risk: '事情做得很好了，你还盯着那一处小毛病。',
    advice: '留一处小毛病不改，看看几天才有人发现。',
    condition: '用具放在原处、差一点也有人看得出',
  },
  libra: {
    style: '随和讲理',
    value: '你来我往与场面好看',
    motive: '两边的话你都要听完。',
    strength: '两个人争一样东西，你能想出大家都肯的分法。',
    risk: '轮到你拿主意，你还在问别人要什么。',
    advice: '今天吃什么由你来定，定了就不改。',
    condition: '凡事有商有量、谁也不拍桌子',
  },
  scorpio: {
    style: '深藏不露',
    value: '说真话与守得住秘密',
    motive: '你不作声，看谁在躲你的眼睛。',
    strength: '托给你的秘密，隔了多少年还是秘密。',
    risk: '谁冷落过你一回，你能记很久。',
    advice: '冷落过你的人，下回见面你招呼他一声。',
    condition: '话不外传、答应了就算数',
  },
  sagittarius: {
    style: '爽快敢闯',
    value: '路走得远与话说得直',
    motive: '你总往窗户外头看。',
    strength: '到了生地方，你跟人聊上几句就有了路。',
    risk: '你答应得太快，到了日子才发现撞了两场。',
    advice: '答应下一场以前，问问头一场几点散。',
    condition: '门开着、去哪里不用报备',
  },
  capricorn: {
    style: '严谨克己',
    value: '按部就班与最后做成',
    motive: '你翻过日历才答应人。',
    strength: '要等很久的事，你等得到底。',
    risk: '真闲下来了，你反而不知道做什么。',
    advice: '歇着的那天别定闹钟，睡够了再起。',
    condition: '出多少力算多少数、隔几年还认账',
  },
  aquarius: {
    style: '不随大流',
    value: '道理讲得通与各走各的路',
    motive: '大家都往左看，你要看看右边有什么。',
    strength: '大家都说没办法的事，你想得出怪办法来。',
    risk: '人家正伤心，你跟他讲起了大道理。',
    advice: '再有人掉眼泪，陪他坐着就好，别讲道理。',
    condition: '意见可以不同、到点各回各家',
  },
  pisces: {
    style: '心软细腻',
    value: '一个眼色就懂与有处发呆',
    motive: '听见别人叹气，你也跟着叹一口。',
    strength: '人家没说出口的难受，你感觉得到。',
    risk: '借出去的东西，你不好意思开口要回来。',
    advice: '借了你东西没还的人，今天问他一声。',
    condition: '灯光不刺眼、说话不用抢',
  },
} as const satisfies Record<ZodiacSign, SignPhrases>
