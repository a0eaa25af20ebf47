import type { ReadChapter } from './chapterReading'

/** 真桃花还是虚火 */
export const readOpportunityQuality: ReadChapter = ({ house, aspects }) => {
  const hidden = (['venus', 'mars', 'moon'] as const)
    .map(house)
    .filter((placement) => placement?.house === 8 || placement?.house === 12)
  const tense = aspects.find(({ isTense }) => isTense)
  const flowing = aspects.find(({ isTense }) => !isTense)
  const isHidden = (number: number) => hidden.some((placement) => placement?.house === number)

  return {
    placements: hidden,
    sentences: [
      aspects.length > 0
        ? '这一章把吸引的感受与相处的事实分开来看。'
        : '本章没有选出足以主导判断的相关相位。单凭外行星落座或资料缺少，不推断你会遇到怎样的关系。',
      isHidden(8) &&
        '个人星体落在八宫，使信任与亲密更值得认真对待。深入交流之后，仍要区分对方愿意谈心与愿意承担伴侣责任。',
      isHidden(12) &&
        '个人星体落在十二宫，心意可能需要时间整理和表达。安静地开始一段关系本身没有问题，不能据此认定对方的身份、动机或关系需要隐瞒。',
    ],
    texts: {
      ...TEXTS[
        !tense ? 'calm' : [tense.from.object, tense.to.object].includes('neptune') ? 'touched' : 'attached'
      ],
      performance:
        (tense ?? flowing)?.texts.scene ??
        '一次热聊以后，对方愿不愿意继续约时间、主动了解你的近况，比当时的气氛更能帮助你判断是否互有好感。',
      // Without a tense aspect the scene was told above.
      strength:
        tense && flowing
          ? `盘面也保留着另一种相处可能：${flowing.texts.scene}这样的人可能需要更长一点的时间才能被你看清。`
          : '知道自己容易在哪一层被触动，就有机会放慢判断，为真实了解留出时间。',
      pressure:
        tense?.texts.check ?? '没有选出主导风险的相位，也不意味着任何一次心动都能长久；仍应听清对方的态度。',
      thread: tense?.texts.reading ?? '心动之后仍要靠实际相处分辨双方的期待。',
      closing: tense
        ? `${tense.phrase}提示：${tense.texts.reading}不要用强烈感受替尚未发生的行动作保证。`
        : '目前没有足以单独主导风险的相位证据，保留观察的余地。',
    },
  }
}

/** By what makes a liking hard to judge. */
const TEXTS = {
  calm: {
    theme: '心意仍需相处确认',
    scenario: '在一次约定需要调整时，看双方能否及时说明原因，并共同安排下一次见面。',
    advice: '先把相处中的主动、尊重与回应看清，再决定要不要增加投入。',
  },
  touched: {
    theme: '共鸣与主动是否相称',
    scenario: '一次深谈结束之后，留意接下来普通的一周：对方会不会主动问候，愿不愿意安排与你相处的时间。',
    advice: '把你希望的见面与联系说清楚，给对方实际回应的机会。若总只有你调整时间和提供安慰，就先减慢投入。',
  },
  attached: {
    theme: '牵挂与长期选择的距离',
    scenario: '在需要共同作决定的时候，例如调整见面时间、说明彼此期待，留意对方是否愿意正面商量。',
    advice:
      '试着说出你对关系的期待，然后看对方是否愿意回应、协商并付诸行动；让相处更明朗，再决定是否继续靠近。',
  },
}
