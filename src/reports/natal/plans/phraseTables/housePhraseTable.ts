import type { House } from '../../rules/builtInRules'

export interface HousePhrases {
  readonly area: string
  /** Stands alone and after the `trigger` of an object. */
  readonly scene: string
  readonly advice: string
}

export const housePhraseTable = {
  1: {
    area: '个人呈现与自主参与',
    scene: '头发留多长，衣服穿哪件，你要自己挑。',
    advice: '再有人问你要哪一件，别答“都行”。',
  },
  2: {
    area: '花销与自己的东西',
    scene: '自己的杯子、自己的笔，你不爱跟人混着用。',
    advice: '今天花一点小钱，买样自己爱吃的。',
  },
  3: {
    area: '日常说话与邻里往来',
    scene: '身边有什么新消息，你听了就想讲给别人。',
    advice: '电梯里碰见邻居，说完天气再多说一句。',
  },
  4: {
    area: '住处与老家',
    scene: '进门的鞋朝哪边放，你有自己的摆法。',
    advice: '家里坏了很久没管的小东西，今天修一样。',
  },
  5: {
    area: '爱好与恋爱',
    scene: '一副牌也好，一个人也好，你喜欢上了就不肯早走。',
    advice: '很久没玩的一样爱好，叫个人来一起玩。',
  },
  6: {
    area: '日常工作与作息',
    scene: '饭几点吃、活几点收，你心里有一张表。',
    advice: '天天用着不顺手的东西，今天就调好。',
  },
  7: {
    area: '结伴与合作',
    scene: '两个人在一起，你会留心谁让谁多一点。',
    advice: '有话并排走着说，别等坐下来。',
  },
  8: {
    area: '交心与合用的钱',
    scene: '家里的钥匙给谁配一把，你要想上好几天。',
    advice: '合用的那笔钱当面算清，算完还一起吃饭。',
  },
  9: {
    area: '远行与求学',
    scene: '看见没听过的地名，你要到地图上找一找。',
    advice: '拐进一条没走过的巷子，走到头看看。',
  },
  10: {
    area: '职业与名声',
    scene: '交出去的东西，你要等到一句准话才放心。',
    advice: '有人夸你的活好，说声谢谢，别往外推。',
  },
  11: {
    area: '朋友与共同的打算',
    scene: '聚会散了，你还站在路口跟人说下回去哪里。',
    advice: '下回聚在哪里，你来定。',
  },
  12: {
    area: '独处与歇息',
    scene: '人多的地方待久了，你会找个没人的角落站一会儿。',
    advice: '手表摘下来，一个人坐二十分钟。',
  },
} as const satisfies Record<House, HousePhrases>
