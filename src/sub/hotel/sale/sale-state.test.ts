/*
 * Walks one sale through its labels and checks the countdown at the seconds where it changes.
 */
import { expect, test } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { SaleLabel, saleState } from './sale-state'

const { withdrawn, soldOut, ahead, over, running, always } = SaleLabel
const window = { id: 1, rushStartTime: '2025-05-01 10:00:00', rushEndTime: '2025-05-01 18:00:00' }

// From 12:00 to 18:00 are 21,600 seconds; the one that has begun is taken off, which leaves
// 21,599. One second before a change the result would be 0 and is held at 1.
test.each([
  ['09:59:50', window, 5, { label: ahead, canBuy: false, left: 9 }],
  // The last second must not end the count before the sale has opened.
  ['09:59:59', window, 5, { label: ahead, canBuy: false, left: 1 }],
  ['10:00:00', window, 5, { label: running, canBuy: true, left: 28_799 }],
  ['17:59:59', window, 5, { label: running, canBuy: true, left: 1 }],
  ['18:00:00', window, 5, { label: over, canBuy: false }],
  ['12:00:00', window, 0, { label: soldOut, canBuy: false, left: 21_599 }],
  ['12:00:00', { ...window, status: 2 }, 5, { label: withdrawn, canBuy: false }],
  ['12:00:00', { id: 1 }, 5, { label: always, canBuy: true }],
])('at %s the sale %o with %i left is %o', (time, product, stock, state) => {
  // `toEqual` passes over undefined keys, so the ended sale may carry `left: undefined`.
  expect(saleState(product, stock, provinceTime(`2025-05-01 ${time}`))).toEqual(state)
})
