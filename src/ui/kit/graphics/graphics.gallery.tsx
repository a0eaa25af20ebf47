import { Fragment } from 'react'
import { DefaultAvatar } from './DefaultAvatar'
import { DimensionRadar, type RadarDimension } from './DimensionRadar'
import { ElementDonut } from './ElementDonut'
import {
  DashedHalo,
  NightScrim,
  OrbitBackdrop,
  PairRingsEmblem,
  ProgressDialEmblem,
  StarburstEmblem,
} from './emblems'
import { ScoreRadar } from './ScoreRadar'
import { PyramidSymbol, ShirtSymbol } from './symbols'

const DIMENSIONS: readonly RadarDimension[] = [
  { title: '自我与意志', color: '#4f7fe8', score: 8.2 },
  { title: '情绪与安全感', color: '#756aa8', score: 5.9 },
  { title: '思维与表达', color: '#5aa49d', score: 7.4 },
  { title: '爱与亲密关系', color: '#d85f84', score: 6 },
  { title: '行动力与边界', color: '#c66169', score: 4.8 },
  { title: '事业与成就', color: '#d6a457', score: 9.1 },
]

export function dimensionRadar() {
  return <DimensionRadar dimensions={DIMENSIONS} selected={3} />
}

export function dimensionRadarWithGaps() {
  return <DimensionRadar dimensions={DIMENSIONS.with(2, { title: '思维与表达', color: '#5aa49d' })} />
}

export function scoreRadar() {
  return (
    <ScoreRadar
      items={[
        { label: '吸引', score: 8.2, color: '#d85f84' },
        { label: '沟通与理解', score: 6.1, color: '#5aa49d' },
        { label: '稳定', score: 7.3, color: '#4f7fe8' },
        { label: '共同成长的空间', score: 5.2, color: '#d6a457' },
        { label: '现实', score: 12, color: '#8d7632' },
      ]}
    />
  )
}

export function donuts() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 'var(--space-4)' }}>
      <ElementDonut percentages={{ fire: 35, earth: 20, air: 30, water: 15 }} size={150} />
      <ElementDonut percentages={{ fire: 100 }} size={150} />
      <ElementDonut percentages={{ air: 60, water: 20 }} size={150} />
    </div>
  )
}

export function emblems() {
  return (
    <div style={{ display: 'grid', gridTemplateColumns: 'repeat(auto-fill, 120px)', gap: 'var(--space-6)' }}>
      <StarburstEmblem color="#decfb7" />
      <PairRingsEmblem />
      <ProgressDialEmblem ringColor="#decfb7" dotColor="#d6b15f" arcColor="#fe598b" />
      <div
        style={{ position: 'relative', height: 120, borderRadius: '50%', background: 'var(--accent-soft)' }}
      >
        <DashedHalo />
      </div>
    </div>
  )
}

export function backdrops() {
  const card = { position: 'relative', height: 160, borderRadius: 16 } as const
  return (
    <>
      <div style={{ ...card, background: '#252d5a' }}>
        <OrbitBackdrop />
      </div>
      <div style={{ ...card, background: '#8aa0c8' }}>
        <NightScrim tone="deep" />
      </div>
      <div style={{ ...card, background: '#8aa0c8' }}>
        <NightScrim tone="soft" />
      </div>
    </>
  )
}

export function avatars() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 'var(--space-4)' }}>
      {[120, 40, 24].map((size) => (
        <Fragment key={size}>
          <DefaultAvatar gender="female" size={size} />
          <DefaultAvatar gender="male" size={size} />
        </Fragment>
      ))}
    </div>
  )
}

export function symbols() {
  return (
    <div>
      <PyramidSymbol size={26} /> <ShirtSymbol size={26} />
    </div>
  )
}
