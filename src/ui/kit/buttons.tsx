import css from './buttons.module.css'
import { Icon } from './Icon'
import type { IconName } from './icons'

interface ButtonProps {
  readonly label: string
  readonly icon?: IconName
  /** Without an action the button is disabled. */
  readonly onClick?: () => void
  /** The action is under way: the button keeps its place and the focus, and answers no further tap. */
  readonly busy?: boolean
  readonly 'data-key'?: string
}

interface BlockButtonProps extends ButtonProps {
  /** 44 instead of 56 pixels high. */
  readonly compact?: boolean
}

export interface PrimaryButtonProps extends BlockButtonProps {
  readonly destructive?: boolean
}

export function PrimaryButton({ destructive = false, ...button }: PrimaryButtonProps) {
  return <BlockButton {...button} look={destructive ? 'destructive' : 'primary'} />
}

export function SecondaryButton(button: BlockButtonProps) {
  return <BlockButton {...button} look="secondary" />
}

function BlockButton(props: BlockButtonProps & { readonly look: string }) {
  const { label, icon, onClick, busy = false, compact = false, look } = props
  return (
    <button
      type="button"
      className={css.block}
      data-look={look}
      data-compact={compact}
      data-key={props['data-key']}
      disabled={!onClick && !busy}
      aria-busy={busy}
      onClick={busy ? undefined : onClick}
    >
      <LeadingIcon icon={icon} busy={busy} size={compact ? 19 : 21} />
      <span className={css.label}>{label}</span>
    </button>
  )
}

export interface TextButtonProps extends ButtonProps {
  readonly emphasis?: boolean
}

export function TextButton({
  label,
  icon,
  onClick,
  busy = false,
  emphasis = false,
  ...rest
}: TextButtonProps) {
  return (
    <button
      type="button"
      className={css.text}
      data-emphasis={emphasis}
      data-key={rest['data-key']}
      disabled={!onClick && !busy}
      aria-busy={busy}
      onClick={busy ? undefined : onClick}
    >
      <LeadingIcon icon={icon} busy={busy} size={18} />
      {label}
    </button>
  )
}

export interface IconSquareButtonProps extends ButtonProps {
  /** What the button does: read aloud, and shown by a mouse that rests on it. */
  readonly label: string
  readonly icon: IconName
}

export function IconSquareButton({ label, icon, onClick, busy = false, ...rest }: IconSquareButtonProps) {
  return (
    <button
      type="button"
      className={css.square}
      data-icon-button
      data-key={rest['data-key']}
      title={label}
      aria-label={label}
      disabled={!onClick && !busy}
      aria-busy={busy}
      onClick={busy ? undefined : onClick}
    >
      <LeadingIcon icon={icon} busy={busy} size={22} />
    </button>
  )
}

function LeadingIcon({ icon, busy, size }: { icon?: IconName; busy: boolean; size: number }) {
  const name = busy ? 'busy' : icon
  return (
    name && (
      <span className={css.icon} data-busy={busy}>
        <Icon name={name} size={size} />
      </span>
    )
  )
}
