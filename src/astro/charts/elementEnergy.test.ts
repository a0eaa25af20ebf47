import { expect, test } from 'vitest'
import { wholePercentages } from './elementEnergy'

test('percentages are whole and add up to 100; the largest remainders get what is missing', () => {
  expect(wholePercentages({ fire: 33.4, earth: 33.3, air: 33.3, water: 0 })).toEqual({
    fire: 34,
    earth: 33,
    air: 33,
    water: 0,
  })
  expect(wholePercentages({ fire: 1, earth: 1, air: 1, water: 0 })).toEqual({
    fire: 34,
    earth: 33,
    air: 33,
    water: 0,
  })
  expect(wholePercentages({ fire: 0, earth: 0, air: 0, water: 0 })).toEqual({
    fire: 25,
    earth: 25,
    air: 25,
    water: 25,
  })
})
