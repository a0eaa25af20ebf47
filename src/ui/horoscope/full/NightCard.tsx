import type { HomeHoroscopeReport } from '../../../records/homeReport'
import { reportDateText } from '../../../reports/horoscope/sentences'
import { OrbitBackdrop } from '../../kit/graphics/emblems'
import css from './NightCard.module.css'

/** The day in two lines, a figure and a sentence. */
export function NightCard({ report }: { readonly report: HomeHoroscopeReport }) {
  const { positiveScore, negativeScore } = report.judgements.overall
  return (
    <section className={css.card}>
      <OrbitBackdrop />
      <p className={css.whose}>
        <span>{report.profileName}的今日解读</span>
        <span>{reportDateText(report.anchorDate)}</span>
      </p>
      <div className={css.overview}>
        <div>
          <p className={css.caption}>今日概览</p>
          <p className={css.headline}>{report.headline}</p>
        </div>
        <p className={css.score}>
          <span>{report.overallScore}</span>
          今日分值
        </p>
      </div>
      <p className={css.summary} data-key="home-daily-full-overview">
        {report.summary}
      </p>
      <div className={css.balance}>
        <Share label="助力" value={positiveScore} colour="var(--lilac)" />
        <Share label="压力" value={negativeScore} colour="var(--sand)" />
      </div>
    </section>
  )
}

interface ShareProps {
  readonly label: string
  /** 0 to 100 */
  readonly value: number
  readonly colour: string
}

function Share({ label, value, colour }: ShareProps) {
  return (
    <div className={css.share} style={{ '--colour': colour }}>
      {label}
      <span>{value}</span>
      <span className={css.track}>
        <span style={{ width: `${value}%` }} />
      </span>
    </div>
  )
}
