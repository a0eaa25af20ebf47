import { useState } from 'react'
import { monthsLater, twoDigits } from '../../../base/dates'
import { IconSquareButton } from '../../kit/controls/buttons'
import { Icon } from '../../kit/graphics/Icon'
import { showMonthPicker } from '../../profile/pickers/MonthPicker'
import { DayGrid, type DayGridProps } from './DayGrid'
import css from './MonthPanel.module.css'

interface MonthPanelProps extends Omit<DayGridProps, 'isExpanded'> {
  readonly isBusy: boolean
}

/** A month with its days, or the week of the selected one. */
export function MonthPanel({ date, onDate, days, isBusy }: MonthPanelProps) {
  const [isExpanded, setExpanded] = useState(true)
  const { year, month } = date
  const step = (months: number) => onDate(monthsLater(date, months))
  async function pickMonth(): Promise<void> {
    const picked = await showMonthPicker('星象月份', date)
    if (picked) step((picked.year - year) * 12 + picked.month - month)
  }
  return (
    <section className={css.panel} data-key="horoscope-calendar-month-panel">
      <header className={css.header}>
        <IconSquareButton label="上一月" icon="previous" onClick={() => step(-1)} />
        <button
          type="button"
          className={css.month}
          data-key="horoscope-calendar-month-picker"
          onClick={() => void pickMonth()}
        >
          {year}年{twoDigits(month)}月
          <Icon name="expand" size={18} />
        </button>
        <IconSquareButton label="下一月" icon="forward" onClick={() => step(1)} />
      </header>
      <div className={css.progress}>{isBusy && <span role="progressbar" aria-label="正在计算星象" />}</div>
      <DayGrid date={date} onDate={onDate} days={days} isExpanded={isExpanded} />
      <div className={css.toggle}>
        <IconSquareButton
          label={isExpanded ? '收起日历' : '展开日历'}
          icon={isExpanded ? 'collapse' : 'expand'}
          onClick={() => setExpanded(!isExpanded)}
        />
      </div>
    </section>
  )
}
