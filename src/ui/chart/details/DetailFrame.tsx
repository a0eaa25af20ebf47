import type { ReactNode } from 'react'
import { TextButton } from '../../kit/controls/buttons'
import { useViewFrame } from '../../kit/views/viewFrame'
import css from './DetailFrame.module.css'

interface DetailFrameProps {
  readonly title: string
  /** Drawn before the title. */
  readonly symbol: ReactNode
  readonly children: ReactNode
}

/** The dialog that answers a tap on a wheel. */
export function DetailFrame({ title, symbol, children }: DetailFrameProps) {
  const frame = useViewFrame()
  return (
    <div className={css.frame}>
      <p className={css.caption}>盘面说明</p>
      <h2 id={frame?.titleId} className={css.title}>
        {symbol}
        {title}
      </h2>
      {children}
      <div className={css.actions}>
        <TextButton label="知道了" emphasis onClick={frame?.dismiss} />
      </div>
    </div>
  )
}
