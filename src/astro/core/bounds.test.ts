import { expect, test } from 'vitest'
import { termRulerAt } from './bounds'

test('five bounds fill every sign, and each begins where the last one ends', () => {
  for (const system of ['egyptian', 'ptolemaic'] as const)
    for (let sign = 0; sign < 360; sign += 30) {
      const rulers = Array.from({ length: 30 }, (_, degree) => termRulerAt(sign + degree, system))
      const changes = rulers.filter((ruler, degree) => ruler !== rulers[degree - 1])
      expect(changes.length, `${system} ${sign}`).toBe(5)
      expect(new Set(changes).size).toBe(5)
    }
  expect([11.9999, 12, 389.9999].map((longitude) => termRulerAt(longitude, 'egyptian'))).toEqual([
    'venus',
    'mercury',
    'saturn',
  ])
})
