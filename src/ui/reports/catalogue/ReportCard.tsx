import type { ReportKind } from '../../../records/reportRecord'
import { Icon } from '../../kit/graphics/Icon'
import { ReportCover } from '../cover/ReportCover'
import css from './ReportCard.module.css'

interface ReportCardProps {
  readonly title: string
  readonly tagline: string
  readonly cover: ReportKind
  /** Without it the report is still to come. */
  readonly onOpen?: () => void
  readonly isBusy?: boolean
  /** Of the control that opens it. */
  readonly 'data-key': string
}

/** A way to a report: all of the card leads there. */
export function ReportCard({ title, tagline, cover, onOpen, isBusy = false, ...rest }: ReportCardProps) {
  const label = onOpen ? '立即查看' : '暂不可用'
  return (
    <article className={css.card} data-enabled={onOpen !== undefined}>
      <div className={css.cover}>
        <ReportCover kind={cover} />
      </div>
      <h2 className={css.title}>{title}</h2>
      <p className={css.tagline}>{tagline}</p>
      <button
        type="button"
        className={css.open}
        aria-label={`${title}，${isBusy ? '正在打开' : label}`}
        aria-busy={isBusy}
        disabled={!onOpen}
        data-key={rest['data-key']}
        onClick={isBusy ? undefined : onOpen}
      >
        {isBusy ? <Icon name="busy" size={22} /> : label}
      </button>
    </article>
  )
}
