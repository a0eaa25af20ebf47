import type { ZodiacSign } from '../../../astro/core/zodiacSigns'
import { keysOf } from '../../../base/tables'
import type { EvidenceSignal } from '../../../records/reportEvidence'

/** What somebody looks at, keeps to or lives with, by the sign of one body. */
const SIGN_SCENES: Readonly<Record<string, Readonly<Record<ZodiacSign, string>>>> = {
  juno: {
    aries: '听说有对夫妻各骑各的车去上班，到路口挥一下手，你觉得这样过就很好。',
    taurus: '楼上那对老人每天四点下楼买馒头，走得很慢。你要是碰上了，会跟在后面走一段。',
    gemini: '饭馆里有一桌人从坐下说到结账。一听，原来已经过了三十年，你又看了他们两眼。',
    cancer: '谁家门口摆着几双大小不一的拖鞋，你进了门，就不大想走。',
    leo: '有人在饭桌上介绍自己的爱人，说得比介绍自己还长，你听得很仔细。',
    virgo: '去朋友家，看见墙上贴着谁哪天倒垃圾，你多看了几行，还问这张表是谁画的。',
    libra: '有对朋友为了去哪边过年商量了一个月，最后抽签。你说，抽签这个办法好。',
    scorpio: '有件事你没跟人讲过。想到要和谁过一辈子，你想的是能不能讲给那个人听。',
    sagittarius: '说起以后，你想到的是两个人各背一个包，地图摊在火车的小桌板上。',
    capricorn: '别人聊喜糖，你问的是房租谁付、老人谁接。问完了，你也剥了一颗。',
    aquarius: '有对恋人各租一间，门对着门，吃饭的时候串来串去。你听完，问楼里还有没有空房。',
    pisces: '电影散了场，有两个人坐着没动，坐到清场。你在后排看见了，也没有动。',
  },
  venus: {
    aries: '商量去哪儿吃，有人当场就说：“那家不行，换一家。”你倒觉得轻松。',
    taurus: '有人剥一只柚子剥了二十分钟，皮剥成了一朵花。你坐在旁边等，一点也不急。',
    gemini: '店关了门，有人三句话就想出另外两个去处。你跟着走，一路都在笑。',
    cancer: '吃完酒席，有人要了个盒子，说家里还有人没吃饭。这句话你听进去了。',
    leo: '大合唱起错了调，有人举手说“是我”，接着唱得更响。散了场，你过去跟那个人说话。',
    virgo: '有人替你拧好眼镜腿上的螺丝，把另一边的也拧了。你过了几天才发现。',
    libra: '争到一半，有人停下来说：“你刚才那句有道理。”你准备好的三句话，都忘了。',
    scorpio: '你说话的时候，有人把电视关了，转过身来听。你就多讲了一件事。',
    sagittarius: '有人五十岁才学游泳，呛了水还在笑。你想认识这个人。',
    capricorn: '暴雨天水漫进楼道，有人已经卷起裤腿在搬沙袋。你下楼去搭了把手。',
    aquarius: '你说周日谁也不见，有人回了一个“好”，那天真的没有来找。到了周一，是你去找的。',
    pisces: '路边有只淋湿的狗，有人蹲下来，把伞全给了它。你站在旁边，也淋湿了。',
  },
  saturn: {
    aries: '要养猫，你先抱了回来。谁铲屎、谁剪指甲，是头一个星期里吵出来的。',
    taurus: '给人一把备用钥匙，你要想上两个月。给出去的，你没有往回要过。',
    gemini: '说好的事，过一阵你会再问一遍：“还是这样吗？”有两回，问出了新主意。',
    cancer: '答应过陪老人看牙，三次复诊的日子，你都抄在了日历上。',
    leo: '认下的事，你愿意当着大家说。说出口的那几件，你没有悄悄放下过。',
    virgo: '谈到以后怎么过，你问的是谁洗碗。这一件说定了，你才往下谈。',
    libra: '跟人合买一台风扇，往后谁搬走、补多少钱，你在付钱以前就问好了。',
    scorpio: '要合住，你会问一句：“你欠着钱吗？”问完，你把自己欠的也说了。',
    sagittarius: '答应人以前，你先留下一条，每年有半个月要出趟远门。别的都好商量。',
    capricorn: '你说三年还清，就在墙上画了三十六个格子。最后一格，是提前涂上的。',
    aquarius: '别人签一年的约，你问能不能先签三个月。签了四回，也满了一年。',
    pisces: '你说过要种一院子花。真拿起铲子的那天，只种下一棵葱，倒是活了。',
  },
  moon: {
    aries: '灯泡坏了，你站上凳子就换。换好了才想起来，这一盏说好了归别人管。',
    taurus: '枕头换了一只，你睡不着。把旧的从柜子里找回来，你一觉睡到天亮。',
    gemini: '屋里有人的时候，你刷着牙也要说话，泡沫掉在了拖鞋上。',
    cancer: '天一冷，你把厚被子抱出去晒，晒了自己的，也晒了别人的。',
    leo: '一碗清汤面，你也要用那只好看的碗来盛。生日那天没有人提，你到晚上自己说了。',
    virgo: '剪刀用完没有放回去，你找了一圈，在它该待的地方贴了一小块胶布。',
    libra: '跟人合住，靠窗的那间你提议半年一换。到了日子，你已经把箱子收好了。',
    scorpio: '你有一只抽屉，不喜欢别人开。从来没去开过它的人，你会自己打开给看。',
    sagittarius: '旅行袋你从来不收进柜子。在家待满一个月，你就开始查车票。',
    capricorn: '月初的钱，你分在几个信封里，写着米、电、修牙。信封还鼓着，你就睡得好。',
    aquarius: '你家吃饭没有准点，谁饿了谁开火。有一回到了半夜，一屋子人都饿了。',
    pisces: '屋里有人叹了口气，你没有问，去把大灯关了，换成角落里那盏小的。',
  },
}

/** What wears somebody out in the long run, by the two bodies of a tense aspect. */
const STRAIN_SCENES: Readonly<Record<string, string>> = {
  juno_mars: '说好一起刷的墙，你一着急自己刷完了。对方拿着另一把刷子，站在旁边看。',
  juno_moon: '下着雨，答应过的约你照样去了。到了以后，你一句话也不想说。',
  juno_saturn: '早先答应过人家的一件事，别人都忘了，你还在做。',
  juno_venus: '想看的戏和说好的家宴撞在同一晚。你去了家宴，戏票在口袋里揉成了一团。',
  mars_moon: '话说急了，你出去走走。到了楼下，才想起钥匙在屋里。',
  mars_saturn: '柜子装到一半装不下去，说明书被你揉成一团，过一会儿又摊平了。',
  mars_venus: '你一高兴，挑了店里最大的一件送人。搬到门口，进不了门。',
  moon_saturn: '你发着烧，还把第二天的饭备好了。有人端来一杯水，你说放着吧，水放凉了。',
  moon_venus: '你买了东西给别人，看着拆开。你等的是一句“你呢，想要什么”。',
  saturn_venus: '约好的散步推了三回。第四回你到了，脚上还是上班那双鞋。',
}

/** How somebody deals with what is shared, by the first of these in the eighth house. */
const SHARED_THINGS = {
  太阳: '一起出钱的事，你要看得见账。有一回数目没有念出来，你就没有签字。',
  月亮: '谁欠着谁的人情，你心里有一本账，从来没有写下来过。',
  水星: '合住的水电单子，你一行一行念出声来。念到第三行，有人去找计算器了。',
  金星: '替人垫过的饭钱，你不好意思开口要。见了面，又总会想起来。',
  火星: '说起钱，你的嗓门会高。数目对上了，你又去给大家倒水。',
  木星: '凑钱的时候，你说：“多出来的算我的。”到了月底，你才去翻余额。',
  土星: '合伙的存折，你每个月去对一次。少了两块钱，你也要弄明白。',
  天王星: '说好钱放在一处，你还是给自己留了一份。留的那天，你当面讲了。',
  海王星: '谁借了多少，你记个大概。过了一年，两边说的数差着一截，你认了大的那个。',
  冥王星: '账本锁着，你放不下心。摊在桌上那天，你从第一页看起。',
}
const OTHER_SHARED_THINGS = '合在一起的钱，你不爱问。真问出口那天，三句话就说完了。'

/** Shows what a signal looks like in a life; not each of them has something to show. */
export function sceneOf({ signalId, polarity }: EvidenceSignal): string | undefined {
  const [, told = '', rest = ''] = signalId.split(':')
  if (told === 'house8')
    return SHARED_THINGS[keysOf(SHARED_THINGS).find((body) => rest.includes(body))!] ?? OTHER_SHARED_THINGS
  if (polarity !== 'challenge') return SIGN_SCENES[told]?.[rest as ZodiacSign]
  const [from, , to] = told.split('_')
  return STRAIN_SCENES[`${from}_${to}`] ?? STRAIN_SCENES[`${to}_${from}`]
}
