/*
 * Keeps each person's coupons per world and decides what they are worth to an order. An order
 * first calls `deductionsFor`, which throws a `Refusal` for a choice that no longer holds, and
 * then `holdCoupons` with the same deductions. Status is derived from the coupon's marks and the
 * clock on each reading.
 */
import { CouponUnmetReason, CouponUseStatus } from '../../src/core/enums/coupon'
import { Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { activities, firstCoupons, type Activity, type Held } from './activities.data'
import { discountOn, type Line, type Unmet } from './discount'

export interface Coupon extends Held {
  id: string
  activity: Activity
  /** The order that took it; a coupon is free again when its order no longer holds it. */
  isHeld?: () => boolean
}

const wallets = perWorld(() => new Map<string, Coupon[]>())

const activityOf = (id: string) => activities.find(({ activityId }) => activityId === id)

/**
 * The first call for a person creates the wallet and fills it with the starting coupons. Callers
 * get the live array: what `addTo` pushes or `voidCoupons` marks is seen by all later calls.
 */
export function walletOf(world: World, { userId }: Person): Coupon[] {
  const known = wallets(world).get(userId)
  if (known) return known
  const coupons: Coupon[] = []
  wallets(world).set(userId, coupons)
  for (const held of firstCoupons()) addTo(coupons, userId, held)
  return coupons
}

export function addTo(coupons: Coupon[], userId: string, held: Held): void {
  const activity = activityOf(held.activityId)
  // An unknown activity adds nothing, silently. A user id ending in 123456 gives the third coupon
  // the id 1234560003; as the number comes from the length, removing coupons would make ids
  // repeat.
  if (activity) coupons.push({ ...held, activity, id: `${userId.slice(-6)}${String(coupons.length + 1).padStart(4, '0')}` })
}

/**
 * Order matters: used beats voided, and voided beats expired. A coupon that hasn't started yet
 * still counts as unused; `offerOf` turns it down.
 */
export function useStatusOf({ voided, isUsed, isHeld, until }: Coupon): number {
  if (isUsed || isHeld?.()) return CouponUseStatus.used
  if (voided) return CouponUseStatus.lapse
  return until < dateTime() ? CouponUseStatus.expired : CouponUseStatus.unused
}

/** What it takes off these goods now, or why it doesn't. */
export function offerOf({ from, activity }: Coupon, lines: Line[]): { discount: number } | Unmet {
  if (from > dateTime()) return { unMeetCode: CouponUnmetReason.useTime, unMeetMsg: `${from.slice(0, 16)}起可用` }
  return discountOn(activity, lines)
}

export interface ChosenCoupon {
  couponId: string
  userCouponId: string
  /** Fen, as the buyer saw it. */
  discountAmount: number
}

export interface Deduction {
  coupon: Coupon
  /** Whole fen. */
  amount: number
}

/** Checks what a buyer chose; `holdCoupons` then keeps it for the order. */
export function deductionsFor(world: World, person: Person, lines: Line[], chosen: ChosenCoupon[]): Deduction[] {
  const deductions = chosen.map(({ couponId, userCouponId, discountAmount }) => {
    const coupon = walletOf(world, person).find(({ id }) => id === String(userCouponId))
    if (!coupon || coupon.activityId !== String(couponId) || useStatusOf(coupon) !== CouponUseStatus.unused) {
      throw new Refusal('所选优惠券已失效，请重新选择')
    }
    const offer = offerOf(coupon, lines)
    if ('unMeetMsg' in offer) throw new Refusal(`优惠券不可用：${offer.unMeetMsg}`)
    // 999 fen at a rate of 8.5 give 149.85, so the buyer must have sent 149.
    const amount = Math.floor(offer.discount)
    if (amount !== Number(discountAmount)) throw new Refusal('优惠金额已变更，请重新选择优惠券')
    return { coupon, amount }
  })
  const subjects = new Set(deductions.map(({ coupon }) => coupon.activity.subjectId))
  // Choosing one coupon twice is caught here too, as its subject repeats.
  if (subjects.size < deductions.length) throw new Refusal('同一商家的优惠券每单限用一张')
  const total = lines.reduce((sum, { price, number }) => sum + price * number, 0)
  // Each coupon stays below the goods it covers, yet several together could reach the total.
  if (deductions.length > 0 && sumOf(deductions) >= total) throw new Refusal('优惠金额需小于订单金额')
  return deductions
}

export const sumOf = (deductions: Deduction[]) => deductions.reduce((sum, { amount }) => sum + amount, 0)

/** As orders tell them. */
export const usedCoupons = (deductions: Deduction[]) =>
  deductions.map(({ coupon: { id, activity }, amount }) => ({
    id,
    subjectId: activity.subjectId,
    subjectName: activity.subjectName,
    couponName: activity.activityName,
    actualDiscountAmount: amount,
  }))

/**
 * Stores a question, not a flag: once `isHeld` answers false, the coupon is free without further
 * work.
 */
export function holdCoupons(deductions: Deduction[], isHeld: () => boolean): void {
  for (const { coupon } of deductions) coupon.isHeld = isHeld
}

export function voidCoupons(world: World, person: Person, chosen: ChosenCoupon[], reason: string): void {
  for (const { userCouponId } of chosen) {
    const coupon = walletOf(world, person).find(({ id }) => id === String(userCouponId))
    // The reason later shows as `cancelDesc`.
    if (coupon) coupon.voided = reason
  }
}
