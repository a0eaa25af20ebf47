import type { ReactNode } from 'react'
import { PrimaryButton, SecondaryButton } from '../kit/buttons'
import { BottomSheetFrame } from '../kit/frames'
import css from './PickerFrame.module.css'

interface PickerFrameProps {
  readonly title: string
  readonly children: ReactNode
  /** What is chosen, in words. */
  readonly summary: string
  /** Where the data come from that one chooses from. */
  readonly credit?: string
  readonly onCancel: () => void
  /** Absent as long as nothing is chosen. */
  readonly onConfirm?: () => void
  /** Begins the keys of the two buttons. */
  readonly keyPrefix: string
  readonly 'data-key'?: string
}

/** A sheet with something to turn or to search, and an answer that is confirmed. */
export function PickerFrame(props: PickerFrameProps) {
  const { title, children, summary, credit, onCancel, onConfirm, keyPrefix } = props
  return (
    <BottomSheetFrame
      title={title}
      data-key={props['data-key'] ?? keyPrefix}
      footer={
        <>
          <SecondaryButton label="取消" onClick={onCancel} data-key={`${keyPrefix}-cancel`} />
          <PrimaryButton label="确定" onClick={onConfirm} data-key={`${keyPrefix}-confirm`} />
        </>
      }
    >
      <div className={css.picker}>
        {children}
        <p className={css.summary}>{summary}</p>
        {credit && (
          <p className={css.credit} lang="en">
            {credit}
          </p>
        )}
      </div>
    </BottomSheetFrame>
  )
}
