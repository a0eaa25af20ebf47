import type { ReactNode } from 'react'
import type { AstroObject } from '../../../astro/core/astroObjects'
import { EmptyBox } from '../EmptyBox'
import { AspectCell, ObjectCell } from './AspectCells'
import { aspectBetween, aspectFrom, type GridAspect } from './aspectTable'
import css from './AspectGrid.module.css'

interface AspectGridProps<Aspect extends GridAspect> {
  /** The points of the chart, or of the inner and the outer one. */
  readonly rings: readonly (readonly AstroObject[])[]
  readonly aspects: readonly Aspect[]
  readonly selected?: unknown
  /** A tap on the selected aspect clears the selection. */
  readonly onSelect: (aspect: Aspect | undefined) => void
}

/** The aspects among the points of a chart as a triangle, or those between two charts as a square. */
export function AspectGrid<Aspect extends GridAspect>(props: AspectGridProps<Aspect>) {
  const { rings, aspects, selected, onSelect } = props
  if (aspects.length === 0) return <EmptyBox text="当前容许度下没有相位" />
  const [inner = [], outer] = rings
  const cellOf = (column: AstroObject, aspect?: Aspect) => (
    <AspectCell
      key={column}
      aspect={aspect}
      isSelected={aspect !== undefined && aspect === selected}
      onClick={() => onSelect(aspect === selected ? undefined : aspect)}
    />
  )
  return (
    <div className={css.frame}>
      <table
        className={css.grid}
        style={{ '--columns': inner.length + 1 }}
        data-key={outer ? 'cross-aspect-table-matrix' : 'natal-aspect-table-matrix'}
      >
        {outer ? (
          <Square
            inner={inner}
            outer={outer}
            cell={(row, column) => cellOf(column, aspectFrom(aspects, row, column))}
          />
        ) : (
          <Triangle
            objects={inner}
            cell={(row, column) => cellOf(column, aspectBetween(aspects, column, row))}
          />
        )}
      </table>
    </div>
  )
}

type CellOf = (row: AstroObject, column: AstroObject) => ReactNode

/** Each point's aspects to all before it. */
function Triangle({ objects, cell }: { readonly objects: readonly AstroObject[]; readonly cell: CellOf }) {
  return (
    <tbody>
      {objects.map((row, j) => (
        <tr key={row}>
          {j > 0 ? <ObjectCell object={row} place="axis" scope="row" /> : <td aria-hidden />}
          {objects.slice(0, j).map((column) => cell(row, column))}
          <ObjectCell object={row} place={j > 0 ? 'axis' : 'corner'} scope="col" />
        </tr>
      ))}
    </tbody>
  )
}

interface SquareProps {
  readonly inner: readonly AstroObject[]
  readonly outer: readonly AstroObject[]
  readonly cell: CellOf
}

/** A row for each point of the outer chart, a column for each of the inner one. */
function Square({ inner, outer, cell }: SquareProps) {
  return (
    <>
      <thead>
        <tr>
          <td className={css.corner}>内外</td>
          {inner.map((column) => (
            <ObjectCell key={column} object={column} place="axis" scope="col" />
          ))}
        </tr>
      </thead>
      <tbody>
        {outer.map((row) => (
          <tr key={row}>
            <ObjectCell object={row} place="axis" scope="row" />
            {inner.map((column) => cell(row, column))}
          </tr>
        ))}
      </tbody>
    </>
  )
}
