interface SymbolProps {
  readonly size: number
}

const CELL = 4.8

/** Four rows of squares, each one longer than the row above. */
export function PyramidSymbol({ size }: SymbolProps) {
  const cells = [0, 1, 2, 3].flatMap((row) =>
    Array.from({ length: row + 1 }, (_, column) => ({ row, column })),
  )
  return (
    <svg viewBox="0 0 26 26" width={size} fill="none" stroke="currentColor" strokeWidth={1.25} aria-hidden>
      <g transform="translate(3.4 3.4)">
        {cells.map(({ row, column }) => (
          <rect key={`${row}${column}`} x={CELL * column} y={CELL * row} width={CELL} height={CELL} />
        ))}
      </g>
    </svg>
  )
}

export function ShirtSymbol({ size }: SymbolProps) {
  return (
    <svg viewBox="0 0 16 16" width={size} aria-hidden>
      <path
        d="M5.1 2.5 2.9 3.4 1.2 6.2 3.5 7.5 4.2 6.3V13.5H11.8V6.3L12.5 7.5 14.8 6.2 13.1 3.4 10.9 2.5C10.5 4.2 5.5 4.2 5.1 2.5Z"
        fill="none"
        stroke="currentColor"
        strokeWidth={1.45}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  )
}
