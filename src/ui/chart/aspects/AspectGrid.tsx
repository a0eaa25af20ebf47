import type { AstroObject } from '../../../astro/core/astroObjects'
import { plainName } from '../../../astro/core/chartPoints'
import { formatDegreesMinutes } from '../../../astro/core/degreeTexts'
import { EmptyBox } from '../EmptyBox'
import { GlyphIcon } from '../GlyphIcon'
import { aspectColor, aspectTableName } from './aspectLooks'
import { aspectBetween, type GridAspect } from './aspectTable'
import css from './AspectGrid.module.css'

interface AspectGridProps<Aspect extends GridAspect> {
  readonly objects: readonly AstroObject[]
  readonly aspects: readonly Aspect[]
  readonly selected?: unknown
  /** A tap on the selected aspect clears the selection. */
  readonly onSelect: (aspect: Aspect | undefined) => void
}

/** Each point's aspects to all before it: a triangle as wide as the page. */
export function AspectGrid<Aspect extends GridAspect>(props: AspectGridProps<Aspect>) {
  const { objects, aspects, selected, onSelect } = props
  if (aspects.length === 0) return <EmptyBox text="当前容许度下没有相位" />
  return (
    <div className={css.frame}>
      <table
        className={css.grid}
        style={{ '--columns': objects.length + 1 }}
        data-key="natal-aspect-table-matrix"
      >
        <tbody>
          {objects.map((row, j) => (
            <tr key={row}>
              {j > 0 ? <ObjectCell object={row} place="axis" /> : <td aria-hidden />}
              {objects.slice(0, j).map((column) => {
                const aspect = aspectBetween(aspects, column, row)
                return (
                  <td key={column} className={css.cell}>
                    {aspect && (
                      <AspectButton
                        aspect={aspect}
                        isSelected={aspect === selected}
                        onClick={() => onSelect(aspect === selected ? undefined : aspect)}
                      />
                    )}
                  </td>
                )
              })}
              <ObjectCell object={row} place={j > 0 ? 'axis' : 'corner'} />
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  )
}

function ObjectCell({ object, place }: { readonly object: AstroObject; readonly place: 'axis' | 'corner' }) {
  return (
    <th aria-label={plainName(object)} title={plainName(object)} data-key={`aspect-table-${place}-${object}`}>
      <GlyphIcon of={object} size={18} />
    </th>
  )
}

interface AspectButtonProps {
  readonly aspect: GridAspect
  readonly isSelected: boolean
  readonly onClick: () => void
}

function AspectButton({ aspect: { from, to, type, orb }, isSelected, onClick }: AspectButtonProps) {
  const orbText = formatDegreesMinutes(orb)
  return (
    <button
      type="button"
      className={css.aspect}
      style={{ color: aspectColor(type) }}
      aria-pressed={isSelected}
      aria-label={`${plainName(from.object)}与${plainName(to.object)}${aspectTableName(type)} ${orbText}`}
      onClick={onClick}
    >
      <GlyphIcon of={type} size={12} />
      <span className={css.orb}>{orbText}</span>
    </button>
  )
}
