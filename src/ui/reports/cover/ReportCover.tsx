import type { ReportKind } from '../../../records/reportRecord'
import { COVER_EMBLEMS } from './coverEmblems'
import css from './ReportCover.module.css'

const WIDTH = 300
const HEIGHT = 533

/** Always the same sky: a remainder sequence scatters the stars. */
const STARS = Array.from({ length: 56 }, (_, index) => ({
  x: (index * 97 + 31) % WIDTH,
  y: (index * index * 53 + index * 17) % HEIGHT,
  radius: 0.5 + ((index * 7) % 10) / 9,
}))

interface ReportCoverProps {
  readonly kind: ReportKind
  /** Behind the first lines of a page: the emblem gives way to them. */
  readonly isBackground?: boolean
}

/** A night sky with the emblem of a report. */
export function ReportCover({ kind, isBackground = false }: ReportCoverProps) {
  const { lines, lights } = COVER_EMBLEMS[kind]
  return (
    <svg
      className={css.cover}
      viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
      preserveAspectRatio="xMidYMin slice"
      data-key="report-cover"
      data-kind={kind}
      data-background={isBackground}
      aria-hidden
    >
      <g className={css.stars} fill="#e8e2ff">
        {STARS.map(({ x, y, radius }) => (
          <circle key={`${x} ${y}`} cx={x} cy={y} r={radius} />
        ))}
      </g>
      <g className={css.emblem} fill="none" stroke="currentColor" strokeLinejoin="round">
        <path d={lines} />
        <g fill="currentColor">
          {lights.map(([x, y]) => (
            <circle key={`${x} ${y}`} cx={x} cy={y} r={2.6} strokeWidth={5} strokeOpacity={0.25} />
          ))}
        </g>
      </g>
    </svg>
  )
}
