import type { ReactNode } from 'react'
import { Icon } from '../../kit/graphics/Icon'
import css from './NoticeCard.module.css'

interface NoticeCardProps {
  readonly look: 'failure' | 'note'
  readonly title: string
  readonly children: ReactNode
}

/** Something that a reader should know about a month. */
export function NoticeCard({ look, title, children }: NoticeCardProps) {
  return (
    <section className={css.card} data-look={look} role={look === 'failure' ? 'alert' : undefined}>
      <Icon name={look === 'failure' ? 'warning' : 'info'} size={20} />
      <div className={css.content}>
        <h2>{title}</h2>
        {children}
      </div>
    </section>
  )
}
