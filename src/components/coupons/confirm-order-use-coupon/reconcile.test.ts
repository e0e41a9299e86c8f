/*
 * Checks that picked coupons stay in step with the amount of an order. Small builders make coupons
 * and groups; the first tests follow single rules with fixed numbers, and the last tries many
 * seeded mixtures for what must hold in each. Amounts are in fen.
 */
import { expect, it } from 'vitest'
import type { CouponRecord } from '@/core/apis/coupons'
import type { CouponSubjectGroup } from './groups'
import { reconcileCouponGroups, reportOf, withPicks } from './reconcile'

const coupon = (id: string, discountPrice: number, more: Partial<CouponRecord> = {}): CouponRecord => ({
  id,
  discountPrice,
  activityId: `a${id}`,
  couponEndDate: '2026-05-01 23:59:59',
  meetFlag: true,
  ...more,
})
/**
 * An empty selectedId means that nothing is picked.
 */
const group = (subjectId: string, usable: CouponRecord[], selectedId = ''): CouponSubjectGroup => ({
  subjectId,
  usableUserCouponDtoList: usable,
  unUsableUserCouponDtoList: [],
  selectedId,
})
const picks = (groups: CouponSubjectGroup[]) => groups.map(({ selectedId }) => selectedId)
const usableIds = ({ usableUserCouponDtoList = [] }: CouponSubjectGroup) => usableUserCouponDtoList.map(({ id }) => id)

it('takes back the smaller pick when nothing is left to pay, and of equal ones the one that ends first', () => {
  const equal = [group('0', [coupon('1', 600)], '1'), group('7', [coupon('2', 400)], '2')]
  // 600 and 400 take off the whole 1000, so the 400 goes and 400 is left to pay.
  expect(picks(reconcileCouponGroups(equal, 1000))).toEqual(['1', ''])
  const sooner = coupon('1', 500, { couponEndDate: '2026-04-01 23:59:59' })
  expect(picks(reconcileCouponGroups([group('0', [sooner], '1'), group('7', [coupon('2', 500)], '2')], 1000))).toEqual(['', '2'])
  // With nothing to pay even a sum of 0 is not below the amount, so both picks go.
  expect(picks(reconcileCouponGroups(equal, 0))).toEqual(['', ''])
})

it('lends coupons to the unusable ones for as long as they would take all that is left', () => {
  // The 700 leaves 300 for the second group. A discount must be smaller than that: 300 moves out,
  // 299.5 stays.
  const taken = reconcileCouponGroups([group('0', [coupon('1', 700)], '1'), group('7', [coupon('2', 300), coupon('3', 299.5)])], 1000)
  expect(usableIds(taken[1])).toEqual(['3'])
  expect(taken[1].unUsableUserCouponDtoList?.[0].unMeetReasonList).toEqual([
    { unMeetCode: '9999', unMeetMsg: '优惠券优惠金额（3.00元）需小于订单剩余应付金额（3.00元）' },
  ])
  // Without the 700 the limit is 1000 again. Coupon 2 comes back because being too large was its
  // only reason, and it stands first as the larger one.
  const free = reconcileCouponGroups([{ ...taken[0], selectedId: '' }, taken[1]], 1000)
  expect(usableIds(free[1])).toEqual(['2', '3'])
})

it('picks the best coupon of the platform for a fresh order, and keeps picks that are still there after a claim', () => {
  const answer = [group('0', [coupon('1', 500), coupon('2', 300)]), group('7', [coupon('3', 100)])]
  expect(picks(withPicks(answer))).toEqual(['1', ''])
  const present = [group('0', [coupon('2', 300)], '2'), group('7', [coupon('9', 100)], '9')]
  // Once there are earlier picks, nothing is chosen automatically: coupon 2 stays although 1 takes
  // off more, and the vanished 9 leaves its group without a pick.
  expect(picks(withPicks(answer, present))).toEqual(['2', ''])
})

/** The same numbers in every run. */
function dice(seed: number) {
  // The seed must not be 0, which would stay 0 for ever. The products stay far below 2^53, so the
  // remainders are exact.
  let state = seed
  return (sides: number) => {
    state = (state * 48_271) % 2_147_483_647
    return state % sides
  }
}

it('always leaves something to pay, in whole fen, whatever is picked', () => {
  for (let seed = 1; seed <= 500; seed++) {
    const roll = dice(seed)
    const amount = 1 + roll(5000)
    const groups = Array.from({ length: 1 + roll(3) }, (_, subject) => {
      // Discounts run from 0.01 to 3000 fen, against amounts of 1 to 5000, so both parts of a fen
      // and excessive picks occur.
      const usable = Array.from({ length: 1 + roll(4) }, (_, at) => coupon(`${subject}${at}`, (1 + roll(300_000)) / 100))
      return group(`${subject}`, usable, roll(3) ? usable[roll(usable.length)].id : '')
    })
    const settled = reconcileCouponGroups(groups, amount)
    // A second pass must change nothing, or groups would shift each time they are reconciled.
    expect(reconcileCouponGroups(settled, amount), `seed ${seed}`).toEqual(settled)
    for (const [at, one] of settled.entries()) {
      // Only one group changes its pick at a time, because each limit is reckoned with the picks
      // of the others as they stand.
      for (const selectedId of ['', ...usableIds(one)]) {
        const mix = settled.map((other, index) => (index === at ? { ...other, selectedId } : other))
        const toPay = reportOf(mix).reduce((left, { discountAmount = 0 }) => left - discountAmount, amount)
        expect(Number.isInteger(toPay) && toPay > 0, `seed ${seed}, coupon ${selectedId}`).toBe(true)
      }
    }
  }
})
