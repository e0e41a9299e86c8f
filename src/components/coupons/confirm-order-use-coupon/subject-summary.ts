import type { CouponRecord } from '@/core/apis/coupons'
import { CouponDiscountType, CouponReduceCap } from '@/core/enums/coupon'
import { formatPrice } from '@/core/utils/format'
import type { CouponSubjectGroup } from './groups'
import { pickedOf } from './reconcile'

/** What the row of an issuer says: `tag` stands in a frame before the text. */
export interface SubjectSummary {
  tag?: string
  text?: string
  /** Coupons are there, and one is picked; none is; there are none. */
  state: 'picked' | 'open' | 'none'
}

/** One that doesn't say its rate is told by what it takes off. */
const isRate = (coupon: CouponRecord): coupon is CouponRecord & Required<Pick<CouponRecord, 'discountAmount'>> =>
  coupon.discountType === CouponDiscountType.discount && coupon.discountAmount !== undefined
const taken = ({ discountPrice = 0 }: CouponRecord) => Math.floor(discountPrice)

const reachesCap = ({ maxReducedAmount, ...coupon }: CouponRecord) =>
  Boolean(maxReducedAmount) && maxReducedAmount !== CouponReduceCap.noUp && taken(coupon) >= Number(maxReducedAmount)

function pickedSummary(coupon: CouponRecord): SubjectSummary {
  const off = `-${formatPrice(taken(coupon))}`
  if (!isRate(coupon)) return { state: 'picked', text: off }
  if (reachesCap(coupon)) return { state: 'picked', text: `${coupon.discountAmount}折券，单笔最高 ${off}` }
  return { state: 'picked', tag: `${coupon.discountAmount}折`, text: off }
}

/** The first coupon is the one that takes off most. */
function openText(usable: CouponRecord[]): string {
  const [best] = usable
  const off = formatPrice(taken(best))
  if (!isRate(best)) return `未选择，最高可减${off}`
  if (usable.every(isRate)) return `未选择，最高可打${best.discountAmount}折`
  return reachesCap(best)
    ? `未选择，${best.discountAmount}折券，单笔最高减${formatPrice(best.maxReducedAmount)}`
    : `未选择，最高可打${best.discountAmount}折，减${off}`
}

export function subjectSummary(group: CouponSubjectGroup): SubjectSummary {
  const { usableUserCouponDtoList: usable = [], selectedId } = group
  if (usable.length === 0) return { state: 'none', tag: '暂无可用' }
  const picked = pickedOf(group)
  if (picked) return pickedSummary(picked)
  return { state: 'open', text: selectedId ? '' : openText(usable) }
}
