import type { HomeHoroscopeReport } from '../../../records/homeReport'
import type { PersonProfile } from '../../../records/personProfile'
import { monthDayText } from '../../../reports/horoscope/sentences'
import { SecondaryButton } from '../../kit/controls/buttons'
import { ClampedText } from '../../kit/controls/ClampedText'
import { openLater } from '../../kit/later'
import { LoadingRing } from '../../kit/Loading'
import type { Reading } from '../reading'
import { ScoreBlock } from './ScoreBlock'
import css from './TodayCard.module.css'

const showFullReading = openLater(async () => (await import('../full/FullReading')).showFullReading)

interface TodayCardProps {
  readonly person: PersonProfile
  readonly reading: Reading
}

/** What people open in the morning: one figure, four areas, two lines, and the way to all of it. */
export function TodayCard({ person, reading }: TodayCardProps) {
  const { report, failure, retry } = reading
  if (report) return <DayOverview person={person} report={report} />
  return (
    <section className={css.standby} data-key="home-daily-card">
      {failure ? (
        <>
          <p role="alert">今日运势暂未准备好</p>
          <SecondaryButton compact label="重试" icon="retry" onClick={retry} />
        </>
      ) : (
        <LoadingRing />
      )}
    </section>
  )
}

interface DayOverviewProps {
  readonly person: PersonProfile
  readonly report: HomeHoroscopeReport
}

function DayOverview({ person, report }: DayOverviewProps) {
  return (
    <section className={css.card} aria-label="今日运势" data-key="home-daily-card">
      <header className={css.heading}>
        <h2>今日运势</h2>
        {monthDayText(report.anchorDate)}
      </header>
      <ScoreBlock report={report} />
      <ClampedText lines={2} link="全文 ›" data-key="home-daily-overview">
        {report.summary}
      </ClampedText>
      <button
        type="button"
        className={css.cover}
        aria-label="查看今日完整解读"
        onClick={() => void showFullReading(report, person)}
      />
    </section>
  )
}
