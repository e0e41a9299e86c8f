import { expect, test } from 'vitest'
import { sessionLoadOf } from './session-load'

test.each([
  [0, 10, '空闲', 0],
  [5, 10, '空闲', 2],
  [8, 10, '拥挤', 3],
  [9, 10, '爆满', 4],
  [10, 10, '爆满', 4],
  [3, 0, '空闲', 0],
])('%i of %i places taken read %s, with %i lit', (useNum, limitNum, text, lit) => {
  expect(sessionLoadOf({ useNum, limitNum })).toMatchObject({ text, lit })
})
