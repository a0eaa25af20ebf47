import { expect, test } from 'vitest'
import { nextJourney } from './constellation'

test('a light takes a least visited line, and turns back only where there is no other', () => {
  const visits = [1, 1, 1, 1, 1, 1, 0, 0, 1]
  const ends = [0, 0.49, 0.5, 0.99].map(
    (random) => nextJourney({ edge: 3, from: 2 }, visits, () => random).edge,
  )
  expect(ends).toEqual([6, 6, 7, 7])
  expect(nextJourney({ edge: 0, from: 1 }, visits, () => 0.5)).toEqual({ edge: 0, from: 0 })
})
