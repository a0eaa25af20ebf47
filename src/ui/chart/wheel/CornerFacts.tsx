import css from './CornerFacts.module.css'

interface CornerFactsProps {
  /** Two in the left corner, then two in the right one. */
  readonly facts: readonly (readonly [label: string, value: string])[]
  /** Nothing is known yet: only the room is kept. */
  readonly isWaiting?: boolean
  readonly explanation?: string
  readonly 'data-key': string
}

/** Small facts in the corners that a round chart leaves free. */
export function CornerFacts({ facts, isWaiting = false, explanation, ...rest }: CornerFactsProps) {
  return (
    <dl className={css.card} title={explanation} data-waiting={isWaiting} data-key={rest['data-key']}>
      {facts.map(([label, value]) => (
        <div key={label} className={css.entry}>
          <dt>{label}</dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  )
}
