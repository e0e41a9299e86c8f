import dayjs from 'dayjs'
import { navigateTo, quietly, switchTab } from '@/platform/pages'
import type { ConsumerCouponRecord } from '@/core/apis/coupons'
import { pagePaths } from '@/core/config/page-paths'
import { CouponTargetType } from '@/core/enums/coupon'
import { jumpToModule } from '@/core/service/jump-page/modules'
import { readRecord } from '@/core/utils/json'

const minute = 'YYYY/MM/DD HH:mm'

export function voucherTime({ couponStartTime, couponEndTime }: ConsumerCouponRecord, isOver: boolean): string {
  const day = (time?: string) => dayjs(time).format('YYYY/MM/DD')
  if (isOver) return `${day(couponStartTime)}-${day(couponEndTime)}`
  return couponStartTime && dayjs(couponStartTime).isAfter(dayjs())
    ? `${dayjs(couponStartTime).format(minute)}生效`
    : `有效期至${dayjs(couponEndTime).format(minute)}`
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
  if (Number(type) === CouponTargetType.DecorationPage && link) quietly(navigateTo(link))
  else if (Number(type) === CouponTargetType.BusinessType && platformId) void jumpToModule(platformId)
  else quietly(switchTab(pagePaths.home))
}
