/*
 * Checks the Chinese texts on coupon cards and in the wallet, row by row, from coupons that carry
 * only the fields a rule reads. Amounts go in as cents and come out as yuan.
 */
import { expect, it } from 'vitest'
import type { CouponRecord } from '@/core/apis/coupon-record'
import { couponClaimEndText, couponPriceFontSize, couponScopeText, couponThresholdText, couponValidityText, formatTwoDecimals, walletScopeLine, walletValidityText } from './coupon-texts'

const coupon = (fields: Partial<CouponRecord>): CouponRecord => ({ id: '1', ...fields })
/**
 * Ids may be numbers or strings; the texts must treat 6 and '6' alike.
 */
const items = (...ids: (string | number)[]) => ids.map((businessId) => ({ businessId }))

// A reduction without a condition asks for one cent more than its value: 500 + 1 cents is 5.01. A
// stated condition wins over that.
it.each([
  [{ discountType: 1, discountConditions: 10_000 }, '满100可用'],
  [{ discountType: 1 }, '无门槛'],
  [{ discountType: 2, discountAmount: 500 }, '满5.01可用'],
  [{ discountType: 2, discountAmount: 500, discountConditions: 5000 }, '满50可用'],
])('says from which amount %o is good', (fields, text) => expect(couponThresholdText(coupon(fields))).toBe(text))

// A note comes before the scope, but a cap of -1 means no cap, and a voided coupon without a
// reason falls back to its scope. Filter 2 names the listed businesses, filter 3 all the known
// ones except those listed.
it.each([
  [{ discountType: 3, maxReducedAmount: 2000, itemType: 5 }, '单笔最多优惠20元'],
  [{ discountType: 3, maxReducedAmount: -1, itemType: 5 }, '指定商品可用'],
  [{ useStatus: 3, cancelDesc: '活动结束', itemType: 1, itemFilterType: 1 }, '作废说明：活动结束'],
  [{ useStatus: 3, itemType: 1, itemFilterType: 1 }, '全平台通用'],
  [{ itemType: 1, itemFilterType: 2, activityItemList: items(1, '6') }, '景区/门票、团购中心可用'],
  [{ itemType: 1, itemFilterType: 3, activityItemList: items('2', 3) }, '景区/门票、路线/定制、团购中心、文娱可用'],
  [{ itemType: 1, itemFilterType: 2, activityItemList: [] }, ''],
  [{ itemType: 2 }, '指定商家可用'],
  [{ itemType: 3, itemFilterType: 1 }, '指定商品可用'],
])('says where %o is good', (fields, text) => expect(couponScopeText(coupon(fields))).toBe(text))

// Unlike the card, the wallet checks for the filter that allows everything on item type 5 too.
it.each([
  [{ itemType: 2, itemFilterType: 1 }, '全平台通用'],
  [{ itemType: 2 }, '指定店铺可用'],
  [{ itemType: 5, itemFilterType: 1 }, '全平台通用'],
  [{ itemType: 5, discountType: 3, maxReducedAmount: 1500 }, '单笔最多优惠15元'],
])('says it in the words of the wallet for %o', (fields, text) => expect(walletScopeLine(coupon(fields))).toBe(text))

it('says how long a coupon is good, and never that it ends now because nobody said when', () => {
  // The end lies so far ahead that it also serves as a start still to come.
  const [start, end] = ['2026-03-01 00:00:00', '2999-05-01 23:59:59']
  expect(couponValidityText(coupon({ couponStartDate: start, couponEndDate: end }))).toBe('有效期至2999-05-01 23:59')
  expect(couponValidityText(coupon({ couponStartDate: end }))).toBe('2999-05-01 23:59 生效')
  expect(couponValidityText(coupon({}))).toBe('长期有效')
  // The missing end day is left out together with its separator.
  expect(walletValidityText(coupon({ couponStartDate: start }), true)).toBe('2026-03-01')
  expect(couponClaimEndText(coupon({}))).toBe('')
})

it('cuts amounts and shrinks long ones', () => {
  // Characters other than digits, dots and minus signs are dropped first, so 'none' becomes empty
  // and gives '0.00'; 12.349 is cut, not rounded.
  expect([7, '.5', -3.1, 12.349, 'none'].map(formatTwoDecimals)).toEqual(['7.00', '0.50', '-3.10', '12.34', '0.00'])
  // Five characters are within the limit and keep 56. Seven are two over: 48 - 5 * 2 - 5 = 33.
  expect([couponPriceFontSize('12345'), couponPriceFontSize('1234567', 5, false, 48)]).toEqual([
    'calc(56 * var(--rpx))',
    'calc(33 * var(--rpx))',
  ])
})
