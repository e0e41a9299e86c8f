/*
 * Checks the facts on the page of an old order through `historySections`, the single entry to
 * them.
 */
import { expect, test } from 'vitest'
import { historySections } from './history-order'

/**
 * Flattens the facts of all sections into one object by label, so a test needn't know which
 * section holds a fact.
 */
const factsOf = (order: Parameters<typeof historySections>[0]) =>
  Object.fromEntries(historySections(order).flatMap(({ facts }) => facts))

test('a hotel tells the price of a night in one room, also when its kind comes as text', () => {
  // 2 rooms for 3 nights make 6 pieces: 60,000 / 6 is 10,000 fen, ¥100.00.
  const stay = { businessTypeId: '4', quantity: 2, hotelSpecification: 3, currentPrice: 60_000, useEndTime: '2024-05-04' }
  expect(factsOf(stay)).toMatchObject({ 商品单价: '¥100.00', 离店日期: '05月04日 共2间3晚' })
  expect(factsOf({ ...stay, quantity: 0 }).商品单价).toBe('')
})

test('goods tell their discount and not what was paid, coupons of one day that day', () => {
  // 1000 / 3 is cut to 333 fen.
  const goods = factsOf({ businessTypeId: 5, quantity: 3, currentPrice: 1000, discountPrice: 100, paidPrice: 900 })
  expect(goods).toMatchObject({ 商品单价: '¥3.33', 优惠金额: '¥1.00' })
  expect(goods).not.toHaveProperty('实付金额')
  const day = { validityStartTime: '2024-05-01', validityEndTime: '2024-05-01' }
  expect(factsOf({ businessTypeId: 3, orderProductAttribute: day }).有效期).toBe('2024-05-01')
})
