import { showToast } from '@/platform/feedback'
import { openAddress, openPage } from '@/platform/pages'
import { BusinessType } from '@/core/enums/business-type'
import { CouponItemFilterType, CouponItemType, CouponTargetType } from '@/core/enums/coupon'
import { isAhead } from '@/core/utils/date'
import type { Id } from './detail-pages'
import { jumpToModule } from './modules'

export interface UsableCoupon {
  couponStartDate?: string
  /** JSON text of a list of `CouponTarget`. */
  publicCouponUrl?: string
  itemType?: number
  activityId?: Id
  /** A `CouponItemFilterType`. */
  itemFilterType?: number
  /** Of a platform's coupon: the lines of business that take it, or that don't. */
  activityItemList?: { businessId: string | number }[]
}

/** The key is a line of business or a `CouponTargetType`. */
interface CouponTarget {
  key?: string
  value?: string
}

const { Scenic, Hotel, Homestay, HotelAndHomestay, Route, Foods, Buy, Entertainment } = BusinessType

const couponBusinesses = [Scenic, Hotel, Homestay, HotelAndHomestay, Route, Foods, Buy, Entertainment].map(String)

const toPage = (path?: string) => path && openAddress(path)

const toHome = () => openPage('/pages/index/index')

/** The goods that a coupon is good for; a platform's coupon is good for one line of business, or for many. */
function toCouponRange({ itemType = 0, itemFilterType, activityId, activityItemList = [] }: UsableCoupon): void {
  if (itemType <= CouponItemType.platform || !activityId) {
    // Hotels and homestays are a line of business together, too.
    const business = activityItemList.map(({ businessId }) => String(businessId)).sort().join()
    if (itemFilterType !== CouponItemFilterType.blackList && couponBusinesses.includes(business)) void jumpToModule(business)
    else toHome()
  } else {
    const type = itemType === CouponItemType.merchant ? 2 : 1
    openPage('/sub/mine/pages/coupon/range-list/index', { type, couponId: activityId })
  }
}

/** What "use" on a coupon opens. */
export async function jumpToCouponUse(coupon?: UsableCoupon): Promise<void> {
  if (!coupon) return
  const { couponStartDate } = coupon
  if (isAhead(couponStartDate)) {
    showToast(`该优惠券${couponStartDate}后可用！`)
    return
  }
  // Without a target the goods themselves say where it is good.
  const { key = String(CouponTargetType.CouponRangePage), value } = readTargets(coupon.publicCouponUrl)[0] ?? {}
  if (couponBusinesses.includes(key)) await jumpToModule(key)
  else if (key === String(CouponTargetType.CouponRangePage)) toCouponRange(coupon)
  else if (key === String(CouponTargetType.DecorationPage)) toPage(value)
  else toHome()
}

function readTargets(text = ''): CouponTarget[] {
  try {
    const targets: unknown = JSON.parse(text)
    return Array.isArray(targets) ? targets : []
  } catch {
    return []
  }
}
