import { type RefObject, useEffect, useRef, useState } from 'react'
import { useCurrentInMiddle } from '../useCurrentInMiddle'
import { DataTable } from './DataTable'
import type { Section } from './section'
import css from './SectionList.module.css'

/** Titled tables one below the other, and a strip that jumps between them. */
export function SectionList({ sections }: { readonly sections: readonly Section[] }) {
  const list = useRef<HTMLDivElement>(null)
  const current = useSectionInView(list, sections)
  const strip = useCurrentInMiddle<HTMLElement>(current)
  const jumpTo = (id: string) => list.current?.querySelector(`[data-section="${id}"]`)?.scrollIntoView()

  return (
    <div ref={list} className={css.list}>
      {sections.length > 1 && (
        <nav ref={strip} className={css.strip} aria-label="盘面数据" data-key="analysis-category-strip">
          {sections.map(({ id, label }) => (
            <button
              key={id}
              type="button"
              className={css.chip}
              aria-current={id === current}
              data-key={`analysis-category-${id}`}
              onClick={() => jumpTo(id)}
            >
              {label}
            </button>
          ))}
        </nav>
      )}
      {sections.map((section) => (
        <section key={section.id} className={css.section} data-section={section.id}>
          <h2 className={css.title}>{section.title}</h2>
          <DataTable {...section} />
        </section>
      ))}
    </div>
  )
}

/** The section that stands in the upper part of the screen. */
function useSectionInView(
  list: RefObject<HTMLElement | null>,
  sections: readonly Section[],
): string | undefined {
  const [current, setCurrent] = useState(sections[0]?.id)
  useEffect(() => {
    const observer = new IntersectionObserver(
      (entries) => {
        const seen = entries.find(({ isIntersecting }) => isIntersecting)?.target as HTMLElement | undefined
        if (seen) setCurrent(seen.dataset.section)
      },
      { rootMargin: '-25% 0px -74%' },
    )
    for (const section of list.current!.querySelectorAll('[data-section]')) observer.observe(section)
    return () => observer.disconnect()
  }, [list, sections])
  return current
}
