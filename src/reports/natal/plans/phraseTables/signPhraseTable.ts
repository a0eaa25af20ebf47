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
    risk: '鞋带没系好，你已经跑出去了。',
    advice: '等同行的人把话说完，再抬脚。',
    condition: '说干就干、输了还能再来',
  },
  taurus: {
    style: '沉稳务实',
    value: '东西耐用与日子安稳',
    motive: '没见过、没摸过的，你不急着点头。',
    strength: '同一件事，第一百遍和第一遍做得一样仔细。',
    risk: '熟悉的办法不灵了，你也舍不得换。',
    advice: '常用的杯子换一只，用三天，不顺手就换回来。',
    condition: '没有人催、说好的事不变卦',
  },
  gemini: {
    style: '灵活好问',
    value: '消息新鲜与说话有来有回',
    motive: '你见了谁都要问上两句。',
    strength: '绕口的通知，你换个说法，楼里的孩子也听懂了。',
    risk: '借来的书你都看了开头，哪本也没看到结尾。',
    advice: '借来的书挑一本看完，别的都还回去。',
    condition: '问题随便问、谁都肯搭腔',
  },
  cancer: {
    style: '念家护短',
    value: '自己人平安与老习惯还在',
    motive: '你先往自己人那边站。',
    strength: '谁坐在风口上，你起身就把窗关了。',
    risk: '一句话不中听，你缩回屋里，半天不出来。',
    advice: '不高兴就开着门说，别让人隔着门猜。',
    condition: '进门有人招呼、旧东西没人乱扔',
  },
  leo: {
    style: '大方要强',
    value: '出手大方与有人喝彩',
    motive: '你把腰板挺直了才开口。',
    strength: '台上的人忘了词，你带头鼓掌。',
    risk: '新外套没人夸，你一整天提不起劲。',
    advice: '新外套想听人夸，就问一声：好看吗？',
    condition: '出了力有人看见、做错了不当众数落',
  },
  virgo: {
    style: '细致讲究',
    value: '步骤清楚与用具干净',
    motive: '你会停下来，看看哪一处对不上。',
    strength: '说明书别人扔了，你留着，还真用上了。',
    risk: '窗子擦得很亮了，你还盯着角上那个小点。',
    advice: '擦窗留一个小点，看看几天才有人发现。',
    condition: '用具放在原处、差一点也有人看得出',
  },
  libra: {
    style: '随和讲理',
    value: '你来我往与场面好看',
    motive: '两边的话你都要听完。',
    strength: '两个人争一个靠窗的座位，你劝得他们轮着坐。',
    risk: '菜单翻了三遍，你还在问别人点什么。',
    advice: '今天这顿你点菜，点完就合上菜单。',
    condition: '凡事有商有量、谁也不拍桌子',
  },
  scorpio: {
    style: '深藏不露',
    value: '说真话与守得住秘密',
    motive: '你不作声，看谁在躲你的眼睛。',
    strength: '托给你的秘密，隔了多少年还是秘密。',
    risk: '有人忘了跟你打招呼，你记了一个月。',
    advice: '碰见不跟你打招呼的人，你先招呼他。',
    condition: '话不外传、答应了就算数',
  },
  sagittarius: {
    style: '爽快敢闯',
    value: '路走得远与话说得直',
    motive: '你总往窗户外头看。',
    strength: '迷了路，你跟卖瓜的聊上几句，路就有了。',
    risk: '你答应得太快，到了日子才发现撞了两场。',
    advice: '答应下一场以前，问问头一场几点散。',
    condition: '门开着、去哪里不用报备',
  },
  capricorn: {
    style: '严谨克己',
    value: '按部就班与最后做成',
    motive: '你翻过日历才答应人。',
    strength: '队排得再长，你也排到了窗口。',
    risk: '放假第一天，你照样六点起床，坐着不知道做什么。',
    advice: '放假那天别定闹钟，睡到哪会儿算哪会儿。',
    condition: '出多少力算多少数、隔几年还认账',
  },
  aquarius: {
    style: '不随大流',
    value: '道理讲得通与各走各的路',
    motive: '大家都往左看，你要看看右边有什么。',
    strength: '都说没法修的，你拿一根皮筋修好了。',
    risk: '人家正伤心，你给他讲了一番道理。',
    advice: '再有人掉眼泪，你只管递纸。',
    condition: '意见可以不同、到点各回各家',
  },
  pisces: {
    style: '心软细腻',
    value: '一个眼色就懂与有处发呆',
    motive: '听见别人叹气，你也跟着叹一口。',
    strength: '人家还没开口，你把椅子挪近了一点。',
    risk: '借出去的笔，你宁可再买一支，也不好意思要。',
    advice: '见了借笔的人，问他一句：“我的笔呢？”',
    condition: '灯光不刺眼、说话不用抢',
  },
} as const satisfies Record<ZodiacSign, SignPhrases>
