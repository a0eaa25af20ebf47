import css from './Checkbox.module.css'

interface CheckboxProps {
  readonly id: string
  /** The element that names it. */
  readonly 'aria-labelledby': string
  readonly checked: boolean
  /** Without it the box is disabled. */
  readonly onChange?: (checked: boolean) => void
  readonly 'data-key'?: string
}

export function Checkbox({ onChange, ...box }: CheckboxProps) {
  return (
    <input
      {...box}
      type="checkbox"
      className={css.box}
      disabled={!onChange}
      onChange={(event) => onChange?.(event.target.checked)}
    />
  )
}
