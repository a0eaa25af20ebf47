import type { ChapterSlot } from '../../kit/section'
import type { SignScenes } from '../../kit/signScenes'
import type { StressDimension } from './families'

/** What a chapter looks like on an ordinary day: under pressure, and after it. */
export const STRESS_SIGN_SCENES: SignScenes<StressDimension, ChapterSlot> = {
  emotional_baseline: {},
  stress_trigger: {},
  automatic_stress_response: {
    performance: {
      body: 'leading',
      scenes: {
        aries: '锅刚冒烟，别人还在喊，你已经把火关了，窗也开了。',
        taurus: '大家还在吵是谁的错，你把饭煮上了。',
        gemini: '出了岔子，你左手打着电话，右手回着消息，两头都替人圆着。',
        cancer: '谁的脸色一沉，你就起来倒水，倒完又切了一盘水果。',
        leo: '场面僵了，你站起来唱了一段戏。大家笑完散了，桌子是你收的。',
        virgo: '通知一改，你连夜把表重排了一遍，连别人那一栏也排好了。',
        libra: '两边都来找你诉苦，两边你都听完了，自己的饭早就凉了。',
        scorpio: '没人肯碰的那一摊，你一声不响接过来，把门关上了。',
        sagittarius: '车误了点，大家都在埋怨。你说走过去也行，背上的是最重的那个包。',
        capricorn: '说好只帮一个下午，到了月底，那本账还在你抽屉里。',
        aquarius: '大家都慌了，你在白板上画了张图，谁管哪一段。末了空着一格，填的是你自己。',
        pisces: '别人还没有开口，你已经应下来了，应完才看见自己手里还有两件。',
      },
    },
    strength: {
      body: 'leading',
      scenes: {
        aries: '两个人杵着不说话，你喊一声“来搭把手”，桌子抬起来，话也有了。',
        taurus: '你声音不高，坐得也稳，吵的人说着说着，自己也坐下了。',
        gemini: '吵到一半，你插了一句不相干的，两个人都愣住，愣完就笑了。',
        cancer: '热汤端上来，憋着的人喝了两口，话就出来了。',
        leo: '场面再冷，你也敢开头一个玩笑，开的还是自己的。',
        virgo: '一屋子人说不清从哪儿开始，你在纸上写了个“一”。',
        libra: '都站着，谁也不肯坐下。你多搬了一把椅子，自己先坐了。',
        scorpio: '账对不上，翻三页就想放下。你翻到了出错的那一张。',
        sagittarius: '路走错了，你说这边风景也不坏，埋怨的人就笑了。',
        capricorn: '要磨几个月的事，你每个星期推一点，真让你推到了头。',
        aquarius: '大家争着谁对谁错，你问下回怎么办，话头就转过来了。',
        pisces: '有人发着火，你听完，说换了你也气，那边的火就小了一半。',
      },
    },
    pressure: {
      body: 'leading',
      scenes: {
        aries: '跑腿的事都喊你，因为你应得最快。自己那双鞋开了胶，还没有去补。',
        taurus: '饭是你煮惯了的。有一天你也坐着等，锅是空的。',
        gemini: '传话成了你的差事。两头都说开了，你自己怎么想，还没有讲过。',
        cancer: '谁不吃香菜，你都记得。你不吃什么，一桌人想了半天。',
        leo: '大家都等着你热场。嗓子哑了的那天，还有人喊再来一个。',
        virgo: '表你改了五天，大家手里用的，还是头一天那张。',
        libra: '谁都知道你好说话，定日子的时候，就没有问你哪天有空。',
        scorpio: '你接的时候，说的是顶两天。钥匙在你这里放了一年多。',
        sagittarius: '“没关系，我去吧。”这句话说多了，早起排队的就总是你。',
        capricorn: '管事的换了两个，空调坏了，电话还是打给你。',
        aquarius: '群是你建的。谁忘了几点集合都来问你，半夜也问。',
        pisces: '借出去的伞没有回来。下雨天，你站在屋檐底下等雨停。',
      },
    },
  },
  regulation_resource: {
    performance: {
      body: 'leading',
      scenes: {
        aries: '你把收音机开得很响，跟着唱，唱错了词也唱完。',
        taurus: '你在阳台上剥毛豆，剥到太阳挪走，剥出来的够吃三顿。',
        gemini: '你翻出一本旧杂志，剪剪贴贴，贴出一张没有用处的画。',
        cancer: '老朋友打来电话，你坐在地板上讲，讲到手机发烫。',
        leo: '屋里没有人，你对着镜子演了一段，演完还谢了幕。',
        virgo: '你练字，一个“永”写了半张纸，写到后来，什么也没有想。',
        libra: '你换上干净的床单，灯只留一盏，放一张听熟了的唱片。',
        scorpio: '你拉上窗帘看一部老侦探片，凶手是谁，你早就知道。',
        sagittarius: '你在地图上画一条线，从家门口画到草原，画完就像去过了。',
        capricorn: '你削一块木头，削成勺子还是小船，到天黑也没有定。',
        aquarius: '你把一只坏钟拆了，零件摆了一桌。装回去多出来一个，也就算了。',
        pisces: '有人坐在旁边，你讲得断断续续。讲完天黑了，谁也没有去开灯。',
      },
    },
    strength: {
      body: 'leading',
      scenes: {
        aries: '说不清在烦什么，唱到第二首，你想起来是哪句话惹的了。',
        taurus: '鞋一脱，热茶端在手里，肩膀自己就放下来了。',
        gemini: '乱糟糟的一天，你写成一张明信片，写着写着，就有了头尾。',
        cancer: '你讲了半天难处，老朋友问了一句你没想过的，路就多出来一条。',
        leo: '白天受的气，你学给人看，学到那个口气，自己先笑了。',
        virgo: '心里一团乱，你列成七条，列完一看，有五条是同一件事。',
        libra: '落单的袜子你一只只配成对，配到最后一双，气也消了。',
        scorpio: '不想跟人讲的话，你写在本子上，合上本子，人就轻了一点。',
        sagittarius: '走到高一点的地方，风一吹，你才说得出这几天在烦什么。',
        capricorn: '木头削掉一层，白天那句话该怎么回，你也想好了。',
        aquarius: '说不出的别扭，你画成一张图，谁连着谁，一看就明白。',
        pisces: '信得过的人听完，说这也不全是坏事。就这一句，你想了一路。',
      },
    },
    pressure: {
      body: 'leading',
      scenes: {
        aries: '想自己去跑两圈，顺口喊了人，结果在路口等了四十分钟。',
        taurus: '想买个舒服的枕头，你比了九种，比到半夜一点。',
        gemini: '朋友说闷得慌，你陪着聊了一晚，自己想看的书还停在第三页。',
        cancer: '打电话是想诉诉苦，结果听了一个钟头对方的苦。',
        leo: '过生日想松快松快，你当了一晚上主持，蛋糕是站着吃的。',
        virgo: '想舒舒服服泡杯茶，你刷了茶壶，又把杯子全刷了一遍。',
        libra: '约朋友出来散心，去哪儿、坐哪桌，你问了一圈，问累了。',
        scorpio: '说好这个晚上谁也不理，有人心里难受，你又陪到了十二点。',
        sagittarius: '出门散心，你管着路线，管着吃的，一路上还要数人头。',
        capricorn: '学口琴本来是解闷，你给自己定了考级的日子。',
        aquarius: '你拉了几个人看老电影，后来选片、通知、收椅子，都归了你。',
        pisces: '去朋友家是想歇一歇，那边刚吵过架，你又劝了一晚。',
      },
    },
  },
  recovery_path: {},
}

/** What the leading signal says, before a scene. */
export const SCENE_LEADS: Readonly<
  Partial<Record<StressDimension, Readonly<Partial<Record<ChapterSlot, string>>>>>
> = {
  automatic_stress_response: { strength: '{strength}。', pressure: '{pressure}。' },
  regulation_resource: { strength: '{strength}。', pressure: '歇着歇着会走样：{pressure}。' },
}
