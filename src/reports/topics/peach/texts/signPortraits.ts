import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'

type PeachSignPortrait = Readonly<
  Record<'counsel' | 'firstImpression' | 'gift' | 'encounter' | 'attraction' | 'obstacle', string>
>

/** What the signs of Venus, the Sun and Juno say of how somebody is met and liked. */
export const peachSignPortraitTable = {
  aries: {
    counsel: '表达好感后，给对方回应的时间；下一次邀约也留出让对方主动的机会。',
    firstImpression: '别人容易先看见你的爽快和主见，遇事愿意作决定。',
    gift: '你的回应能让相识往前走，对方较容易知道自己的靠近有没有被接住。',
    encounter: '对方提出一个新点子，主动约你一起尝试，你也愿意给出直接回应。',
    attraction: '对方有自己的态度，喜欢什么敢于表达，会让你觉得鲜活而有吸引力。',
    obstacle: '热烈的开场容易让你高估双方的默契，稍有迟疑又可能被理解成拒绝。',
  },
  taurus: {
    counsel: '把对方带去一家你常去的店，点一样你每次都点的。',
    firstImpression: '你不慌不忙，一张菜单看很久，点了就不改。',
    gift: '和你在一起不用赶。坐过了站，你说那就走回去。',
    encounter: '一起躲雨，站在面包房门口，两个人同时说饿了。',
    attraction: '吃饭吃得香、说话不抢的人，你会多看一眼。',
    obstacle: '处着踏实，就一直处着；一晃两年，谁也没问过下一步。',
  },
  gemini: {
    counsel: '聊得正高兴就停下，剩下半句留到下次见面。',
    firstImpression: '一屋子人，你跟谁都搭得上两句，走的时候叫得出一半人的名字。',
    gift: '冷场轮不到你。队伍排了四十分钟，前后几个人都在听你讲一只会骂人的鹦鹉。',
    encounter: '英语课上分到一组，轮到念对话，两个人把台词改了。',
    attraction: '随口一句话能拐三个弯，还等着你跟上来，这样的人让你忘了看时间。',
    obstacle: '天天聊，聊了一个月，还不知道对方住在城东还是城西。',
  },
  cancer: {
    counsel: '给人盛了汤，自己的碗也盛上。',
    firstImpression: '起初你只在边上听；谁的座位晒着太阳，你起来把窗帘拉上了。',
    gift: '到你那里做客，第二回来的人就敢自己开冰箱。',
    encounter: '在朋友家的厨房里择豆角，说起各自外婆的做法，豆角早就择完了。',
    attraction: '提起家里的老狗就笑的人，你听着听着忘了夹菜。',
    obstacle: '对方还没说要什么，你已经都备齐了，回头又怨没有人问你。',
  },
  leo: {
    counsel: '想请人看演出就当面请；对方没空，你照样去看。',
    firstImpression: '你一进门，隔着两张桌子也听得见你笑。',
    gift: '谁唱歌跑了调，你带头鼓掌，那个人就敢唱第二首。',
    encounter: '社区剧团缺人，你上去念了一段，台下有个人从头听到尾。',
    attraction: '敢穿一件红外套来、夸你又夸得具体的人，你当天就记住了名字。',
    obstacle: '对方那天累了，没怎么捧场，你回家路上就把好感扣掉一半。',
  },
  virgo: {
    counsel: '对方写错了字别去改，人家问什么，你就答什么。',
    firstImpression: '你到得准时，笔也多带了一支，正好借给邻座。',
    gift: '和你出门，心里不慌。谁的水杯落在长椅上，你回头看了一眼，拿上了。',
    encounter: '手工课上，对方的纽扣钉歪了，拆了三回也不嫌烦，你看了好几眼。',
    attraction: '用完东西会放回原处、说错了会改口的人，你越看越顺眼。',
    obstacle: '心里列了一张单子，对方占了九条，你还在想缺的那一条。',
  },
  libra: {
    counsel: '有人问去哪儿吃，别再说都行，报一家你真想去的。',
    firstImpression: '谁说话你就看着谁，等人说完了才开口。',
    gift: '你不抢话。聊到该散的时候，对方在楼下又站了半个钟头。',
    encounter: '看画展的时候，两个人在同一幅画前站住，对方往旁边让了让，说你先看。',
    attraction: '坐下以前会问一句“这里有人吗”，这样的人你愿意挨着坐。',
    obstacle: '不好意思说不，又吃了一顿不想吃的饭，对方还以为你很高兴。',
  },
  scorpio: {
    counsel: '想知道的事当面问，问一次，别从旁人嘴里打听。',
    firstImpression: '你话不多，看人看得认真，第一次见面的人会坐直一点。',
    gift: '对方输了球不想说话，你坐在旁边，把两双鞋上的泥都刮了。',
    encounter: '长途车上，邻座讲起一件没对人说过的事；到站了，你又陪着坐了一站。',
    attraction: '专注的回应、愿意交付心事的信任，容易比热闹的示好更深地触动你。',
    obstacle: '一次深入谈心可能让你很快投入，但袒露心事与决定成为伴侣仍是两回事。',
  },
  sagittarius: {
    counsel: '约出去走一天，挑一条谁都没走过的路。',
    firstImpression: '坐下五分钟，你去过的地方已经画在餐巾纸上，还标了哪一段路别走。',
    gift: '跟你出门，出了岔子也好玩。车坏在半路，你拉着人去河边打水漂。',
    encounter: '山上小旅馆的公用厨房里，两个人借同一口锅，说起明天往哪边走。',
    attraction: '走了十里路还在跟你争哪座山高的人，你下回还想约。',
    obstacle: '临时起意的时候样样都好，问到下个月几号有空，你就含糊了。',
  },
  capricorn: {
    counsel: '再忙也留出一顿饭，饭桌上别回消息。',
    firstImpression: '初次见面，人家当你是管事的，散了场都来问你车停在哪儿。',
    gift: '对方随口提过的那家店，你已经问好了几点开门。',
    encounter: '志愿队搬完桌椅，别人都走了，对方还在数少了几把，你就留下来一起数。',
    attraction: '说了要修的门，第二天就修好了，这样的人你会放在心上。',
    obstacle: '没把握的话你不说；等有了把握，对方已经去别的城市上班了。',
  },
  aquarius: {
    counsel: '喜欢就说喜欢，别只发去一篇你觉得有意思的文章。',
    firstImpression: '别人先觉得你有点怪，聊完又想再聊一次。',
    gift: '你不评人。谁换了第五份工作，你只问新的这份好不好玩。',
    encounter: '等流星等了两个钟头，一颗也没有，旁边的人倒和你把外星人争明白了。',
    attraction: '大家都点头的时候，说“我不这么看”的人，你散了场还想去问一句。',
    obstacle: '群里聊得热闹，单独约出来吃饭，你反而不知道坐哪边。',
  },
  pisces: {
    counsel: '把对方的难处听完，也说一件你自己的。',
    firstImpression: '街上问路的人总来找你，第一次见面的人也觉得你和气。',
    gift: '在你跟前用不着装高兴。有人说着说着哭了，你把灯调暗了一点。',
    encounter: '电影散场，片尾的字都走完了，这一排还坐着你和另一个人。',
    attraction: '会对着路边一只瘸腿的狗蹲下来的人，你一下子就心软了。',
    obstacle: '你喜欢上的，有一半是自己想出来的；真人不爱看海，你连船票都看好了。',
  },
} satisfies Record<ZodiacSign, PeachSignPortrait>
