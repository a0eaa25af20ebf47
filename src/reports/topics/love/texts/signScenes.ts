import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'
import type { ChapterSlot } from '../../kit/section'
import type { LoveDimension } from './archetypes'

type Scenes<Slot extends ChapterSlot> = Readonly<Record<Slot, string>>

interface SignScenes {
  readonly intimacy_need: Scenes<'performance' | 'strength' | 'scenario'>
  readonly interaction_style: Scenes<'performance' | 'strength' | 'scenario'>
  readonly relationship_path: Scenes<'performance' | 'strength'>
}

/** How parts of a chapter begin for somebody whose leading planet stands in a sign: of closeness, of talk, of staying. */
export const LOVE_SIGN_SCENES: Readonly<Record<ZodiacSign, SignScenes>> = {
  aries: {
    intimacy_need: {
      performance: '约人去看球，你问完就等着。回一句“去”，你高兴；回一句“不去”，你也不恼。你怕的是“再看吧”。',
      strength: '高兴还是生气，进门那一声招呼里就有，亲近的人用不着猜。',
      scenario: '两句话就约好爬山，几点，哪个门。跟这样的人，你用不着催。',
    },
    interaction_style: {
      performance: '消息打到一半你就发出去了，后半句跟着又来一条。',
      strength: '僵住的时候，头一个开口的常常是你，哪怕开口就是一句“我饿了”。',
      scenario: '两个人一起抢打折的戏票，手忙脚乱，喊出来的都是真话。这样认识人，对你最快。',
    },
    relationship_path: {
      performance: '头一个月天天见面，你不稀奇。入了冬还肯早起打球的人，才让你想到以后。',
      strength: '新鲜劲过了，你还有花样：换条路散步，换家铺子吃早点。',
    },
  },
  taurus: {
    intimacy_need: {
      performance: '有人说周六来帮你通下水道，周六真的来了，还带了工具。这件事你讲过好几回。',
      strength: '好听的话你说得少，冰箱里倒总有对方爱喝的那种酸奶。',
      scenario: '同一段河岸走到第五次，你才说起家里的事。前四次说的都是鸟。',
    },
    interaction_style: {
      performance: '你回得不快，回了就算数。说星期四给答复，星期四中午就有。',
      strength: '吵得最凶的那次，你说的是“我下楼买包盐”。盐买回来，两个人的嗓门都小了。',
      scenario: '跟人熟起来，你靠的是重复的小事。星期天一起买菜，买到第三回，才聊起菜以外的。',
    },
    relationship_path: {
      performance: '你想的“在一起”很平常：一个去买米，一个在家焖饭。',
      strength: '同一张饭桌吃了几年，你还会说一句，今天的豆腐嫩。',
    },
  },
  gemini: {
    intimacy_need: {
      performance: '看完展览，你站在路边跟人争那幅画里有几只手，争到车过去了两趟。',
      strength: '谁闷着，你就讲楼下那只会按电梯的猫。讲到第二遍，又多出一层楼来。',
      scenario: '合得来的人记得你上回没讲完的笑话，见面头一句就问结尾。',
    },
    interaction_style: {
      performance: '一天里你能发出去二十条，有一条是路口的红灯坏了。没人回，你就讲给卖菜的听。',
      strength: '对方没听明白，你换个说法，再换一个，还画了张图。',
      scenario: '借人一本书，书还没看完，你们的话已经说到书外头去了。',
    },
    relationship_path: {
      performance: '聊得来的人你认识不少。有一天，有人把“我们算什么”问得清清楚楚，你反而坐近了一点。',
      strength: '日子久了，你还有话说。楼下换了个看门的，你能讲成连续剧。',
    },
  },
  cancer: {
    intimacy_need: {
      performance: '进门闻到饭香，你外套还没脱，一天的事已经讲了一半。',
      strength: '谁怕冷、谁胃不好，你都记得。天一凉，热水袋已经灌好了。',
      scenario: '头一次去别人家，你坐得直直的。哪天在那张沙发上睡着了，就算自己人了。',
    },
    interaction_style: {
      performance: '电话接起来，你听见那头有风，就说进了屋再讲。',
      strength: '上回说牙疼的人，这回见面，你头一句问的是牙。',
      scenario: '面对面坐着谈，你会紧张。手里有点活，比如一起包馄饨，你什么都说得出来。',
    },
    relationship_path: {
      performance: '说到以后，你想到的是厨房：灯是黄的，汤在火上，有人进来洗手。',
      strength: '到了端午，你包两种粽子，因为有人不吃甜的。',
    },
  },
  leo: {
    intimacy_need: {
      performance: '一屋子人，有人进门头一个找的是你。你装作没看见，耳朵倒红了。',
      strength: '对方考过了驾照，你在群里放了一排鞭炮，比自己考过还热闹。',
      scenario: '请人来看你做拿手的事，烧鱼、打球都行。看得出门道的人，你会再请一回。',
    },
    interaction_style: {
      performance: '你发语音，一条接一条，末了那条里全是笑声。',
      strength: '谁垂着头进来，你当着大家说起那人上回的得意事，人就坐直了。',
      scenario: '一起上台唱首歌，你忘了词，旁边的人接了下去。下了台，两个人的话就多了。',
    },
    relationship_path: {
      performance: '对方领奖，你在台下拍红了手。轮到你那天，你也往台下找那双手。',
      strength: '对方的小店头一天没有客人，你进去买了三样，出门又领来两个人。',
    },
  },
  virgo: {
    intimacy_need: {
      performance: '茶别太浓，你只说过一次。后来那个人倒给你的，都正好。',
      strength: '对方要出门了，你看见那颗药还在碟子里，连水一起递过去。',
      scenario: '替人收了两天快递，你按楼层码好。有人看出来了，还说了一声，你们就是这样聊上的。',
    },
    interaction_style: {
      performance: '约在南门，你会问是哪个南门，旁边有没有药店。',
      strength: '话说岔了，你翻得出是哪一句岔的，两个人从那儿重新说起。',
      scenario: '一起拼个柜子，你念说明书，对方拧螺丝。拧错了一颗，你想了想，说再拧一遍也快。',
    },
    relationship_path: {
      performance: '有人毛巾总也挂不正，你看了两个月，有一天自己笑了。笑得出来，你才往下想。',
      strength: '水龙头滴水，你夜里听见了，第二天垫圈就换好了。',
    },
  },
  libra: {
    intimacy_need: {
      performance: '窗开多大、电视看哪个台，你都愿意商量。有人替你定了，你说好，那顿饭吃得很少。',
      strength: '对方当众说错了话，你碰翻了自己的杯子，大家就都看杯子去了。',
      scenario: '散步的时候，谁也不走在前头。到了岔路口两个人都停下来，你就愿意再走一段。',
    },
    interaction_style: {
      performance: '一条消息你改了三遍，怕口气重。发出去的时候，多了一个笑脸。',
      strength: '争到没法收场，你说“我讲讲你哪儿说得对”，对方的声音就低了。',
      scenario: '一起给朋友挑礼物，挑到第三家店，对方喜欢什么、舍得花多少，你都知道了。',
    },
    relationship_path: {
      performance: '碗归谁洗，你一直不好意思提。真提了那天，对方说也正想问。',
      strength: '对方替你熨了件衬衫，到了第三年，你还会说一声谢谢。',
    },
  },
  scorpio: {
    intimacy_need: {
      performance: '有件旧事，你只给一个人讲过。后来从第三个人嘴里听见，你半天没有出声。',
      strength: '对方倒霉的那几个月，电话少了一半，你的那个还是每个星期三响。',
      scenario: '你走得慢。认识半年，对方才知道你小时候住哪条街。',
    },
    interaction_style: {
      performance: '你问得少，记得多。对方随口提过一个名字，过了两个星期，你问那个人后来怎么样了。',
      strength: '对方绕了一大圈，还没说到借钱。你早听出来了，替人把话说了。',
      scenario: '人多的地方你不大开口。散了场，走到路口，你说了一晚上最长的一句话。',
    },
    relationship_path: {
      performance: '对方说临时有事，你信了，饭照吃。走到这一步，你花了很久。',
      strength: '对方丢了工作，你把账本拿出来，一笔一笔看还能撑几个月。',
    },
  },
  sagittarius: {
    intimacy_need: {
      performance: '周末各走各的，晚上碰了头，两个人都有话说。连着五天都在一起，你会自己下楼站一会儿。',
      strength: '对方想去外地学半年手艺，你没有问为什么，问的是哪天走、要不要人送。',
      scenario: '一起去学游泳，一个会了，另一个还在喝水。两个人都笑得出来，你就想再学点别的。',
    },
    interaction_style: {
      performance: '想到什么你就说，说完才想起对方不爱听。好在你认错也快。',
      strength: '冷了场，你讲自己爬错了山，在别人的山顶上等了半天，大家都笑了。',
      scenario: '你在路上话最多。一起骑车去郊外，风大，喊着说，到了地方嗓子都哑了。',
    },
    relationship_path: {
      performance: '还没说定，你先问对方信什么，为什么信。一顿饭问下来，菜热了两回。',
      strength: '日子闷了，你说把家具全换个位置，那个周末就有事做了。',
    },
  },
  capricorn: {
    intimacy_need: {
      performance: '甜的话你听听就过。去拿体检报告那天，有人请了假坐在你旁边，这个你记得。',
      strength: '说好一起还的那笔钱，每月一号你就转过去了，没有让人提醒过。',
      scenario: '认识多久你不大数。一起办过一件麻烦事，跑了三个窗口，章盖上了，你心里才有底。',
    },
    interaction_style: {
      performance: '你聊天爱落到几点、几个人、谁带水。闲话说完，事情也定了。',
      strength: '几点的车、下车往哪边走，你三句话说完，路上谁也没有吵。',
      scenario: '陪人去挑一张书桌，量过尺寸，问过送不送货，你的闲话才出来。',
    },
    relationship_path: {
      performance: '定下来以前，你会算一算：房租、工作、老人多大年纪。算完了，喜欢也还在。',
      strength: '头一年两个人说过的打算，到了第三年，你还在一样一样地办。',
    },
  },
  aquarius: {
    intimacy_need: {
      performance: '有人问“在哪儿、跟谁”，你答得很短。没人问的时候，你自己就全说了。',
      strength: '对方想自己待一天，你把门带上，出去看了两场电影。',
      scenario: '有人陪你去旧货市场找零件，一上午没说几句。回来的路上，你讲了一路那台老电扇。',
    },
    interaction_style: {
      performance: '说到自己，你换个话题；说到月亮上有没有水，你能讲到末班车。',
      strength: '对方三天没有消息，你没追着问。第四天接上的，还是原来那个话头。',
      scenario: '看展的时候各看各的，到出口碰了头，你有一肚子话要说。',
    },
    relationship_path: {
      performance: '你愿意天天见一个人，存折还是各写各的名字。',
      strength: '一个早起，一个晚睡，这样的两个人怎么住一间屋，你想得出办法。',
    },
  },
  pisces: {
    intimacy_need: {
      performance: '你叹了口气，开车的人把收音机关了。一路没有说话，下车的时候你好多了。',
      strength: '有人话说到一半停住了，你也不接，看着窗外那棵树，等到后半句出来。',
      scenario: '一起喂一只流浪猫，喂到第三个星期，猫不躲了，两个人也熟了。',
    },
    interaction_style: {
      performance: '电话里对方清了清嗓子，你就知道今天不顺，自己的声音也低了。',
      strength: '对方说得颠三倒四，你点头都点在该点的地方，话就说下去了。',
      scenario: '你是听声音认人的。沿着河走一段，对方停下来不说的地方，你也听得见。',
    },
    relationship_path: {
      performance: '一起看过的晚霞，你都记得。记得更牢的，是有人冒雨替你把被子收了进来。',
      strength: '剩菜你盛进两只好看的碗，点了根蜡烛，吃出了下馆子的样子。',
    },
  },
}

/** None for a part that begins alike for everybody. */
export function signScene(sign: ZodiacSign, dimension: LoveDimension, slot: ChapterSlot): string | undefined {
  const scenes: Partial<Record<LoveDimension, Partial<Scenes<ChapterSlot>>>> = LOVE_SIGN_SCENES[sign]
  return scenes[dimension]?.[slot]
}
