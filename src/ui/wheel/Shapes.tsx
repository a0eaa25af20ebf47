import { memo } from 'react'
import type { Shape } from './shape'

interface ShapesProps {
  readonly shapes: readonly Shape[]
  /** Makes every line that much wider. */
  readonly weight?: number
}

/** A scene stays the same while something is selected: only what changes its weight is drawn again. */
export const Shapes = memo(function Shapes({ shapes, weight = 1 }: ShapesProps) {
  return shapes.map((shape, i) => {
    if ('path' in shape) {
      const { path, fill = 'none', strokeWidth, ...look } = shape
      return (
        <path
          key={i}
          d={path}
          fill={fill}
          fillRule="evenodd"
          strokeWidth={strokeWidth && strokeWidth * weight}
          {...look}
        />
      )
    }
    const { text, x, y, size, fill, halo } = shape
    return (
      <text key={i} x={x} y={y} dy="0.36em" fontSize={size} fill={fill} stroke={halo}>
        {text}
      </text>
    )
  })
})
