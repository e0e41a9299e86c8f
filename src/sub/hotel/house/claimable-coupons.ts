import { queryCanReceiveCoupons, type CouponGoods, type CouponRecord } from '@/core/apis/coupons'
import { CouponSubject } from '@/core/enums/coupon'

/** The coupons for these goods, those of the platform first; each stands in one list only. */
export async function claimableCoupons(commodityLevel: CouponGoods): Promise<CouponRecord[][]> {
  const [platform, all] = await Promise.all([
    queryCanReceiveCoupons({ subjectId: CouponSubject.platform, commodityLevel }),
    queryCanReceiveCoupons({ commodityLevel }),
  ])
  const ids = new Set(platform.map(({ id }) => id))
  const isLeft = ({ currentBatchStock }: CouponRecord) => Number(currentBatchStock) > 0
  return [platform, all.filter(({ id }) => !ids.has(id))].map((coupons) => coupons.filter(isLeft))
}
