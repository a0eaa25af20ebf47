import { expect, test } from 'vitest'
import { formatDegreesMinutes, formatZodiacPosition } from './degreeTexts'

test('degrees round to whole arc minutes, and a longitude near its sign’s end moves into the next one', () => {
  expect([1.5, 29.9999, 0.99999, -1.5, 0].map(formatDegreesMinutes)).toEqual([
    '1°30′',
    '30°00′',
    '1°00′',
    '-1°30′',
    '0°00′',
  ])
  expect([12.084, 359.9999, 59.995, -0.5].map(formatZodiacPosition)).toEqual([
    '白羊12°05′',
    '白羊0°00′',
    '双子0°00′',
    '双鱼29°30′',
  ])
})
