import { expect, test } from 'vitest'
import { once } from './once'

test('one start for all callers, and another only after a failure', async () => {
  let starts = 0
  const begin = once(async (key: { fails: boolean }) => {
    starts++
    if (key.fails) throw new Error('no')
    return starts
  })
  const key = { fails: true }
  await Promise.all([1, 2].map(() => expect(begin(key)).rejects.toThrow('no')))
  key.fails = false
  expect(await Promise.all([begin(key), begin(key)])).toEqual([2, 2])
  expect(await begin(key)).toBe(2)
})
