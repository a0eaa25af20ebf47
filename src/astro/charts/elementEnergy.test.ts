import { expect, test } from 'vitest'
import { wholePercentages } from './elementEnergy'

const percentages = (fire: number, earth: number, air: number, water: number) =>
  Object.values(wholePercentages({ fire, earth, air, water }))

test('percentages are whole and add up to 100; the largest remainders get what is missing', () => {
  expect(percentages(33.4, 33.3, 33.3, 0)).toEqual([34, 33, 33, 0])
  expect(percentages(1, 1, 1, 0)).toEqual([34, 33, 33, 0])
  expect(percentages(0, 0, 0, 0)).toEqual([25, 25, 25, 25])
  for (let water = 0; water < 200; water++) {
    const shares = percentages(3, 7.5, 11, water / 7)
    expect(shares.every(Number.isInteger)).toBe(true)
    expect(shares.reduce((sum, share) => sum + share)).toBe(100)
  }
})
