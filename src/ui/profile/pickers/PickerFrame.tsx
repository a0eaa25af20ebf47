import type { ReactNode } from 'react'
import { PrimaryButton, SecondaryButton } from '../../kit/controls/buttons'
import { BottomSheetFrame } from '../../kit/views/frames'
import css from './PickerFrame.module.css'

interface PickerFrameProps {
  readonly title: string
  readonly children: ReactNode
  /** What is chosen, in words: in sight also where the wheels have to be scrolled. */
  readonly summary: string
  readonly onCancel: () => void
  /** Absent as long as nothing is chosen. */
  readonly onConfirm?: () => void
  /** Begins the keys of the two buttons. */
  readonly keyPrefix: string
  readonly 'data-key'?: string
}

/** A sheet with something to turn or to search, and an answer that is confirmed. */
export function PickerFrame(props: PickerFrameProps) {
  const { title, children, summary, onCancel, onConfirm, keyPrefix } = props
  return (
    <BottomSheetFrame
      title={title}
      data-key={props['data-key'] ?? keyPrefix}
      footer={
        <div className={css.answer}>
          <p className={css.summary}>{summary}</p>
          <SecondaryButton label="取消" onClick={onCancel} data-key={`${keyPrefix}-cancel`} />
          <PrimaryButton label="确定" onClick={onConfirm} data-key={`${keyPrefix}-confirm`} />
        </div>
      }
    >
      <div className={css.picker}>{children}</div>
    </BottomSheetFrame>
  )
}
