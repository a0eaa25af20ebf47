import { Icon } from '../../kit/graphics/Icon'
import type { BlockOf } from '../pages/blocks'
import { showEvidence } from './EvidenceSheet'
import css from './ChipsView.module.css'

/** What a report rests on; each opens what it means. */
export function ChipsView({ chips }: BlockOf<'chips'>) {
  return (
    <ul className={css.chips} data-key="specialized-report-hero-evidence">
      {chips.map((chip) => (
        <li key={chip.label}>
          <button
            type="button"
            aria-haspopup="dialog"
            data-key={`astro-evidence-chip-${chip.label}`}
            onClick={() => void showEvidence(chip)}
          >
            <Icon name="horoscope" size={15} />
            {chip.label}
          </button>
        </li>
      ))}
    </ul>
  )
}
