import type { ZodiacSign } from '../../../../astro/core/zodiacSigns'
import type { StressDimension } from './families'

/** What a chapter looks like on an ordinary day, by the sign of its leading planet: under pressure, and after it. */
export const STRESS_SIGN_SCENES: Partial<Record<StressDimension, Readonly<Record<ZodiacSign, string>>>> = {
  automatic_stress_response: {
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
  regulation_resource: {
    aries: '你把收音机开得很响，跟着唱，唱错了词也唱完。',
    taurus: '你把被子抱出去晒，在旁边的凳子上坐着，坐到太阳挪走。',
    gemini: '你翻出一本旧杂志，剪剪贴贴，贴出一张没有用处的画。',
    cancer: '老朋友打来电话，你坐在地板上讲，讲到手机发烫。',
    leo: '屋里没有人，你对着镜子演了一段，演完给自己鼓了掌。',
    virgo: '你练字，一个“永”写了半张纸，写到后来，什么也没有想。',
    libra: '你换上干净的床单，灯只留一盏，放一张听熟了的唱片。',
    scorpio: '你拉上窗帘看一部老侦探片，凶手是谁，你早就知道。',
    sagittarius: '你在地图上画一条线，从家门口画到海边，画完就像去过了。',
    capricorn: '你削一块木头，削成勺子还是小船，到天黑也没有定。',
    aquarius: '你把一只坏钟拆了，零件摆了一桌。装回去多出来一个，也就算了。',
    pisces: '有人坐在旁边，你讲得断断续续。讲完天黑了，谁也没有去开灯。',
  },
}
