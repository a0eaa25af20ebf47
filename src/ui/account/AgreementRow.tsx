import { type ReactNode, useId } from 'react'
import { LinkButton } from '../kit/controls/buttons'
import { Checkbox } from '../kit/controls/Checkbox'
import { type Agreement, AGREEMENTS } from './agreements'
import css from './AgreementRow.module.css'

interface AgreementRowProps {
  readonly accepted: boolean
  /** Without it the box is disabled. */
  readonly onAccept?: (accepted: boolean) => void
  readonly keyPrefix: string
  /** What is accepted: one `AgreementLink` and another. */
  readonly children: ReactNode
}

/** The box that is ticked before anything is sent. */
export function AgreementRow({ accepted, onAccept, keyPrefix, children }: AgreementRowProps) {
  const id = useId()
  return (
    <div className={css.row} data-key={`${keyPrefix}-row`}>
      <Checkbox
        id={id}
        aria-labelledby={`${id}-text`}
        checked={accepted}
        onChange={onAccept}
        data-key={`${keyPrefix}-checkbox`}
      />
      <p id={`${id}-text`}>
        <label htmlFor={id}>我已阅读并同意</label>
        {children}
      </p>
    </div>
  )
}

interface AgreementLinkProps {
  readonly to: Agreement
  readonly onOpen: (agreement: Agreement) => void
  readonly 'data-key'?: string
}

export function AgreementLink({ to, onOpen, ...rest }: AgreementLinkProps) {
  return <LinkButton {...rest} label={`《${AGREEMENTS[to]}》`} onClick={() => onOpen(to)} />
}
