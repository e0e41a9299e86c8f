/*
 * Checks the sum applied for, the fee and the rest that is returned, in fen, under uniform, tiered
 * and missing rules.
 */
import { expect, it } from 'vitest'
import { refundMoney } from './refund-money'

/**
 * Items get their place as id, '0', '1' and so on, which is how the cases name the chosen ones.
 */
const order = (prices: number[], isPartialRefund: boolean, ruleModelDetailId?: string) => ({
  orderBasicInfo: { paidPrice: prices.reduce((sum, price) => sum + price, 0), isPartialRefund, ruleModelDetailId },
  orderItemList: prices.map((paidPrice, at) => ({ orderItemId: `${at}`, paidPrice, __phone: '', __cardNo: '', __tag: undefined })),
})
const uniform = (unifyFeeValue: number) => ({ chargeModel: 0 as const, unifyFeeValue })
/**
 * Step ids are numbers while the order names its step as text, so '2' has to find 2. The free step
 * carries a value of 90 to show that its kind decides, not the value.
 */
const steps = {
  chargeModel: 1 as const,
  stepRules: [
    { id: 1, feeType: 0 as const, feeValue: 90 },
    { id: 2, feeType: 1 as const, feeValue: 20 },
  ],
}

// Fees are rounded down per item: 5 % of 3333 and 6667 is 166 + 333 = 499, not the 500 of the
// whole sum. For 29 %, `100 * 0.29` is slightly below 29 in floating point, so plain rounding down
// would lose a fen.
it.each([
  ['the chosen viewers alone', order([3333, 6667, 5000], true), uniform(5), ['0', '1'], 10_000, 499],
  ['the whole order, whoever is chosen', order([3333, 3333, 3334], false), uniform(10), [], 10_000, 999],
  ['the step that holds now', order([100], false, '2'), steps, [], 100, 20],
  ['a free step', order([100], false, '1'), steps, [], 100, 0],
  ['a step that the rule no longer has', order([100], false, '7'), steps, [], 100, 0],
  ['no fee without a rule', order([100], false), {}, [], 100, 0],
  ['29 % to the fen', order([100], false), uniform(29), [], 100, 29],
  ['a rate with decimals', order([1000], false), uniform(3.5), [], 1000, 35],
])('counts %s', (_what, paid, mode, chosen, applied, fee) => {
  expect(refundMoney(paid, mode, chosen)).toEqual({ applied, fee, returned: applied - fee })
})
