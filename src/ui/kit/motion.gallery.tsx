import { TextButton } from './controls/buttons'
import { InfoCard } from './controls/cards'
import { PageCarousel } from './controls/PageCarousel'
import { StarrySkyBackground } from './graphics/StarrySkyBackground'
import { showToast } from './views/toast'

export function starrySkyScreen() {
  return (
    <div style={{ position: 'relative', height: '100dvh' }}>
      <StarrySkyBackground />
    </div>
  )
}

export function carousel() {
  const pages = ['本命综合报告', '爱情报告', '事业报告'].map((title) => ({
    id: title,
    content: (
      <InfoCard title={title} trailing={<TextButton label="立即查看" onClick={() => showToast(title)} />}>
        八维评分 · 强结论 · 现实应象 · 调整重点
      </InfoCard>
    ),
  }))
  return (
    <>
      <PageCarousel label="报告轮播" pages={pages} />
      <PageCarousel label="单页" pages={pages.slice(0, 1)} />
    </>
  )
}
