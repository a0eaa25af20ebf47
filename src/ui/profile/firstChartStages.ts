import { calculationErrorText } from '../../astro/core/sky/calculationErrors'
import type { GenerationProgressContent } from '../kit/views/ProgressPage'

/** What the progress page tells while a new person's first chart is made. */
export const FIRST_CHART_STAGES: GenerationProgressContent = {
  key: 'profile-initialization-page',
  title: '个人星盘正在建立',
  headline: '正在读取与档案有关的星盘结构',
  detail: '出生信息、星体位置与基础结构正在完成对应',
  stages: [
    {
      label: '档案校验',
      title: '正在校验出生信息与地点资料',
      description: '确认时间、经纬度与时区可以用于排盘',
    },
    {
      label: '星盘计算',
      title: '正在计算星体位置与宫位结构',
      description: '生产星历正在生成这份档案的本命盘',
    },
    {
      label: '结构归纳',
      title: '正在整理本命盘的基础结构',
      description: '星体、宫位与相位正在完成对应',
    },
    {
      label: '建档完成',
      title: '个人星盘已经准备完成',
      description: '即将进入你的档案与排盘空间',
    },
  ],
  workStage: 1,
  loading: {
    title: '正在载入星历',
    description: '第一次使用时需要下载，网络较慢时请稍等',
  },
  failure: '个人星盘暂未完成',
  reasonOf: (error) => calculationErrorText(error, { 'ephemeris-file': '星历未能载入，请检查网络后重试。' }),
}
