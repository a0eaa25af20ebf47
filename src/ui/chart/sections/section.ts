import type { AstroObject } from '../../../astro/core/astroObjects'
import { formatArcMinutes, zodiacMinutes } from '../../../astro/core/degreeTexts'
import { ZODIAC_SIGNS, type ZodiacSign } from '../../../astro/core/zodiacSigns'

/** One part of the page below the wheel: a titled table. */
export interface Section {
  readonly id: string
  /** Short, for the strip that jumps between sections. */
  readonly label: string
  readonly title: string
  readonly columns: readonly Column[]
  readonly rows: readonly Row[]
  /** Said in place of a table without rows. */
  readonly empty: string
}

export interface Column {
  readonly title: string
  /** Its share of the width. */
  readonly share: number
}

export interface Row {
  readonly cells: readonly Cell[]
  /** What a tap on the row's last cell opens. */
  readonly details?: RowDetails
}

export interface RowDetails {
  readonly title: string
  readonly lines: readonly (readonly [label: string, value: string])[]
}

/** Words; a body or a place, which are drawn with their glyphs; or several of them, one below the other. */
export type Cell = string | BodyCell | PlaceCell | readonly Cell[]

export interface BodyCell {
  readonly body: AstroObject
  readonly name: string
}

export interface PlaceCell {
  readonly sign: ZodiacSign
  readonly degrees: string
  /** 截夺: no cusp lies in the sign; 多重: more than one does. */
  readonly mark?: CuspMark
}

export type CuspMark = '截夺' | '多重'

export const NOTHING = '—'

export const column = (title: string, share = 1): Column => ({ title, share })

export const houseText = (house: number | undefined): string => (house ? `第${house}宫` : NOTHING)

export function placeCell(longitude: number, mark?: (sign: ZodiacSign) => CuspMark | undefined): PlaceCell {
  const { sign, arcMinutes } = zodiacMinutes(longitude)
  return { sign, degrees: formatArcMinutes(arcMinutes), mark: mark?.(sign) }
}

/** What a cell says in words. */
export function cellText(cell: Cell): string {
  if (typeof cell === 'string') return cell
  if ('body' in cell) return cell.name
  if ('sign' in cell) return ZODIAC_SIGNS[cell.sign].name + cell.degrees + (cell.mark ? `(${cell.mark})` : '')
  return cell.map(cellText).join('\n')
}
