import type { INCOME_AMPLIFIERS, INCOME_MECHANISMS, MONEY_LEAKS, RETENTION_PATTERNS } from './phrases'

/** What it looks like, and what it is good for; the second begins with 能 and also stands after 是. */
interface Showing {
  readonly reality: string
  readonly positive: string
}

export const MECHANISM_SHOWINGS = {
  stableCompensation: {
    reality: '说好月底交的东西，二十八号你就送到了',
    positive: '能让人放心先付钱，再等你动手',
  },
  professionalPremium: {
    reality: '一件事别人查了三天没有头绪，交给你，半天就知道该问谁',
    positive: '能让别人为你的判断付钱',
  },
  resultProject: {
    reality: '别人做到一半的东西，到你手上收了尾，当月就用上了',
    positive: '能把一件事做到有人来取',
  },
  trustRepeat: {
    reality: '三年前托你办过一回事的人，今年带着第二件来了',
    positive: '能让做过一回的人再来第二回',
  },
  networkPlatform: {
    reality: '你给自己人做的那份名单，隔着两座城市还有人在用',
    positive: '能让做过一回的东西给很多人用上',
  },
  resourceIntegration: {
    reality: '一个人有屋子，一个人有车，你打了两通电话，事情就办起来了',
    positive: '能让手里东西不一样的人坐到一张桌上',
  },
  independentValue: {
    reality: '有人指名要你来做，换个人，他说那就算了',
    positive: '能一个人把摊子支起来',
  },
  mixedPortfolio: {
    reality: '你有一份稳当的进账，旁边还养着一份小的',
    positive: '能把两头都照看着',
  },
} as const satisfies Record<keyof typeof INCOME_MECHANISMS, Showing>

export const AMPLIFIER_SHOWINGS = {
  platform_network: {
    reality: '你传出去一句话，当天来了半条街的人',
    positive: '能把一句话传到用得上的人那里',
  },
  personal_credibility: {
    reality: '场地是凭你一句话借来的，押金也没有收',
    positive: '能让人看见你的名字就点头',
  },
  reliable_relationships: {
    reality: '说好来帮忙的人，一个也没有少',
    positive: '能让答应过的人真的到场',
  },
  shared_resources: {
    reality: '两家的东西合在一处用，你记得哪样是谁的',
    positive: '能跟人合用一笔钱，到年底还是朋友',
  },
} as const satisfies Record<keyof typeof INCOME_AMPLIFIERS, Showing>

export const LEAK_SHOWINGS = {
  idealized_persistence: {
    reality: '合伙的人都撤了，你还每个月去开一次门',
    positive: '能为喜欢的事熬过没有进账的头半年',
  },
  expectation_escalation: {
    reality: '头一回分到钱，你当天就问下一回什么时候',
    positive: '能让一桌人相信这件事办得成',
  },
  unclear_value_boundary: {
    reality: '说好帮三天忙，你把牙刷也带去了',
    positive: '能在没有人管的地方搭把手',
  },
} as const satisfies Record<keyof typeof MONEY_LEAKS, Showing>

export const RETENTION_SHOWINGS = {
  skill_reputation: {
    reality: '没见过你的人，听到名字就说听过',
    positive: '能让名声走在前头',
  },
  method_network_assets: {
    reality: '第二回办同一件事，你从柜子里拿出了上回的单子',
    positive: '能让办过一回的事，第二回省下一半工夫',
  },
  steady_compounding: {
    reality: '前年学会的编竹筐，今年换回来一篮鸡蛋',
    positive: '能让今年学会的，明年还用得上',
  },
} as const satisfies Record<keyof typeof RETENTION_PATTERNS, Showing>
