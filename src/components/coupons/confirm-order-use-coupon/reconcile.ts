import type { CouponCommodity, CouponRecord } from '@/core/apis/coupons'
import { CouponDiscountType, CouponSubject, CouponUnmetReason } from '@/core/enums/coupon'
import { formatTwoDecimals } from '@/core/utils/coupon-texts'
import type { CouponSubjectGroup } from './groups'

/**
 * Keeps the picked coupons in step with what the order costs. Discounts may hold parts of a fen:
 * sums are made of ten-thousandths, whole numbers that add up exactly.
 */
const parts = 10_000
const inParts = (fen?: number | string) => Math.round(Number(fen || 0) * parts)

/** Fen. */
export const orderAmount = (lines: CouponCommodity[]): number =>
  lines.reduce((sum, { price, number }) => sum + inParts(price) * number, 0) / parts

const discountOf = (coupon?: CouponRecord) => inParts(coupon?.discountPrice)

export const pickedOf = ({ selectedId, usableUserCouponDtoList = [] }: CouponSubjectGroup): CouponRecord | undefined =>
  selectedId ? usableUserCouponDtoList.find(({ id }) => id === selectedId) : undefined

const pickedSum = (groups: CouponSubjectGroup[]) =>
  groups.reduce((sum, group) => sum + discountOf(pickedOf(group)), 0)

const compareTexts = (a = '', b = '') => (a < b ? -1 : a > b ? 1 : 0)

const byDiscount = (a: CouponRecord, b: CouponRecord) =>
  discountOf(b) - discountOf(a) || compareTexts(a.couponEndDate, b.couponEndDate) || compareTexts(a.id, b.id)

const isRate = ({ discountType }: CouponRecord) => discountType === CouponDiscountType.discount

/** Rates first, the deepest of them on top; then the largest amounts. */
function byFaceValue(a: CouponRecord, b: CouponRecord): number {
  if (isRate(a) !== isRate(b)) return isRate(a) ? -1 : 1
  const difference = (a.discountAmount ?? 0) - (b.discountAmount ?? 0)
  return isRate(a) ? difference : -difference
}

const isOvertake = ({ unMeetCode }: { unMeetCode: string }) => unMeetCode === CouponUnmetReason.discountOvertake

function overtake(coupon: CouponRecord, limit: number) {
  const yuan = (amount: number) => formatTwoDecimals((amount / parts / 100).toFixed(6))
  const unMeetMsg = `优惠券优惠金额（${yuan(discountOf(coupon))}元）需小于订单剩余应付金额（${yuan(limit)}元）`
  return { unMeetCode: CouponUnmetReason.discountOvertake, unMeetMsg }
}

/** No coupon may take off all that the others leave to pay: those that would are moved to the unusable ones, and back. */
function partition(group: CouponSubjectGroup, remaining: number): CouponSubjectGroup {
  const { usableUserCouponDtoList: usable = [], unUsableUserCouponDtoList: unusable = [], selectedId } = group
  const limit = remaining + discountOf(pickedOf(group))
  const fits = (coupon: CouponRecord) => coupon.id === selectedId || discountOf(coupon) < limit
  const returns = (coupon: CouponRecord) => {
    const reasons = coupon.unMeetReasonList ?? []
    return reasons.length === 1 && isOvertake(reasons[0]) && discountOf(coupon) < limit
  }
  const tooMuch = (coupon: CouponRecord): CouponRecord => ({
    ...coupon,
    meetFlag: false,
    unMeetReasonList: [...(coupon.unMeetReasonList ?? []), overtake(coupon, limit)],
  })
  const retold = (coupon: CouponRecord): CouponRecord => ({
    ...coupon,
    unMeetReasonList: coupon.unMeetReasonList?.map((reason) => (isOvertake(reason) ? overtake(coupon, limit) : reason)),
  })
  const returned = unusable.filter(returns).map((coupon) => ({ ...coupon, meetFlag: true, unMeetReasonList: [] }))
  return {
    ...group,
    usableUserCouponDtoList: [...returned, ...usable.filter(fits)].sort(byDiscount),
    unUsableUserCouponDtoList: [
      ...usable.filter((coupon) => !fits(coupon)).map(tooMuch),
      ...unusable.filter((coupon) => !returns(coupon)).map(retold),
    ].sort(byFaceValue),
  }
}

/** Takes picks back, the smallest first, until something is left to pay. */
function dropExcess(groups: CouponSubjectGroup[], amount: number): CouponSubjectGroup[] {
  let sum = pickedSum(groups)
  const dropped = new Set<CouponSubjectGroup>()
  const picks = groups.flatMap((group) => {
    const coupon = pickedOf(group)
    return coupon ? [{ group, coupon }] : []
  })
  picks.sort(
    (a, b) => discountOf(a.coupon) - discountOf(b.coupon) || compareTexts(a.coupon.couponEndDate, b.coupon.couponEndDate),
  )
  for (const { group, coupon } of picks) {
    if (sum < inParts(amount)) break
    sum -= discountOf(coupon)
    dropped.add(group)
  }
  return groups.map((group) => (dropped.has(group) ? { ...group, selectedId: '' } : group))
}

/** The groups as they can be used for an order of this amount, in fen. */
export function reconcileCouponGroups(groups: CouponSubjectGroup[], amount: number): CouponSubjectGroup[] {
  const payable = dropExcess(groups, amount)
  const remaining = inParts(amount) - pickedSum(payable)
  return payable.map((group) => partition(group, remaining))
}

/** What was picked for a group before, where it still can be; a fresh order gets the platform's best coupon by itself. */
export function withPicks(answer: CouponSubjectGroup[], present?: CouponSubjectGroup[]): CouponSubjectGroup[] {
  return answer.map((group) => {
    const [best] = group.usableUserCouponDtoList ?? []
    const before = present?.find(({ subjectId }) => subjectId === group.subjectId)?.selectedId
    if (present) return { ...group, selectedId: pickedOf({ ...group, selectedId: before })?.id ?? '' }
    return { ...group, selectedId: group.subjectId === CouponSubject.platform ? (best?.id ?? '') : '' }
  })
}

/** What the page reckons with: whole fen, always rounded in favour of what the service takes off. */
export const reportOf = (groups: CouponSubjectGroup[]): CouponSubjectGroup[] =>
  groups.map((group) => {
    const picked = pickedOf(group)
    return { ...group, discountAmount: Math.floor(discountOf(picked) / parts), activityId: picked?.activityId }
  })
