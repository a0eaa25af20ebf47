import type { BlockOf } from '../pages/blocks'
import { toneColours } from './toneColours'
import css from './Highlights.module.css'

/** Two things side by side: what stands out. */
export function Highlights({ highlights }: Pick<BlockOf<'highlights'>, 'highlights'>) {
  return (
    <ul className={css.highlights}>
      {highlights.map(({ id, title, tone, measure, figure, text }) => (
        <li key={id} style={toneColours(tone)} data-key={`specialized-report-hero-priority-${id}`}>
          <span className={css.title}>{title}</span>
          {figure && (
            <span className={css.figure}>
              {measure && <small>{measure} </small>}
              {figure}
            </span>
          )}
          <span className={css.text}>{text}</span>
        </li>
      ))}
    </ul>
  )
}
