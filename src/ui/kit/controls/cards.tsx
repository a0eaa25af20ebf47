import type { ReactNode } from 'react'
import css from './cards.module.css'

interface InfoCardProps {
  readonly title?: ReactNode
  readonly subtitle?: ReactNode
  /** Beside the title, at the end of its line. */
  readonly trailing?: ReactNode
  readonly children: ReactNode
  readonly 'data-key'?: string
}

export function InfoCard({ title, subtitle, trailing, children, ...rest }: InfoCardProps) {
  return (
    <section className={css.card} data-key={rest['data-key']}>
      {title && (
        <header className={css.header}>
          <div className={css.heading}>
            <h2 className={css.title}>{title}</h2>
            {subtitle && <p className={css.subtitle}>{subtitle}</p>}
          </div>
          {trailing}
        </header>
      )}
      {children}
    </section>
  )
}

interface SectionHeadingProps {
  readonly title: ReactNode
  readonly children: ReactNode
}

/** A caption over what it names. */
export function SectionHeading({ title, children }: SectionHeadingProps) {
  return (
    <div className={css.section}>
      <div className={css.caption}>{title}</div>
      {children}
    </div>
  )
}

export function TagLabel({ text }: { readonly text: string }) {
  return <span className={css.tag}>{text}</span>
}
