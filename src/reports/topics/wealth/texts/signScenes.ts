import type { AstroObject } from '../../../../astro/core/astroObjects'
import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'
import { entriesOf } from '../../../../base/tables'
import type { Signs } from '../../kit/firstMatch'
import type { WealthDimension, WealthSlot } from './chapters'

interface SignScenes {
  readonly body: AstroObject
  /** One sentence a sign, without its mark; `other` is for a body whose sign is open. */
  readonly scenes: Readonly<Record<ZodiacSign | 'other', string>>
}

/** What stands in the sky, as it looks on an ordinary day. */
export const WEALTH_SIGN_SCENES = {
  money_security: {
    performance: {
      body: 'moon',
      scenes: {
        aries: '钱一到手，你先把欠的还了，还完才去吃饭',
        taurus: '冰箱满着你就踏实，哪怕卡里不多',
        gemini: '账你记在三个地方，哪一处都差几块，合起来倒对',
        cancer: '搬家那天，你把装着存折的枕套抱在怀里',
        leo: '发了钱你请大家喝汽水，自己那份该拿多少，倒没有问过',
        virgo: '菜钱你记到几毛，月底翻一遍，心里就静了',
        libra: '说到酬劳，你先问一句“你看多少合适”',
        scorpio: '家里有多少底你不说，问急了，只说够用',
        sagittarius: '口袋里剩下最后一张票子，你买了进山的车票',
        capricorn: '工钱到账，你先划走一半，剩下的才算工钱',
        aquarius: '人家问怎么谢你，你说拿两本书来换也行',
        pisces: '有人拎着两箱橘子上门，你想了半天，才记起帮过什么忙',
        other: '真说到酬劳，你常常一句“看着给吧”了事',
      },
    },
    reason: {
      body: 'venus',
      scenes: {
        aries: '看中了你当场就买，走到家门口才想起，柜子里有一只差不多的',
        taurus: '买床被子，你把手伸进去捏了又捏，贵的那床盖到现在',
        gemini: '一只锅你比了四家，拎回来的是那把会吹口哨的水壶',
        cancer: '给家里买菜你挑好的拿，给自己买件衬衫，想了半个月',
        leo: '买盏吊灯，你挑了最气派的，搬进门才知道，屋顶矮了一截',
        virgo: '买口新锅，你带着家里的锅盖去比，比过了才付钱',
        libra: '礼物挑好了，你又花了一下午挑包装纸',
        scorpio: '存折放在哪儿，家里只有你知道，地方还换过一回',
        sagittarius: '出门玩的钱你花得痛快，回来吃了半个月面条',
        capricorn: '十几岁挣的头一笔钱是多少，你到现在还说得出来',
        aquarius: '拐角有家小店，招牌掉了一半，你去了三年，也没有问过它叫什么',
        pisces: '卖旧毛衣的人讲了它的来历，你听完，忘了还价',
        other: '小时候替隔壁跑了趟腿，人家给你五毛钱，你攥了一路',
      },
    },
  },
  income_path: {
    reason: {
      body: 'jupiter',
      scenes: {
        aries: '两份活摆在面前，你挑了没有人做过的那份，头一个月差点白干',
        taurus: '月月按时到账的那份活，会计换了三位，你还在做',
        gemini: '你白天一份活，晚上一份活，两份都要跟人说话',
        cancer: '老街坊介绍来的活你先接，钱是后来才提的',
        leo: '有人请你上台讲两句，讲完你收了个信封，心里惦记的是那阵掌声',
        virgo: '人家修坏了的东西送到你这儿，你修好一件，就多认得一家',
        libra: '一个人的活你嫌闷，找个搭档对半分，你也愿意',
        scorpio: '大家嫌脏嫌累的那一份，你蹲下去看了半天，接了',
        sagittarius: '外地有份活找人，你头一句问的是几号走',
        capricorn: '起头给得少、往后能带人的那份，你挑了，也等得起',
        aquarius: '你把家里用顺手的小办法写了出来，有陌生人来问怎么付钱',
        pisces: '朋友的店开张，你去画了一面墙，进来吃饭的人问是谁画的',
        other: '两份活摆在面前，你挑的多半是这条路上的那份，哪怕另一份给得多些',
      },
    },
  },
  resource_exchange: {
    reason: {
      body: 'venus',
      scenes: {
        aries: '朋友搬家喊人，你头一个到，到了才问是几楼',
        taurus: '人家帮你搬了一天货，下个月他刷墙，你去了一天半',
        gemini: '谁家有屋子要租，谁正找房子，两头都是从你这儿听说的',
        cancer: '办事要找人，你先想到的，是在你家吃过饭的那几位',
        leo: '人家帮你一分，你要还两分，还得当着大家的面还',
        virgo: '跟人合租那几年，水电是你抄的表，一毛钱也没有错过',
        libra: '分西瓜你来切，切好了，让别人先拿',
        scorpio: '你帮过谁从来不提，谁帮过你，你都记着',
        sagittarius: '火车上坐你旁边的人，下车时已经说好给你捎茶叶',
        capricorn: '人情你也记在本子上，哪年欠的，哪年还的',
        aquarius: '楼里换旧书是你起的头，后来大家连童车也换着用',
        pisces: '人家开口借，你没有问干什么用，先去拿了',
        other: '你小时候就会换东西，半块橡皮换一张贴纸，两边都高兴',
      },
    },
  },
  risk_boundary: {
    reason: {
      body: 'saturn',
      scenes: {
        aries: '你付钱的手比脑子快，吃过几回亏，贵的东西才肯放一晚再说',
        taurus: '跑不动的旧摩托，你年年给它上油，推去卖的那天，又推了回来',
        gemini: '五个人给你出了五个主意，每一个你都投了一点',
        cancer: '表弟又来借钱，你说没有，挂了电话还是转了过去',
        leo: '同学会的账是你抢着结的，回家以后，晚饭简单了好些天',
        virgo: '要退的那件衬衫，你把毛病写满了一页，写完，退货的日子过了',
        libra: '说好一人一半，对方少出了一截，你没有提，倒一直记得',
        scorpio: '借出去的钱你不催，只是再没有约那个人吃过饭',
        sagittarius: '头一个摊子还没有回本，你已经去看第二个的铺面了',
        capricorn: '说好年底才动的那笔钱，到秋天你挪过两回，每回都给自己写了借条',
        aquarius: '新鲜玩意儿你都交过押金，有两样到现在也没有退',
        pisces: '人家讲得可怜，你掏了钱，连借条也不好意思要',
        other: '买饼排了半个钟头，前面还有二十个人，你没有走',
      },
    },
  },
  wealth_growth: {
    performance: {
      body: 'saturn',
      scenes: {
        aries: '头一年你换了四样行当，到第三年，只剩一样还在做',
        taurus: '同一个摊位你守了六年，租金涨过，你没有挪',
        gemini: '你的本子上有一长串电话，拨得通的一年比一年多',
        cancer: '老主顾带着孩子来，孩子也认得你了',
        leo: '你的名字头一回印在东西上，那张包装纸你留到现在',
        virgo: '同一样东西你改到第七版，前六版都收在一只盒子里',
        libra: '搭过伙的人换了两位，头一位过年还给你寄腊肠',
        scorpio: '没有人要的旧货你收了一屋，过了五年，有人专程来挑',
        sagittarius: '在外地学的那一手，回来三年没有用上，第四年有人来打听',
        capricorn: '一级一级考上去的那几张证，你按年份夹在塑料皮里',
        aquarius: '你早几年瞎琢磨的东西，今年有人当正事来问',
        pisces: '替人写的画的，你自己没有留底，好在有人替你存着',
        other: '上一回的工钱，倒是朋友提醒你才去拿的',
      },
    },
    reason: {
      body: 'jupiter',
      scenes: {
        aries: '存三年你等不及，改成一个月一小笔，倒一笔一笔存下来了',
        taurus: '你手上那把剪刀用了十几年，磨过七回',
        gemini: '学来的东西你随手记在日历背面，撕下来的那些，攒了一鞋盒',
        cancer: '买菜剩下的零钱，你丢进一只铁罐，只进不出',
        leo: '你挣到的头一张大票子压在玻璃板底下，到现在也没有花',
        virgo: '票据你按月份夹好，要报修的那天，一翻就是',
        libra: '你跟朋友约好每月各存一笔，谁忘了，另一个就打电话去催',
        scorpio: '家里人猜你攒了多少，猜了三回，回回猜少了',
        sagittarius: '出趟远门，别人带回来的是特产，你带回来一道会做的菜',
        capricorn: '你十年前种下的那棵柿子树，今年结的分了半条街',
        aquarius: '旧手机你没有扔，拆下来的零件，后来修好了三家的',
        pisces: '你手松，月月见底，后来请银行在发薪那天就替你扣走一笔',
        other: '你家老人攒塑料袋，你也攒，攒的东西不一样',
      },
    },
  },
} as const satisfies Record<WealthDimension, Partial<Record<WealthSlot, SignScenes>>>

/** By the part of a chapter where they stand; each with the end of the id of its signal, which an open sign lacks. */
export function signScenesOf(dimension: WealthDimension, signs: Signs) {
  const chapter: Partial<Record<WealthSlot, SignScenes>> = WEALTH_SIGN_SCENES[dimension]
  return entriesOf(chapter).map(([slot, { body, scenes }]) => {
    const sign = signs[body]
    return { slot, text: scenes[sign ?? 'other'], signalKey: sign && `:${body}:${sign}` }
  })
}
