/*
 * Checks the sums of a refund, in fen, and which tickets may go back. The sums run over small
 * orders made by `order`, and the choice of tickets over bare status values.
 */
import { expect, it } from 'vitest'
import type { ScenicOrderDetail } from '@/core/apis/ticket/orders'
import { refundableItems, refundMoney } from './refund-money'

const toBeChecked = 11
const expired = 21
const refunded = 9

/**
 * Makes one ticket per price, with ids counting from '0', and a paid price that is their sum.
 * `more` is spread last, so a case can replace the paid price or the fee rule.
 */
const order = (prices: number[], rate?: number, more: Partial<ScenicOrderDetail> = {}): ScenicOrderDetail => ({
  orderId: '1',
  paidPrice: prices.reduce((sum, price) => sum + price, 0),
  orderItemList: prices.map((paidPrice, at) => ({ orderItemId: `${at}`, status: toBeChecked, paidPrice })),
  refundFeeRuleDTO: { refundFeeAction: 1, refundFeeRate: rate },
  ...more,
})

// The first case shows why the fee is cut per ticket: 29 per cent of 100 comes to just under 29 in
// floating point and is cut to 28, twice 28 makes 56. In the last case the order was paid with
// 4500, yet the fee is 10 per cent of the ticket's 5000.
it.each<[what: string, order: ScenicOrderDetail, chosen: string[] | undefined, applied: number, fee: number]>([
  ['cuts the fee of each ticket to whole fen', order([100, 100], 29), undefined, 200, 56],
  ['takes rates with decimals', order([12_345], 3.5), undefined, 12_345, 432],
  ['keeps nothing without a rate', order([100]), undefined, 100, 0],
  ['keeps nothing where no fee is charged', order([100], 29, { refundFeeRuleDTO: { refundFeeAction: 0, refundFeeRate: 29 } }), undefined, 100, 0],
  ['gives back the chosen tickets alone', order([5000, 3000, 2000], 10), ['0', '2'], 7000, 700],
  ['gives nothing back for none', order([5000], 10), [], 0, 0],
  ['gives the whole sum back for the whole order', order([5000], 10, { paidPrice: 4500 }), undefined, 4500, 500],
])('%s', (_what, order, chosen, applied, fee) => {
  expect(refundMoney(order, chosen)).toEqual({ paid: order.paidPrice, applied, fee, returned: applied - fee })
})

it('takes back tickets that are unused, expired ones where the seller lets it', () => {
  const orderItemList = [toBeChecked, expired, refunded].map((status) => ({ orderItemId: `${status}`, status }))
  const idsOf = (expireAllowRefund?: number) => refundableItems({ orderId: '1', orderItemList, expireAllowRefund }).map(({ status }) => status)
  // Without the seller's flag an expired ticket stays out; a refunded one stays out either way.
  expect(idsOf()).toEqual([toBeChecked])
  expect(idsOf(1)).toEqual([toBeChecked, expired])
})
