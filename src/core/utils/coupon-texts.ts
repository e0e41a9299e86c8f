import dayjs from 'dayjs'
import {
  couponBusinessLabels,
  CouponDiscountType,
  CouponItemFilterType,
  CouponItemType,
  CouponReduceCap,
  CouponUseStatus,
} from '@/core/enums/coupon'
import type { CouponRecord } from '@/core/apis/coupon-record'
import { formatYmd, isAhead } from './date'
import { centsToYuan } from './format'

/** What every coupon card says of its coupon. */

/** Two decimals, cut and never rounded up. */
export function formatTwoDecimals(value: unknown): string {
  const text = String(value).replace(/[^\d.-]/g, '')
  if (Number.isNaN(Number.parseFloat(text))) return '0.00'
  const [whole, fraction = ''] = text.split('.')
  return `${whole || '0'}.${fraction.slice(0, 2).padEnd(2, '0')}`
}

/** A longer face value is written smaller; a CSS length. */
export function couponPriceFontSize(value: unknown, limit = 5, inYuan = false, base = 56): string {
  const { length } = inYuan ? String(centsToYuan(Number(value))) : String(value)
  const size = length > limit ? base - 5 * (length - limit) - limit : base
  return `calc(${size} * var(--rpx))`
}

export function couponThresholdText({ discountType, discountAmount, discountConditions }: CouponRecord): string {
  // Nothing would be left to pay of an order that is worth just the coupon.
  if (discountType === CouponDiscountType.reduction && !discountConditions) {
    return `满${centsToYuan(Number(discountAmount ?? 0) + 1)}可用`
  }
  return Number(discountConditions) > 0 ? `满${centsToYuan(discountConditions)}可用` : '无门槛'
}

const minute = (time: string) => dayjs(time).format('YYYY-MM-DD HH:mm')

export function couponValidityText({ couponStartDate, couponEndDate }: CouponRecord): string {
  if (isAhead(couponStartDate)) return `${minute(couponStartDate)} 生效`
  return couponEndDate ? `有效期至${minute(couponEndDate)}` : '长期有效'
}

/** The same in the user's wallet, where coupons that are over show all their days. */
export const walletValidityText = (coupon: CouponRecord, isOver: boolean): string =>
  isOver
    ? [coupon.couponStartDate, coupon.couponEndDate].flatMap((day) => formatYmd(day) || []).join(' 至 ')
    : couponValidityText(coupon).replace(' 生效', '生效')

export const couponClaimEndText = ({ currentBatchEndTime }: CouponRecord): string =>
  currentBatchEndTime ? `${minute(currentBatchEndTime)}结束领取` : ''

const { all, whiteList, blackList } = CouponItemFilterType
const everywhere = '全平台通用'

function businessesText({ itemFilterType, activityItemList = [] }: CouponRecord): string {
  const listed = activityItemList.map(({ businessId }) => String(Number(businessId)))
  if (itemFilterType === all) return everywhere
  if (listed.length === 0) return ''
  const named = Object.keys(couponBusinessLabels)
  const codes: Record<number, string[]> = {
    [whiteList]: listed.filter((code) => named.includes(code)),
    [blackList]: named.filter((code) => !listed.includes(code)),
  }
  const labels = (codes[itemFilterType ?? 0] ?? []).map((code) => couponBusinessLabels[code])
  return labels.length > 0 ? `${labels.join('、')}可用` : ''
}

const scopeTexts: Record<number, (coupon: CouponRecord) => string> = {
  [CouponItemType.platform]: businessesText,
  [CouponItemType.merchant]: ({ itemFilterType }) =>
    itemFilterType === all ? everywhere : itemFilterType === whiteList || itemFilterType === blackList ? '指定店铺可用' : '指定商家可用',
  [CouponItemType.category]: () => '指定商品可用',
  [CouponItemType.shop]: ({ itemFilterType }) => (itemFilterType === all ? everywhere : '指定商品可用'),
  [CouponItemType.specifications]: () => '指定商品可用',
}

/** Why it was voided, or the cap of a rate: says more than the scope. */
function noteOf({ useStatus, cancelDesc, discountType, maxReducedAmount }: CouponRecord): string {
  if (useStatus === CouponUseStatus.lapse && cancelDesc) return `作废说明：${cancelDesc}`
  const isCapped = discountType === CouponDiscountType.discount && maxReducedAmount && maxReducedAmount !== CouponReduceCap.noUp
  return isCapped ? `单笔最多优惠${centsToYuan(maxReducedAmount)}元` : ''
}

/** Where it can be used, unless there is a note that goes first. */
export const couponScopeText = (coupon: CouponRecord, skipNotes = false): string =>
  (!skipNotes && noteOf(coupon)) || (scopeTexts[coupon.itemType ?? 0]?.(coupon) ?? '')

const narrowerThanAll =
  (text: string) =>
  ({ itemFilterType }: CouponRecord) =>
    itemFilterType === all ? everywhere : text

const walletScopeTexts: typeof scopeTexts = {
  [CouponItemType.platform]: businessesText,
  [CouponItemType.merchant]: narrowerThanAll('指定店铺可用'),
  [CouponItemType.category]: narrowerThanAll('指定商品可用'),
  [CouponItemType.shop]: narrowerThanAll('指定商品可用'),
  [CouponItemType.specifications]: narrowerThanAll('指定商品可用'),
}

/** The scope in the words of the user's wallet. */
export const walletScopeText = (coupon: CouponRecord): string => walletScopeTexts[coupon.itemType ?? 0]?.(coupon) ?? ''

export const walletScopeLine = (coupon: CouponRecord): string => noteOf(coupon) || walletScopeText(coupon)

export const isGoodEverywhere = (scope: string) => scope === everywhere
