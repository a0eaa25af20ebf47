import { keysOf } from '../../../base/tables'
import { LabeledField } from '../../kit/controls/fields'
import type { Mistake, PersonDraft } from './personDraft'
import { PLACE_FIGURES } from './placeFigures'
import css from './PlaceFigureFields.module.css'

interface PlaceFigureFieldsProps {
  readonly draft: PersonDraft
  readonly onChange: (draft: PersonDraft) => void
  readonly mistake?: Mistake
}

/** Coordinates and zone of the birth place, for whoever knows them better than the list. */
export function PlaceFigureFields({ draft, onChange, mistake }: PlaceFigureFieldsProps) {
  const { person, typed } = draft
  return (
    <div className={css.figures}>
      {keysOf(PLACE_FIGURES).map((figure) => (
        // All letters: an iPhone's number pad has no minus sign.
        <LabeledField
          key={figure}
          label={PLACE_FIGURES[figure].label}
          value={typed[figure] ?? figureText(person[figure])}
          onChange={(text) => onChange({ person, typed: { ...typed, [figure]: text } })}
          error={mistake?.field === figure ? mistake.message : undefined}
        />
      ))}
    </div>
  )
}

function figureText(figure: number | string): string {
  return typeof figure === 'number' ? figure.toFixed(6) : figure
}
