import { expect, test } from 'vitest'
import { nightsIn, readStay } from './stay'

test.each([
  ['["2025-05-01","2025-05-03"]', ['2025-05-01', '2025-05-03']],
  ['["2025-05-03","2025-05-01"]', undefined],
  ['["2025-05-01"]', undefined],
  ['["2025-05-01",null]', undefined],
  ['明天', undefined],
  [undefined, undefined],
])('the query %s is the stay %o', (text, stay) => {
  expect(readStay(text)).toEqual(stay)
})

test('a stay over the end of summer time has all its nights', () => {
  expect(nightsIn(['2025-10-25', '2025-10-28'])).toBe(3)
})
