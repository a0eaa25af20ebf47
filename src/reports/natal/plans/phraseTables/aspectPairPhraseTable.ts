export interface AspectPairPhrases {
  readonly harmony: string
  readonly tension: string
  /** Follows either of them. */
  readonly advice: string
  readonly resource: string
  readonly pressure: string
}

/** By the ids of both planets in alphabetical order; other pairs are told through the phrases of each planet. */
type AspectPair =
  | 'moon_sun'
  | 'mercury_sun'
  | 'sun_venus'
  | 'mars_sun'
  | 'jupiter_sun'
  | 'saturn_sun'
  | 'mercury_moon'
  | 'moon_venus'
  | 'mars_moon'
  | 'jupiter_moon'
  | 'moon_saturn'
  | 'mercury_venus'
  | 'mars_mercury'
  | 'jupiter_mercury'
  | 'mercury_saturn'
  | 'mars_venus'
  | 'jupiter_venus'
  | 'saturn_venus'
  | 'jupiter_mars'
  | 'mars_saturn'
  | 'jupiter_saturn'
  | 'pluto_venus'
  | 'moon_uranus'
  | 'moon_pluto'
  | 'moon_neptune'

export const aspectPairPhraseTable = {
  moon_sun: {
    harmony: '中午想吃什么，你张口就说得出来。',
    tension: '该去的地方你去了，人坐在那里，心里想回家。',
    advice: '拿不准要不要去，就去半场。',
    resource: '你答应做的事，自己心里也愿意，所以做得久。',
    pressure: '你答应得很干脆，到了那天又不想动。',
  },
  mercury_sun: {
    harmony: '一件事你想明白了，当场就能讲给人听。',
    tension: '别人刚起个头，你已经替他说完了。',
    advice: '今天跟人聊天，多问一句“你怎么看”。',
    resource: '要听你的意见，一问就有，不用等到明天。',
    pressure: '自己的看法你讲惯了，听别人讲就少了些耐心。',
  },
  sun_venus: {
    harmony: '你喜欢什么，脸上看得出来，别人也跟着喜欢起来。',
    tension: '有人说了句颜色太亮，那件衣服你就再没穿过。',
    advice: '箱子底下那件亮色衣服，穿着去买趟菜。',
    resource: '跟你在一起，别人舍得对自己好一点。',
    pressure: '有人不喜欢你，你要难受很久，哪怕你也不喜欢他。',
  },
  mars_sun: {
    harmony: '别人说算了的事，你又去敲了一次门。',
    tension: '别人说不行，你非要试，试得一身伤。',
    advice: '想顶嘴的时候，把手上的东西放下再开口。',
    resource: '拖到最后的难事，多半是你去办掉的。',
    pressure: '别人一催你就顶回去，过一会儿才想起他没有恶意。',
  },
  jupiter_sun: {
    harmony: '事情还没影子，你说准成，大家真的跟着你动了手。',
    tension: '三成的把握，你说成了七成，大家都信了。',
    advice: '你估三天的活，跟人说四天。',
    resource: '别人泄了气，听你说上两句，又肯试一回。',
    pressure: '你答应的时候，总觉得来得及。',
  },
  saturn_sun: {
    harmony: '答应来的日子，下再大的雨你也到。',
    tension: '做成了一件事，你只高兴到当天晚饭。',
    advice: '得过的奖状找出一张，贴一个星期。',
    resource: '交给你的难事，你不声张，到日子就有结果。',
    pressure: '你对自己说的那些重话，换个人听了会翻脸。',
  },
  mercury_moon: {
    harmony: '心里不痛快，你说得出是哪句话惹的。',
    tension: '你解释自己没有生气，解释了一刻钟。',
    advice: '今天有人问你怎么样，答一句真的。',
    resource: '别人说不清的心事，你替他说出来，他直点头。',
    pressure: '道理你讲了一遍又一遍，心里还是堵着。',
  },
  moon_venus: {
    harmony: '客人坐下，你知道哪只杯子给谁。',
    tension: '有人给你夹菜，你不爱吃，也咽下去了。',
    advice: '碗里添了你不爱吃的，当时就说。',
    resource: '你在的地方，别人愿意多坐一会儿。',
    pressure: '怕对方扫兴，你把想要的咽了回去，过后又委屈。',
  },
  mars_moon: {
    harmony: '听见有人摔了，你已经跑到跟前。',
    tension: '话还没想好，门已经让你摔上了。',
    advice: '要发火的时候，问问自己吃饭了没有。',
    resource: '自己人受了气，你当场就去讲理。',
    pressure: '饿了、困了，你的火就特别大。',
  },
  jupiter_moon: {
    harmony: '来了生客，你添一把椅子，又添一副碗筷。',
    tension: '人人找你借雨衣，轮到你出门，墙上只剩个钩子。',
    advice: '别人来借，给自己留下一件。',
    resource: '心情不好的人到你这里坐坐，出去时已经在说笑。',
    pressure: '心里一空，你就买一堆吃的回来。',
  },
  moon_saturn: {
    harmony: '心情再差，你也按时吃饭，按时睡觉。',
    tension: '想一个人的时候，你打电话过去，问的是水电费交了没有。',
    advice: '想谁了，电话接通就说“想你了”。',
    resource: '别人慌的时候，你在一件一件地办。',
    pressure: '难受的时候，你觉得说出来就是给人添麻烦。',
  },
  mercury_venus: {
    harmony: '一样东西好在哪里，你说得出来，听的人当场就想要。',
    tension: '怕话不好听，茶都凉了，你还没说到正题。',
    advice: '价钱也好，难听的话也好，放在最前面说。',
    resource: '你随手写的几句话，收到的人会留着。',
    pressure: '不中听的话，你常常只说前一半。',
  },
  mars_mercury: {
    harmony: '有人插队，你一句话就让他站回去了。',
    tension: '争一个字的读音，你翻了字典，还折了角给人看。',
    advice: '争赢了的那天，你请客。',
    resource: '吵成一团的时候，你一句话说到点子上。',
    pressure: '话赶话的时候，你说得比心里想的重。',
  },
  jupiter_mercury: {
    harmony: '听来的消息，你讲得比原来好听，一桌人都放下了筷子。',
    tension: '一个故事讲到一半，你又讲起了另一个。',
    advice: '听来的好消息，隔一天再传。',
    resource: '复杂的事你打个比方，外行也听懂了。',
    pressure: '话说大了，过后你自己也记不清说过什么。',
  },
  mercury_saturn: {
    harmony: '说明书你会从第一页读到最后一页。',
    tension: '你举了手又放下，想把话再理一遍，轮到别人说了。',
    advice: '话只想好七分，也举手。',
    resource: '你报出来的数，别人不用再查。',
    pressure: '怕说错，你干脆不说。',
  },
  mars_venus: {
    harmony: '看中了，你走过去就问，不绕圈子。',
    tension: '越是喜欢的，你越不肯让。',
    advice: '想要的，隔一夜再伸手。',
    resource: '喜欢的事，你做到半夜也不喊累。',
    pressure: '想要的时候你急得很，到了手又挑毛病。',
  },
  jupiter_venus: {
    harmony: '路过花摊你买了两把，一把送给看门的。',
    tension: '样样都好看，你两手拎满了袋子，到了门口掏不出钥匙。',
    advice: '逛街只带一个袋子，装满就回家。',
    resource: '你请客送礼，对方不觉得欠了你。',
    pressure: '一高兴，你花钱就没有数。',
  },
  saturn_venus: {
    harmony: '你的头发，一直是同一个师傅剪的。',
    tension: '别人请你喝杯茶，你坐着想怎么还。',
    advice: '请你的茶，喝完说声谢谢就走。',
    resource: '看中的，你等得起。',
    pressure: '别人对你好，你要想一想为什么。',
  },
  jupiter_mars: {
    harmony: '有人说山顶看得见日出，你当天就借来了手电。',
    tension: '楼梯你两级一跨，到了顶楼才想起钥匙在车里。',
    advice: '出门以前站一分钟，想想落下了什么。',
    resource: '都说太难的事，你说试试，就真的开了头。',
    pressure: '劲头上来，你一次揽下好几个人的活。',
  },
  mars_saturn: {
    harmony: '难办的事你不硬来，隔一会儿试一下，试到它松了。',
    tension: '想往前走一步，你又回头看了一眼。',
    advice: '想了三天的事，今天动手。',
    resource: '别人干到一半撂下的活，你接着干到完。',
    pressure: '想做的事你一直压着，压久了，为一点小事发火。',
  },
  jupiter_saturn: {
    harmony: '想去的地方，你提前半年就在日历上画了圈。',
    tension: '机会来了，你一边点头，一边找毛病。',
    advice: '长长的计划里，划掉一条。',
    resource: '大事你敢想，小数你也肯算。',
    pressure: '你定的目标很大，给自己的日子很少。',
  },
  pluto_venus: {
    harmony: '你看重的东西不多，要紧的那两样，谁也别想动。',
    tension: '你喜欢的，就不愿意跟别人分。',
    advice: '心爱的东西，借出去一天试试。',
    resource: '看不上的你不多看一眼，看上的你守得住。',
    pressure: '你给得很多，少收回一点都觉得出来。',
  },
  moon_uranus: {
    harmony: '一高兴，你把家里的桌椅全换了个方向。',
    tension: '你刚说想热闹，人到齐了，又想走。',
    advice: '去热闹的地方，进门就说好坐一个钟头。',
    resource: '计划忽然变了，别人在抱怨，你已经想到了别的玩法。',
    pressure: '别人刚摸准你的脾气，你又变了。',
  },
  moon_pluto: {
    harmony: '有人难过得说不出话，你坐在旁边，也不说。',
    tension: '谁动过你的抽屉，你看得出来，半天不理他。',
    advice: '谁动了你的东西，当天就问。',
    resource: '别人不敢碰的伤心事，你听得下去。',
    pressure: '过去很久的事，你想起来还像昨天。',
  },
  moon_neptune: {
    harmony: '街上放起一首老歌，你听了两句，就站住了。',
    tension: '外面下雨，你也跟着难过了一天，说不出为了什么。',
    advice: '心里发闷又说不出缘故，就出去走一圈。',
    resource: '别人没说出口的难处，你已经想到了。',
    pressure: '别人的坏心情，你一沾就带回家。',
  },
} as const satisfies Record<AspectPair, AspectPairPhrases>
