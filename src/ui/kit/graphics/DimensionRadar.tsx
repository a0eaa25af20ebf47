import { axisPoint, axisPolygon, axisShare } from './axes'
import { RadarFigure } from './RadarFigure'
import css from './DimensionRadar.module.css'

/** The dimensions of a life, as a natal report scores them. */
const DIMENSIONS = {
  identity: { title: '自我与意志', color: '#4f7fe8' },
  emotion: { title: '情绪与安全感', color: '#756aa8' },
  communication: { title: '思维与表达', color: '#5aa49d' },
  relationship: { title: '爱与亲密关系', color: '#d85f84' },
  action: { title: '行动力与边界', color: '#c66169' },
  career: { title: '事业与成就', color: '#d6a457' },
  wealth: { title: '财富与价值', color: '#8d7632' },
  growth: { title: '成长与压力', color: '#637a9d' },
} as const

function dimensionRow(id: string): { readonly title: string; readonly color: string } | undefined {
  return Object.hasOwn(DIMENSIONS, id) ? DIMENSIONS[id as keyof typeof DIMENSIONS] : undefined
}

export function dimensionTitle(id: string): string {
  return dimensionRow(id)?.title ?? id
}

export function dimensionColor(id: string): string {
  return (dimensionRow(id) ?? DIMENSIONS.identity).color
}

/** What the radar needs of a dimension's score. */
export interface RadarDimension {
  readonly dimensionId: string
  /** 0–10 */
  readonly rawScore: number
  readonly confidence: number
  readonly signalIds: readonly string[]
}

export function isDimensionReliable({ signalIds, confidence }: RadarDimension): boolean {
  return signalIds.length > 0 && confidence >= 0.55
}

interface DimensionRadarProps {
  readonly dimensions: readonly RadarDimension[]
  readonly selected?: number
}

const WIDTH = 340
const HEIGHT = 306
const RADIUS = 0.34 * HEIGHT
const GRID = [0.25, 0.5, 0.75, 1]

/** The scores of a natal report. A dimension without enough grounds has its name, and no score. */
export function DimensionRadar({ dimensions, selected }: DimensionRadarProps) {
  const count = dimensions.length
  if (count < 3) return null
  const distances = dimensions.map(({ rawScore }) => RADIUS * axisShare(rawScore))
  const points = distances.map((distance, index) => axisPoint(index, count, distance))
  const reliable = dimensions.map(isDimensionReliable)
  const isWhole = reliable.every(Boolean)

  return (
    <RadarFigure
      width={WIDTH}
      height={HEIGHT}
      labelDistance={RADIUS + 28}
      labels={dimensions.map(({ dimensionId, rawScore }, index) => (
        <span
          key={dimensionId}
          className={css.label}
          data-selected={index === selected}
          style={{ '--tint': dimensionColor(dimensionId) }}
        >
          {dimensionTitle(dimensionId)}
          <strong
            className={css.value}
            data-level={!reliable[index] ? 'none' : rawScore < 6 ? 'low' : 'high'}
          >
            {reliable[index] ? rawScore.toFixed(1) : '—'}
          </strong>
        </span>
      ))}
    >
      <g fill="none" stroke="#dce5f2">
        {GRID.map((share) => (
          <polygon key={share} points={axisPolygon(dimensions.map(() => RADIUS * share))} />
        ))}
        {dimensions.map(({ dimensionId }, index) => {
          const { x, y } = axisPoint(index, count, RADIUS)
          return <line key={dimensionId} x2={x} y2={y} strokeOpacity={0.85} />
        })}
      </g>
      <g stroke="#d85f84" strokeWidth={2} fill="#d85f842e">
        {isWhole && <polygon points={axisPolygon(distances)} />}
        {!isWhole &&
          points.map(({ x, y }, index) => {
            const next = (index + 1) % count
            const { x: x2, y: y2 } = points[next]!
            return reliable[index] && reliable[next] && <line key={index} x1={x} y1={y} x2={x2} y2={y2} />
          })}
      </g>
      {points.map(({ x, y }, index) => {
        const { dimensionId } = dimensions[index]!
        const radius = index === selected ? 8 : 5
        return (
          reliable[index] && (
            <g key={dimensionId}>
              <circle cx={x} cy={y} r={radius} fill={dimensionColor(dimensionId)} />
              <circle cx={x} cy={y} r={radius / 2} fill="#fff" />
            </g>
          )
        )
      })}
    </RadarFigure>
  )
}
