import { type HomeHoroscopeReport, LIFE_AREAS } from '../../../records/homeReport'
import { displayScore } from '../../../reports/horoscope/scores'
import { areaColours } from '../areaLooks'
import css from './ScoreBlock.module.css'

const BARS = ['love', 'career', 'health', 'wealth'] as const

/** The day in figures. */
export function ScoreBlock({ report }: { readonly report: HomeHoroscopeReport }) {
  return (
    <span className={css.block}>
      <span className={css.whole}>
        <span className={css.figure} data-key="home-daily-score">
          {report.overallScore}
        </span>
        今日分值
      </span>
      <span className={css.bars}>
        {BARS.map((area) => {
          const score = displayScore(report.judgements[area])
          return (
            <span key={area} className={css.row} style={areaColours(area)}>
              {LIFE_AREAS[area].name}
              <span className={css.track} data-key={`daily-bar-${area}`}>
                <span style={{ width: `${score}%` }} />
              </span>
              <span className={css.score}>{score}</span>
            </span>
          )
        })}
      </span>
    </span>
  )
}
