/*
 * Turns a coupon record into the values and sentences of its detail page. `termsOf` first settles
 * where the amounts and the limits are kept, which differs between a user's coupon and a campaign,
 * and the helpers then word the cap and the channels. A text that doesn't apply comes out empty.
 */
import type { CouponRecord } from '@/core/apis/coupons'
import {
  CouponDiscountType,
  CouponInventoryLimitType,
  CouponItemType,
  CouponReduceCap,
  ReturnActivityStockFlag,
} from '@/core/enums/coupon'
import { couponThresholdText, isGoodEverywhere, walletScopeText } from '@/core/utils/coupon-texts'
import { centsToYuan } from '@/core/utils/format'

const channelNames: Readonly<Record<string, string | undefined>> = { on: '线上订单', off: '线下订单' }

/**
 * Splits a comma list and names each word: "on, off" becomes 线上订单、线下订单. A word without a name is
 * shown unchanged.
 */
function channelText(applyRange?: string): string {
  if (!applyRange) return ''
  const channels = applyRange.split(',').map((word) => word.trim())
  return `适用场景：${channels.map((word) => channelNames[word] ?? word).join('、')}`
}

/**
 * A negative amount shows as 0.
 */
const positiveYuan = (fen?: number) => Math.max(0, centsToYuan(fen))

function capText({ discountType, maxReducedAmount }: CouponRecord): string {
  // Only a rate can have a cap. With 1500 fen the text says 15元; zero, a negative or an absent cap
  // gives none.
  const isCapped = discountType === CouponDiscountType.discount && Number(maxReducedAmount) > 0 && maxReducedAmount !== CouponReduceCap.noUp
  return isCapped ? `单笔优惠上限：${centsToYuan(maxReducedAmount)}元` : ''
}

/** What the detail page says of a coupon: one that the user has, or a campaign to claim from. */
export function termsOf(record: CouponRecord, isOwn: boolean) {
  // A campaign keeps its amounts apart from itself.
  const coupon = isOwn ? record : { ...record, discountAmount: 0, discountConditions: 0, ...record.discountConfigList?.[0] }
  // A user's coupon has these two in its limits, a campaign on itself. The empty object keeps a
  // coupon without limits from throwing; it then shows no channels and the text for no refund.
  const { returnActivityStock, applyRange } = (isOwn ? record.activityLimitConfigDto : record) ?? {}
  // Decides the unit of `value`: a rate of 8.5 stays 8.5, while an amount of 1000 fen becomes 10
  // yuan.
  const isRate = record.discountType === CouponDiscountType.discount
  const scope = walletScopeText(record)
  return {
    isRate,
    value: isRate ? (coupon.discountAmount ?? 0) : positiveYuan(coupon.discountAmount),
    threshold: coupon.discountAmount || coupon.discountConditions ? couponThresholdText(coupon) : '无门槛',
    period: isOwn
      ? [`生效时间：${record.couponStartDate ?? ''}`, `过期时间：${record.couponEndDate ?? ''}`]
      : [`活动开始时间：${record.startTime ?? ''}`, `活动结束时间：${record.endTime ?? ''}`],
    cap: capText(coupon),
    scope: scope && `使用范围：${scope}`,
    hasRange: Boolean(record.itemType) && record.itemType !== CouponItemType.platform && !isGoodEverywhere(scope),
    channels: channelText(applyRange),
    refund: returnActivityStock === ReturnActivityStockFlag.yes ? '仅全额退款会自动退还优惠券' : '退款不退还优惠券',
    batches: !isOwn && record.inventoryLimitType === CouponInventoryLimitType.batch ? (record.inventoryList ?? []) : [],
  }
}
