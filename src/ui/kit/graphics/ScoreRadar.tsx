import { useId } from 'react'
import { axisPoint, axisPolygon, axisShare } from './axes'
import { RadarFigure } from './RadarFigure'
import css from './ScoreRadar.module.css'

interface ScoreRadarItem {
  readonly label: string
  /** 0–10 */
  readonly score: number
  readonly color: string
}

const WIDTH = 310
const HEIGHT = 236
const RADIUS = 0.35 * HEIGHT
const BLUE = '#4f7fe8'

/** Any scores side by side, lighter than the radar of a natal report. */
export function ScoreRadar({ items }: { readonly items: readonly ScoreRadarItem[] }) {
  const id = useId()
  if (items.length < 3) return null
  const distances = items.map(({ score }) => RADIUS * axisShare(score))
  const area = axisPolygon(distances)

  return (
    <RadarFigure
      width={WIDTH}
      height={HEIGHT}
      labelDistance={RADIUS + 14}
      labels={items.map(({ label }) => (
        <span key={label} className={css.label}>
          {label}
        </span>
      ))}
    >
      <defs>
        <radialGradient id={`${id}-glow`}>
          <stop offset="0" stopColor={BLUE} stopOpacity={0.08} />
          <stop offset="0.58" stopColor={BLUE} stopOpacity={0.025} />
          <stop offset="1" stopColor={BLUE} stopOpacity={0} />
        </radialGradient>
        <linearGradient
          id={`${id}-area`}
          gradientUnits="userSpaceOnUse"
          x1={0}
          x2={0}
          y1={-HEIGHT / 2}
          y2={HEIGHT / 2}
        >
          <stop offset="0" stopColor={BLUE} stopOpacity={0.18} />
          <stop offset="1" stopColor={BLUE} stopOpacity={0.08} />
        </linearGradient>
      </defs>
      <circle r={1.42 * RADIUS} fill={`url(#${id}-glow)`} />
      <g fill="none" strokeLinejoin="round">
        {[0.2, 0.4, 0.6, 0.8, 1].map((share) => (
          <polygon
            key={share}
            points={axisPolygon(items.map(() => RADIUS * share))}
            stroke={share === 1 ? '#dce6f8' : '#e8eefb'}
            strokeWidth={share === 1 ? 0.95 : 0.65}
          />
        ))}
        {items.map(({ label }, index) => {
          const { x, y } = axisPoint(index, items.length, RADIUS)
          return (
            <line
              key={label}
              x2={x}
              y2={y}
              stroke="#e2e9f8"
              strokeWidth={0.55}
              strokeDasharray="5 6"
              strokeLinecap="round"
            />
          )
        })}
      </g>
      <polygon
        points={area}
        fill="none"
        stroke={BLUE}
        strokeOpacity={0.045}
        strokeWidth={3.2}
        className={css.glow}
      />
      <polygon
        points={area}
        fill={`url(#${id}-area)`}
        stroke={BLUE}
        strokeWidth={1.45}
        strokeLinejoin="round"
      />
      {items.map(({ label, color }, index) => {
        const { x, y } = axisPoint(index, items.length, distances[index]!)
        return (
          <g key={label}>
            <circle cx={x} cy={y} r={6.8} fill={color} fillOpacity={0.1} />
            <circle cx={x} cy={y} r={4.8} fill="#fff" stroke={color} strokeWidth={1.45} />
          </g>
        )
      })}
    </RadarFigure>
  )
}
