import type { ReportRecord } from '../../../records/reportRecord'
import { IconSquareButton } from '../../kit/controls/buttons'
import { DividedRow } from '../../kit/controls/rows'
import { BottomSheetFrame } from '../../kit/views/frames'
import { showAppBottomSheet } from '../../kit/views/openViews'
import { ProfileAvatar } from '../../profile/ProfileAvatar'
import { ReportCover } from '../cover/ReportCover'
import { momentText, namesOf, titleOf } from './historyTexts'
import { SwipeRow } from './SwipeRow'
import css from './HistoryRow.module.css'

interface HistoryRowProps {
  readonly report: ReportRecord
  readonly onOpen: () => void
  /** Asks first. Without it the report cannot be deleted now. */
  readonly onDelete?: () => Promise<void>
}

/** A report that was made: a tap opens it, a swipe or its menu deletes it. */
export function HistoryRow({ report, onOpen, onDelete }: HistoryRowProps) {
  const { reportId, reportType } = report
  const title = titleOf(report)

  async function showMenu(): Promise<void> {
    const isChosen = await showAppBottomSheet<true>((close) => (
      <BottomSheetFrame title={title}>
        <DividedRow title="删除" onClick={() => close(true)} />
      </BottomSheetFrame>
    ))
    if (isChosen) await onDelete?.()
  }

  const card = (
    <article className={css.card}>
      <div className={css.cover}>
        <ReportCover kind={reportType} />
      </div>
      <div className={css.about}>
        <button type="button" className={css.title} data-key={`report-history-${reportId}`} onClick={onOpen}>
          {title}
        </button>
        <p className={css.names}>
          {namesOf(report).map((name, index) => (
            <span key={index}>
              {index > 0 && <span>×</span>}
              <ProfileAvatar gender="unknown" size={22} />
              <span className={css.name}>{name}</span>
            </span>
          ))}
        </p>
        <p className={css.moment}>生成于 {momentText(report)}</p>
      </div>
      <IconSquareButton
        label="更多操作"
        icon="more"
        onClick={onDelete && (() => void showMenu())}
        data-key={`report-history-menu-${reportId}`}
      />
    </article>
  )
  return onDelete ? <SwipeRow onSwipe={onDelete}>{card}</SwipeRow> : card
}
