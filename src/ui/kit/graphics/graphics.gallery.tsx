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

const SCORES = {
  identity: 8.2,
  emotion: 5.9,
  communication: 7.4,
  relationship: 6,
  action: 4.8,
  career: 9.1,
  wealth: 6.6,
  growth: 7,
}
const DIMENSIONS: readonly RadarDimension[] = Object.entries(SCORES).map(([dimensionId, rawScore]) => ({
  dimensionId,
  rawScore,
  confidence: 0.8,
  signalIds: ['a'],
}))

export function dimensionRadar() {
  return <DimensionRadar dimensions={DIMENSIONS} selected={3} />
}

export function dimensionRadarWithGaps() {
  const dimensions = DIMENSIONS.map((dimension, index) =>
    index === 2 ? { ...dimension, signalIds: [] } : dimension,
  )
  return <DimensionRadar dimensions={dimensions} />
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
