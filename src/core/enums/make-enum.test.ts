/*
 * Pins what users of `makeEnum` rely on: reverse lookup for numbers alone, negative ones included,
 * and a frozen result.
 */
import { expect, it } from 'vitest'
import { makeEnum } from './make-enum'

it('reads numbers both ways and texts one way', () => {
  const Kind = makeEnum({ early: -1, road: 4, both: '2,3', digits: '7' })
  expect([Kind.early, Kind.both]).toEqual([-1, '2,3'])
  expect([Kind[-1], Kind[4], Kind[7]]).toEqual(['early', 'road', undefined])
  expect('2,3' in Kind).toBe(false)
  expect(Object.isFrozen(Kind)).toBe(true)
})
