import { CHART_TYPES } from '../../astro/core/chartTypes'
import { LOOKS } from './controls'
import { ControlView } from './ControlView'
import type { Draft } from './Draft'
import css from './LookGroups.module.css'

/** Everything about the looks of wheels but their skin. */
export function LookGroups({ draft }: { readonly draft: Draft }) {
  const hasTwoRings = CHART_TYPES[draft.settings.chartType].rings === 2
  return LOOKS.map(({ title, noteForTwoRings, controls }, i) => (
    <section key={i} className={css.group}>
      {title && <h3 className={css.title}>{title}</h3>}
      {controls.map((control) => (
        <ControlView key={control.key} control={control} draft={draft} />
      ))}
      {hasTwoRings && noteForTwoRings && <p className={css.note}>{noteForTwoRings}</p>}
    </section>
  ))
}
