/*
 * Checks `termsOf` for both kinds of record: a coupon the user has, with its limits in a nested
 * object, and a campaign, with its amounts in a list.
 */
import { expect, it } from 'vitest'
import { termsOf } from './terms'

it('reads the terms of a coupon that the user has', () => {
  // "off" has a space before it and still finds its name; 柜台 is no known code and is shown as it
  // came.
  const limits = { returnActivityStock: 1, applyRange: 'on, off,柜台' }
  const coupon = { id: '1', discountType: 3, discountAmount: 8.5, itemType: 2, itemFilterType: 2, activityLimitConfigDto: limits }
  expect(termsOf({ ...coupon, maxReducedAmount: 1500 }, true)).toMatchObject({
    value: 8.5,
    threshold: '无门槛',
    cap: '单笔优惠上限：15元',
    scope: '使用范围：指定店铺可用',
    hasRange: true,
    channels: '适用场景：线上订单、线下订单、柜台',
    refund: '仅全额退款会自动退还优惠券',
  })
  // A negative cap counts as no cap, so the line stays empty.
  expect(termsOf({ ...coupon, maxReducedAmount: -1, itemFilterType: 1 }, true)).toMatchObject({ cap: '', hasRange: false })
})

it('reads the amounts of a campaign from its configuration', () => {
  const campaign = { id: '1', discountType: 2, returnActivityStock: 0 }
  const discountConfigList = [{ discountAmount: 1000, discountConditions: 5000 }]
  // Fen become yuan: 1000 reads as 10 and 5000 as 50.
  expect(termsOf({ ...campaign, discountConfigList }, false)).toMatchObject({ value: 10, threshold: '满50可用', refund: '退款不退还优惠券' })
  expect(termsOf(campaign, false)).toMatchObject({ value: 0, threshold: '无门槛' })
})
