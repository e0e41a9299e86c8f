/*
 * Words how long a consumer voucher is good and takes the user to where it can be spent. The
 * wording rests on the two times and on the caller's `isOver`; the destination comes from the JSON
 * text in `targetUrl`.
 */
import dayjs from 'dayjs'
import { openAddress, openPage } from '@/platform/pages'
import type { ConsumerCouponRecord } from '@/core/apis/coupons'
import { CouponTargetType } from '@/core/enums/coupon'
import { jumpToModule } from '@/core/service/jump-page/modules'
import { isAhead } from '@/core/utils/date'
import { readRecord } from '@/core/utils/json'

const minute = 'YYYY/MM/DD HH:mm'

export function voucherTime({ couponStartTime, couponEndTime }: ConsumerCouponRecord, isOver: boolean): string {
  // An absent date is dropped before joining, so one date stands without a dash.
  if (isOver) return [couponStartTime, couponEndTime].flatMap((time) => (time ? dayjs(time).format('YYYY/MM/DD') : [])).join('-')
  // Comes before the end is looked at: a voucher yet to begin tells its start, even if it has an
  // end.
  if (isAhead(couponStartTime)) return `${dayjs(couponStartTime).format(minute)}生效`
  return couponEndTime ? `有效期至${dayjs(couponEndTime).format(minute)}` : '长期有效'
}

interface Target {
  /** A `CouponTargetType`, as text. */
  type: string | number
  link: string
  platformId: string | number
}

/** Home, unless the voucher names a page or a line of business. */
export function spendVoucher({ targetUrl }: ConsumerCouponRecord): void {
  const { type, link, platformId } = readRecord<Target>(targetUrl)
  // The type is text, hence `Number`. A type without its link or id falls through to the home
  // page.
  if (Number(type) === CouponTargetType.DecorationPage && link) openAddress(link)
  else if (Number(type) === CouponTargetType.BusinessType && platformId) void jumpToModule(platformId)
  else openPage('/pages/index/index')
}
