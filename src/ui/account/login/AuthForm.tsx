import type { FormEvent } from 'react'
import { PrimaryButton, TextButton } from '../../kit/controls/buttons'
import { FormStack, LabeledField } from '../../kit/controls/fields'
import { focusNextField } from '../../kit/controls/focusNextField'
import { AgreementLink, AgreementRow } from '../AgreementRow'
import type { Agreement } from '../agreements'
import { AUTH_FIELDS, AUTH_MODES, type AuthDraft, type AuthMistakes, type AuthMode } from './authModes'
import css from './AuthForm.module.css'

interface AuthFormProps {
  readonly mode: AuthMode
  readonly draft: AuthDraft
  readonly onChange: (draft: AuthDraft) => void
  readonly mistakes?: AuthMistakes
  readonly accepted: boolean
  readonly onAccept: (accepted: boolean) => void
  readonly onOpen: (agreement: Agreement) => void
  /** Why the last try has failed. */
  readonly failure?: string
  readonly busy?: boolean
  readonly onSubmit: () => void
  readonly onToggle: () => void
}

/** A real form: Enter leads to the next empty field or sends it, and password managers fill it in. */
export function AuthForm(props: AuthFormProps) {
  const { mode, draft, onChange, mistakes = {}, accepted, onAccept, onOpen, failure, busy = false } = props
  const { fields, passwordKind, submit, question, toggle } = AUTH_MODES[mode]

  function send(event: FormEvent): void {
    event.preventDefault()
    if (!busy) props.onSubmit()
  }
  return (
    // What is wrong stands below the fields, in our own words.
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-element-interactions
    <form
      className={css.form}
      noValidate
      onSubmit={send}
      onKeyDown={(event) => focusNextField(event, 'input:placeholder-shown')}
      data-key={`${mode}-form`}
    >
      <FormStack>
        {fields.map((field) => {
          const { key, ...look } = AUTH_FIELDS[field]
          return (
            <LabeledField
              key={field}
              {...look}
              value={draft[field]}
              onChange={busy ? undefined : (value) => onChange({ ...draft, [field]: value })}
              error={mistakes[field]}
              autoComplete={field === 'account' ? 'username' : passwordKind}
              enterKeyHint={field === fields.at(-1) ? 'done' : 'next'}
              data-key={key}
            />
          )
        })}
      </FormStack>
      <AgreementRow accepted={accepted} onAccept={busy ? undefined : onAccept} keyPrefix="auth-agreement">
        <AgreementLink to="terms" onOpen={onOpen} data-key="auth-terms-link" />和
        <AgreementLink to="privacy" onOpen={onOpen} data-key="auth-privacy-link" />
      </AgreementRow>
      {failure && (
        <p className={css.failure} role="alert" data-key="auth-error">
          {failure}
        </p>
      )}
      <PrimaryButton submits label={submit} busy={busy} data-key="auth-submit-button" />
      <p className={css.other}>
        {question}
        <TextButton
          emphasis
          label={toggle}
          onClick={busy ? undefined : props.onToggle}
          data-key="auth-mode-toggle"
        />
      </p>
    </form>
  )
}
