import { useState } from 'react'
import { pickableDate } from '../../astro/core/dateColumns'
import type { CalendarDate } from '../../base/dates'
import { PrimaryButton, SecondaryButton } from '../kit/buttons'
import { BottomSheetFrame } from '../kit/frames'
import { type Close, showAppBottomSheet } from '../kit/openViews'
import { DateWheels } from './DateWheels'
import css from './pickers.module.css'

export type YearMonthSelection = Pick<CalendarDate, 'year' | 'month'>

export function showMonthPicker(
  label: string,
  start: YearMonthSelection,
): Promise<YearMonthSelection | undefined> {
  return showAppBottomSheet((close) => <MonthPicker label={label} start={start} close={close} />)
}

interface MonthPickerProps {
  readonly label: string
  readonly start: YearMonthSelection
  readonly close: Close<YearMonthSelection>
}

function MonthPicker({ label, start, close }: MonthPickerProps) {
  const [date, setDate] = useState(() => {
    const day = { ...start, day: 1 }
    return { ...day, year: pickableDate(day).year }
  })
  const { year, month } = date
  return (
    <BottomSheetFrame
      title="选择月份"
      data-key="year-month-picker"
      footer={
        <>
          <SecondaryButton label="取消" onClick={() => close()} data-key="year-month-picker-cancel" />
          <PrimaryButton
            label="确定"
            onClick={() => close({ year, month })}
            data-key="year-month-picker-confirm"
          />
        </>
      }
    >
      <div className={css.picker}>
        <DateWheels calendar="solar" date={date} onChange={setDate} columns={['year', 'month']} />
        <p className={css.summary}>
          {label}：{year}年{month}月
        </p>
      </div>
    </BottomSheetFrame>
  )
}
