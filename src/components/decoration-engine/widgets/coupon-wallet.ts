import dayjs from 'dayjs'
import type { DecorationCouponRecord } from '@/core/apis/decoration'
import { DecorationCouponType } from '@/core/enums/decoration'
import { isAhead } from '@/core/utils/date'

/** A coupon as the wallet shows it. */
export interface WalletCoupon extends DecorationCouponRecord {
  /** A claim has not given it to the user. */
  receiveFail?: boolean
}

const yuan = (fen?: number) => Number(fen) / 100 || 0
const from = (fen?: number) => `满${yuan(fen)}可用`

/** What a coupon is worth, and from which amount on. */
export function couponFace({ couponType, couponAmount = 0, meetPrice }: WalletCoupon): { value: string; isRate: boolean; threshold: string } {
  const amount = { value: String(yuan(couponAmount)), isRate: false }
  switch (couponType) {
    case DecorationCouponType.DirectDrop:
      // Nothing would be left to pay of an order that is worth just the coupon.
      return { ...amount, threshold: from(couponAmount + 1) }
    case DecorationCouponType.FullMinus:
      return { ...amount, threshold: from(meetPrice) }
    case DecorationCouponType.Discount:
      return { value: String(couponAmount), isRate: true, threshold: meetPrice ? from(meetPrice) : '无门槛' }
    default:
      return { value: '0', isRate: false, threshold: '' }
  }
}

/** When a held coupon begins or ends, else until when it can be claimed. */
export function couponTime({ endTime, userCouponInfoVO }: WalletCoupon): string {
  const day = (time: string) => dayjs(time).format('YYYY.MM.DD')
  const { couponStartDate, couponEndDate } = userCouponInfoVO ?? {}
  if (isAhead(couponStartDate)) return `${day(couponStartDate)}生效`
  if (isAhead(couponEndDate)) return `${day(couponEndDate)}到期`
  return endTime ? `${day(endTime)}结束` : ''
}

const isSame = (one: WalletCoupon, other: WalletCoupon) => one.thirdSceneId === other.thirdSceneId && one.couponId === other.couponId

/** The shown coupons after one of them was claimed; the others stay as they are. */
export function afterClaim(shown: readonly WalletCoupon[], answer: readonly DecorationCouponRecord[], claimed: WalletCoupon): WalletCoupon[] {
  const found = answer.find((coupon) => isSame(coupon, claimed))
  if (!found) return [...shown]
  const { userCouponInfoVO } = found
  return shown.map((coupon) => (isSame(coupon, claimed) ? { ...coupon, ...(userCouponInfoVO ? { userCouponInfoVO } : { receiveFail: true }) } : coupon))
}

/** One row, or two of which the first is the longer one. */
export function inRows<T>(items: readonly T[], isOneLine: boolean): T[][] {
  const cut = isOneLine ? items.length : Math.ceil(items.length / 2)
  return [items.slice(0, cut), items.slice(cut)].filter((row) => row.length > 0)
}
