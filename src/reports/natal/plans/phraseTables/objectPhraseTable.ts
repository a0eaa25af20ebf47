import type { AstroObject } from '../../../../astro/core/astroObjects'

export interface ObjectPhrases {
  readonly label: string
  /** What it does, without a subject: "在…上". */
  readonly area: string
  /** What it wants, as a clause: "希望…", "…的日子". */
  readonly need: string
  /** Both follow a `trigger`, of this object or of another one, and end without a mark. */
  readonly strength: string
  readonly risk: string
  readonly trigger: string
}

type SpokenObject = Extract<
  AstroObject,
  | 'sun'
  | 'moon'
  | 'mercury'
  | 'venus'
  | 'mars'
  | 'jupiter'
  | 'saturn'
  | 'uranus'
  | 'neptune'
  | 'pluto'
  | 'asc'
  | 'mc'
>

export const objectPhraseTable = {
  sun: {
    label: '自我选择',
    area: '选择方向与表达立场',
    need: '自己的意愿得到尊重',
    strength: '你说得出自己要什么',
    risk: '别人的话你一句也听不进',
    trigger: '要你自己拿主意的时候',
  },
  moon: {
    label: '感受力',
    area: '安顿心情与照料起居',
    need: '心情有人体谅',
    strength: '你看得见旁边人的脸色',
    risk: '你反而一句话也不说',
    trigger: '心里不踏实的时候',
  },
  mercury: {
    label: '好奇心',
    area: '打听消息与说明想法',
    need: '问出口的话有人回答',
    strength: '你肯多问一句',
    risk: '你连一个字也要争',
    trigger: '一屋子人七嘴八舌时',
  },
  venus: {
    label: '喜好',
    area: '挑选东西与表示喜欢',
    need: '送出去的心意有回音',
    strength: '你还顾得上把话说得好听',
    risk: '你反而怕扫了别人的兴',
    trigger: '碰上喜欢的人或东西时',
  },
  mars: {
    label: '冲劲',
    area: '动手做事与守住地盘',
    need: '说干就能动手',
    strength: '你肯去抬重的那一头',
    risk: '你的嗓门就大起来',
    trigger: '事情逼到眼前时',
  },
  jupiter: {
    label: '乐观',
    area: '见识新地方与相信别人',
    need: '前面的路开阔',
    strength: '你敢往好处想',
    risk: '你就什么都答应下来',
    trigger: '好机会送到门口时',
  },
  saturn: {
    label: '责任心',
    area: '立规矩与担责任',
    need: '付出被认真对待',
    strength: '难的部分你肯一点一点做完',
    risk: '你越发不肯让人帮忙',
    trigger: '没有人肯接的活落到你手上时',
  },
  uranus: {
    label: '求变心',
    area: '改旧规矩与独自行事',
    need: '自己的活法不受管束',
    strength: '你认得出哪条规矩不合身',
    risk: '你越发坐不住',
    trigger: '换了新地方的头几天',
  },
  neptune: {
    label: '想象力',
    area: '做白日梦与体谅旁人',
    need: '没说出口的话有人懂',
    strength: '你肯让说不清的心思多待一会儿',
    risk: '你越发只看自己愿意看的',
    trigger: '阴雨连着下的日子',
  },
  pluto: {
    label: '较真',
    area: '交出信任与放下旧事',
    need: '交出去的信任不被辜负',
    strength: '你敢看一眼自己怕的是什么',
    risk: '你越发不肯透露一个字',
    trigger: '吃过一次亏以后',
  },
  asc: {
    label: '见面的样子',
    area: '初次见面与打招呼',
    need: '头一回见面就被好好看待',
    strength: '你肯先伸出手',
    risk: '你就一步一步退到门边',
    trigger: '走进一屋子生人当中时',
  },
  mc: {
    label: '事业心',
    area: '做出成绩与爱惜名声',
    need: '做成的事有人记得',
    strength: '你肯把自己的名字签上去',
    risk: '你连别人咳嗽一声也要多想',
    trigger: '当着许多人的面',
  },
} as const satisfies Record<SpokenObject, ObjectPhrases>
