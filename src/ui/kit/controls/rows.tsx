import { type ReactNode, useId } from 'react'
import css from './rows.module.css'

interface DividedRowProps {
  readonly title: ReactNode
  readonly subtitle?: ReactNode
  readonly leading?: ReactNode
  /** May hold controls of its own; the rest of the row stays one target. */
  readonly trailing?: ReactNode
  readonly onClick?: () => void
  /** A disabled row still answers a tap: `onClick` may tell why. */
  readonly look?: 'disabled' | 'destructive'
  readonly 'data-key'?: string
}

/** A row of a list, with a line below. */
export function DividedRow({ title, subtitle, leading, trailing, onClick, look, ...rest }: DividedRowProps) {
  const isDisabled = look === 'disabled'
  const trailingId = useId()
  const text = (
    <>
      <span className={css.title}>{title}</span>
      {subtitle && <span className={css.subtitle}>{subtitle}</span>}
    </>
  )
  return (
    <div className={css.row} data-look={look}>
      {leading}
      {onClick || isDisabled ? (
        <button
          type="button"
          className={css.main}
          data-key={rest['data-key']}
          aria-disabled={isDisabled}
          aria-describedby={trailing ? trailingId : undefined}
          onClick={onClick}
        >
          {text}
        </button>
      ) : (
        <div className={css.main} data-key={rest['data-key']}>
          {text}
        </div>
      )}
      {trailing && (
        <div id={trailingId} className={css.trailing}>
          {trailing}
        </div>
      )}
    </div>
  )
}

interface SwitchProps {
  readonly value: boolean
  /** Without it the switch is disabled. */
  readonly onChange?: (value: boolean) => void
  readonly 'data-key'?: string
}

interface SwitchButtonProps extends SwitchProps {
  readonly className: string | undefined
  readonly label?: string
  readonly children?: ReactNode
}

function SwitchButton({ className, label, value, onChange, children, ...rest }: SwitchButtonProps) {
  return (
    <button
      type="button"
      role="switch"
      className={className}
      data-key={rest['data-key']}
      aria-label={label}
      aria-checked={value}
      disabled={!onChange}
      onClick={() => onChange?.(!value)}
    >
      {children}
      <span className={css.track} />
    </button>
  )
}

interface AppToggleProps extends SwitchProps {
  /** The accessible name. */
  readonly label: string
}

export function AppToggle(toggle: AppToggleProps) {
  return <SwitchButton {...toggle} className={css.toggle} />
}

interface SwitchRowProps extends SwitchProps {
  readonly title: string
  readonly subtitle?: string
  readonly dense?: boolean
}

/** A setting that is on or off: the whole row switches it. */
export function SwitchRow({ title, subtitle, dense = false, ...setting }: SwitchRowProps) {
  return (
    <SwitchButton {...setting} className={dense ? css.denseSwitchRow : css.switchRow}>
      <span className={css.main}>
        <span className={css.title}>{title}</span>
        {subtitle && <span className={css.subtitle}>{subtitle}</span>}
      </span>
    </SwitchButton>
  )
}
