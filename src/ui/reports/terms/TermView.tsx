import { IconSquareButton } from '../../kit/controls/buttons'
import { Icon } from '../../kit/graphics/Icon'
import type { IconName } from '../../kit/graphics/icons'
import { showDialog } from '../../kit/views/openViews'
import { useViewFrame } from '../../kit/views/viewFrame'
import { toneColours } from '../blocks/toneColours'
import type { FactRow, Term, Tone } from '../pages/blocks'
import { termEntry } from './termDictionary'
import css from './TermView.module.css'

/** Explains a word, and what it is about in the chart at hand. */
export async function showTerm(term: Term, fact: FactRow): Promise<void> {
  await showDialog(() => <TermView term={term} fact={fact} />)
}

interface TermLook {
  readonly icon: IconName
  readonly tone: Tone
}
const LOOKS: Readonly<Record<string, TermLook>> = {
  planet: { icon: 'sun', tone: 'gold' },
  sign: { icon: 'horoscope', tone: 'violet' },
  house: { icon: 'place', tone: 'green' },
  axis: { icon: 'overall', tone: 'blue' },
  aspect: { icon: 'lightRelations', tone: 'rose' },
  motion: { icon: 'retry', tone: 'blue' },
  orb: { icon: 'adjust', tone: 'blue' },
}
const OTHER: TermLook = { icon: 'chart', tone: 'blue' }

function TermView({ term, fact }: { readonly term: Term; readonly fact: FactRow }) {
  const frame = useViewFrame()
  const { name, subtitle, definition, sections } = termEntry(term)
  const { icon, tone } = LOOKS[term.kind] ?? OTHER
  return (
    <article className={css.term} style={toneColours(tone)} data-key="natal-evidence-dictionary-sheet">
      <header className={css.header}>
        <span className={css.icon}>
          <Icon name={icon} size={24} />
        </span>
        <div>
          <h2 id={frame?.titleId} data-key="natal-dictionary-title">
            {name}
          </h2>
          <p>{subtitle}</p>
        </div>
        <IconSquareButton
          label="关闭术语解释"
          icon="close"
          onClick={frame?.dismiss}
          data-key="natal-dictionary-close"
        />
      </header>
      <section>
        <h3>术语解释</h3>
        <p data-key="natal-dictionary-definition">{definition}</p>
      </section>
      {sections.map((section) => (
        <Section key={section.title} {...section} />
      ))}
      <section>
        <h3>在本命盘中</h3>
        <p data-key="natal-dictionary-current-fact">{fact.summary}</p>
      </section>
      {fact.related.length > 0 && <Section title="相关组合" lines={fact.related} />}
    </article>
  )
}

function Section({ title, lines }: { readonly title: string; readonly lines: readonly string[] }) {
  return (
    <section>
      <h3>{title}</h3>
      <ul>
        {lines.map((line) => (
          <li key={line}>{line}</li>
        ))}
      </ul>
    </section>
  )
}
