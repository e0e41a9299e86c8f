// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { saleOf } from './activity'
import { sessionLoadOf } from './session-load'
import { visitableDays } from './visitable-days'

test.each([
  ['on sale', { status: 0, deleted: 0 }, 2, { __isWithdrawn: false, __disabled: false }],
  ['sold out', { status: 0, deleted: 0 }, 3, { __isWithdrawn: false, __disabled: true }],
  ['withdrawn', { status: 0, deleted: 0 }, 5, { __isWithdrawn: true, __disabled: true }],
  ['switched off, though in stock', { status: 1, deleted: 0 }, 2, { __isWithdrawn: true, __disabled: true }],
  ['deleted, though in stock', { status: 0, deleted: 1 }, 2, { __isWithdrawn: true, __disabled: true }],
])('knows a show that is %s', (_, product, type, sale) => {
  expect(saleOf(product, { type })).toMatchObject(sale)
})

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

test('offers the days between the first and the last, but those without sessions', () => {
  const reservation = { dateVoList: [{ reservationDate: '2027-02-27' }, { reservationDate: '2027-03-02' }], unableSessionDays: ['2027-03-01 00:00:00'] }
  expect(visitableDays(reservation)).toEqual([
    { value: '2027-02-27', label: '周六' },
    { value: '2027-02-28', label: '周日' },
    { value: '2027-03-02', label: '周二' },
  ])
  expect(visitableDays({})).toEqual([])
})
