import type { ReactNode } from 'react'
import { Icon } from '../../kit/graphics/Icon'
import type { BlockOf, Heading } from '../pages/blocks'
import { toneColours } from './toneColours'
import css from './CardView.module.css'

/** A chapter, or what else belongs together. */
export function CardView({ id, heading, children }: BlockOf<'card'> & { readonly children: ReactNode }) {
  return (
    <section className={css.card} data-key={id}>
      {heading && <CardHeading {...heading} />}
      {children}
    </section>
  )
}

function CardHeading({ title, subtitle, mark, tone, badge }: Heading) {
  return (
    <header className={css.heading} style={toneColours(tone)}>
      {'icon' in mark ? (
        <span className={css.icon}>
          <Icon name={mark.icon} size={20} />
        </span>
      ) : (
        <span className={css.number} aria-hidden>
          {mark.number}
        </span>
      )}
      <div className={css.titles}>
        <h2>{title}</h2>
        {subtitle && <p>{subtitle}</p>}
      </div>
      {badge && (
        <span className={css.badge} style={toneColours(badge.tone)}>
          {badge.text}
        </span>
      )}
    </header>
  )
}
