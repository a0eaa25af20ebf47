import { expect, test } from 'vitest'
import { effectiveTextScale } from './windowMetrics'
import { windowSizeClassOf } from './windowSize'

test('text follows the reader’s setting, damped, and shrinks a little in narrow windows', () => {
  const scales = [
    [319, 1, 0.86],
    [400, 1.2, 1.1],
    [400, 1.301, 1.1709],
    [400, 2, 1.8],
    [400, 0.5, 0.82],
    [300, 3, 2],
  ] as const
  for (const [side, system, scale] of scales) expect(effectiveTextScale(side, system)).toBeCloseTo(scale, 9)
})

test('window classes begin at 360, 600 and 840 pixels', () => {
  const widths = [359.9, 360, 599.9, 600, 839.9, 840]
  expect(widths.map(windowSizeClassOf)).toEqual(['compact', 'phone', 'phone', 'tablet', 'tablet', 'expanded'])
})
