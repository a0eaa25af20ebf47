export interface AspectPairPhrases {
  readonly harmony: string
  readonly tension: string
  readonly advice: string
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
    tension: '钥匙在锁里转了两圈，你还在想今天到底要不要出门。',
    advice: '走到楼下不想去了，就上楼。',
  },
  mercury_sun: {
    harmony: '一件事你想明白了，当场就能讲给人听。',
    tension: '别人刚起个头，你已经替他说完了。',
    advice: '别人停下来想词，你喝口水。',
  },
  sun_venus: {
    harmony: '夸人的时候，你看着对方的眼睛。',
    tension: '有人说了句颜色太亮，那件衣服你就再没穿过。',
    advice: '箱子底下那件亮色衣服，穿着去买趟菜。',
  },
  mars_sun: {
    harmony: '伞被风掀翻了，你迎着风又把它顶回来。',
    tension: '有人说这扇门打不开，你偏要开，肩膀都撞青了。',
    advice: '门推不开，看看是不是该往外拉。',
  },
  jupiter_sun: {
    harmony: '下着雨，你说半个钟头就停，大家真的跟你出了门。',
    tension: '你说不用带伞，一行人全淋湿了。',
    advice: '看着天阴，就带上伞。',
  },
  saturn_sun: {
    harmony: '答应来的日子，下再大的雨你也到。',
    tension: '奖状拿回家，你压在一叠旧报纸底下。',
    advice: '得过的奖状找出一张，贴一个星期。',
  },
  mercury_moon: {
    harmony: '心里不痛快，你说得出是哪句话惹的。',
    tension: '有人问你怎么了，你讲了一通天气。',
    advice: '讲完天气，接着讲你自己。',
  },
  moon_venus: {
    harmony: '客人坐下，你知道哪只杯子给谁。',
    tension: '有人给你夹菜，你不爱吃，也咽下去了。',
    advice: '有人夹来你不爱吃的菜，当时就说。',
  },
  mars_moon: {
    harmony: '听见有人摔了，你已经跑到跟前。',
    tension: '话还没想好，门已经让你摔上了。',
    advice: '门要是摔上了，你去打开。',
  },
  jupiter_moon: {
    harmony: '来了生客，你添一把椅子，又添一副碗筷。',
    tension: '人人找你借雨衣，轮到你出门，墙上只剩个钩子。',
    advice: '雨衣借到最后一件，就说没有了。',
  },
  moon_saturn: {
    harmony: '心情再差，你也按时吃饭，按时睡觉。',
    tension: '想家的时候，你打电话回去，问的是水电费交了没有。',
    advice: '打电话回家，第一句就说“想你们了”，别的事后面再问。',
  },
  mercury_venus: {
    harmony: '你拒绝了人家，人家还笑着跟你道别。',
    tension: '怕话不好听，茶都凉了，你还没说到正题。',
    advice: '不好听的那一句，放在最前面说。',
  },
  mars_mercury: {
    harmony: '有人插队，你一句话就让他站回去了。',
    tension: '争一个字的读音，你翻了字典，还折了角给人看。',
    advice: '别人读错一个字，你听着，别出声。',
  },
  jupiter_mercury: {
    harmony: '丢了把钥匙，你也能讲得一桌人放下筷子。',
    tension: '一个故事讲到一半，你又讲起了另一个。',
    advice: '讲完一个故事，听别人也讲一个。',
  },
  mercury_saturn: {
    harmony: '合同末尾的小字，你真的会读。',
    tension: '你举了手又放下，想把话再理一遍，轮到别人说了。',
    advice: '话只想好七分，也举手。',
  },
  mars_venus: {
    harmony: '看中了谁，你走过去就问：旁边有人吗？',
    tension: '喜欢谁，你就跟谁抬杠。',
    advice: '跟喜欢的人斗嘴，让对方赢一句。',
  },
  jupiter_venus: {
    harmony: '路过花摊你买了两把，一把送给看门的。',
    tension: '样样都好看，你两手拎满了袋子，到了门口掏不出钥匙。',
    advice: '手里拎满了，就回家。',
  },
  saturn_venus: {
    harmony: '你的头发，一直是同一个师傅剪的。',
    tension: '人家请你喝杯茶，你坐着想怎么还。',
    advice: '人家请的茶，喝完说声谢谢就走。',
  },
  jupiter_mars: {
    harmony: '有人说山顶看得见日出，你当天就借来了手电。',
    tension: '楼梯你两级一跨，到了顶楼才想起钥匙在车里。',
    advice: '上楼以前，摸一摸口袋。',
  },
  mars_saturn: {
    harmony: '生锈的锁，你滴上油，等一会儿，又拧一下，开了。',
    tension: '绿灯亮了，你还在看左边有没有车，后面按了喇叭。',
    advice: '左右都看过了，就走。',
  },
  jupiter_saturn: {
    harmony: '想去的地方，你提前半年就在日历上画了圈。',
    tension: '箱子装满了，你又把一半拿出来。',
    advice: '收拾箱子时，带不带都行的那件毛衣，带上。',
  },
  pluto_venus: {
    harmony: '要好的朋友就那么两个，你家的钥匙他们都有。',
    tension: '喜欢的人跟别人多笑了两声，你一声一声都听见了。',
    advice: '想知道对方在笑什么，就问。',
  },
  moon_uranus: {
    harmony: '一高兴，你把家里的桌椅全换了个方向。',
    tension: '你刚说想热闹，人到齐了，又想走。',
    advice: '去热闹的地方，进门就说好坐一个钟头。',
  },
  moon_pluto: {
    harmony: '有人难过得说不出话，你坐在旁边，也不说。',
    tension: '谁动过你的抽屉，你看得出来，半天不理他。',
    advice: '谁动了你的东西，当天就问。',
  },
  moon_neptune: {
    harmony: '街上放起一首老歌，你听了两句，就站住了。',
    tension: '外面下雨，你也跟着难过了一天，说不出为了什么。',
    advice: '雨停了，出去走一圈。',
  },
} as const satisfies Record<AspectPair, AspectPairPhrases>
