import { twoDigits } from '../../../base/dates'
import { openLater } from '../../kit/later'
import type { BlockOf, FactRow } from '../pages/blocks'
import { SelectableButton } from './SelectableButton'
import css from './FactsView.module.css'

const showTerm = openLater(async () => (await import('../terms/TermView')).showTerm)

/** What a report was made from, numbered; every word of it can be looked up. */
export function FactsView({ groups }: BlockOf<'facts'>) {
  return (
    <div className={css.groups}>
      {groups.map(({ title, rows }) => (
        <section key={title}>
          <h3>{title}</h3>
          <ol>
            {rows.map((row, index) => (
              <Row key={row.id} row={row} number={twoDigits(index + 1)} />
            ))}
          </ol>
        </section>
      ))}
    </div>
  )
}

function Row({ row, number }: { readonly row: FactRow; readonly number: string }) {
  return (
    <li className={css.row}>
      <span className={css.number} aria-hidden>
        {number}
      </span>
      <p className={css.terms}>
        {row.terms.map((term) => (
          <SelectableButton
            key={`${term.kind}:${term.id}`}
            aria-label={`查看${term.label}术语解释`}
            data-key={`natal-evidence-term-${term.kind}-${term.id}-${row.id}`}
            onClick={() => void showTerm(term, row)}
          >
            {term.label}
          </SelectableButton>
        ))}
        {row.detail && <span>{row.detail}</span>}
      </p>
    </li>
  )
}
