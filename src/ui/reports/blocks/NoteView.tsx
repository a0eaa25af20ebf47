import { Icon } from '../../kit/graphics/Icon'
import type { Note } from '../pages/blocks'
import { Paragraphs } from './Paragraphs'
import { toneColours } from './toneColours'
import css from './NoteView.module.css'

/** A text with its label; the main one of several stands in a frame. */
export function NoteView({ id, icon, tone, title, text, isMain = false }: Note) {
  return (
    <section
      className={css.note}
      data-main={isMain}
      data-key={`specialized-block-${id}`}
      style={toneColours(tone)}
    >
      <h3>
        <span>
          <Icon name={icon} size={15} />
        </span>
        {title}
      </h3>
      <Paragraphs text={text} />
    </section>
  )
}
