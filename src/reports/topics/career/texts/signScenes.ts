import type { AstroObject } from '../../../../astro/core/astroObjects'
import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'
import { entriesOf } from '../../../../base/tables'
import { sign } from '../../kit/firstMatch'
import type { TextRows } from '../conditions'

/** One sentence a sign, without its mark; `other` is for a body whose sign is open. */
function bySign(body: AstroObject, { other, ...scenes }: Record<ZodiacSign | 'other', string>): TextRows {
  return [...entriesOf(scenes).map(([each, value]) => ({ when: sign(body, each), value })), { value: other }]
}

/** What somebody hands in. */
export const DELIVERY_SCENES = bySign('mercury', {
  aries: '你的邮件常常只有一行，收到的人照着就办了',
  taurus: '你写的那份操作单用了三年，纸边都磨圆了',
  gemini: '同一件事，你给仓库写的是一种，给财务写的是另一种',
  cancer: '交班本上，你多写了一句“靠窗那位客人在等女儿的电话”',
  leo: '你做的那一页，开会时放在头一张',
  virgo: '每一栏都填了，空着的那一栏，旁边写着为什么空',
  libra: '两边的意见都在里面，谁也没觉得自己输了',
  scorpio: '附在后面的那一页，写的是大家没有问到的事',
  sagittarius: '本来只要今年的数，你把明年的也估了',
  capricorn: '页码、日期、经手人都在，过两年查起来也找得着',
  aquarius: '你没用旧表格，交上去以后，有人来要一份空白的',
  pisces: '催款的信里没有一句重话，款也收回来了',
  other: '同事把你的邮件转给别人，很少要再补一句解释',
})

/** How somebody hears, reads and asks at work. */
export const LISTENING_SCENES = bySign('mercury', {
  aries: '汇报给你十分钟，你三分钟讲完，剩下的时间都在等人提问',
  taurus: '新系统大家骂了一个月，你把每个按钮都试了一遍才开口',
  gemini: '同一句抱歉，你说得出五种，客户听着不像套话',
  cancer: '谁上个月提过家里有事，排班的时候你还记得',
  leo: '新人不敢接投诉，你当着他接了一个，说到后来那头笑了',
  virgo: '你问交货是上午还是下午，问完，对方才想起去查车',
  libra: '你回绝客户的那封信，对方读完还道了谢',
  scorpio: '会上没有人提的那笔钱，散会以后你去问了经手的人',
  sagittarius: '培训手册让你写，开头一页，你写了这一行是怎么来的',
  capricorn: '口头说定的事，你请对方在单子上签个名',
  aquarius: '你把流程倒着画，画到当中，大家看出少了一步',
  pisces: '客户说要“舒服一点的”，你递过去三块布，第二块就是',
  other: '三个人写同一天的值班记录，接班的人先看你那篇',
})

/** What somebody found hard at first. */
export const LESSON_SCENES = bySign('saturn', {
  aries: '头一回自己拿主意，你手心出汗，后来才不用先问一圈',
  taurus: '工钱涨得慢的那阵子，你把手上的活做熟了',
  gemini: '从前接电话你要打草稿，如今难缠的来电都转给你',
  cancer: '刚上班那阵子挨了说，你躲到楼梯间，如今你去那里找躲着的新人',
  leo: '头几回署上自己的名字，你交出去以前看了又看',
  virgo: '你漏写过一个零，从那以后，每个数你都倒着再加一遍',
  libra: '替两边传话，传得两头挨骂，后来你把两边请到了一张桌上',
  scorpio: '你接过一个没人要的摊子，那一年学会的，到现在还在用',
  sagittarius: '你许过办不到的期限，挨过一回，如今报日子会多留三天',
  capricorn: '从前谁资历老你听谁的，如今有人来问你，你倒问他怎么看',
  aquarius: '你提过一个新法子，没有人理，隔了两年，大家用的就是它',
  pisces: '从前谁求你你都应，应到自己的活交不出来，才学会问一句急不急',
  other: '从前你在这几栋楼里迷过路，现在来了客人，是你领着参观',
})
