/*
 * Defines the coupon activities on offer and the coupons that a wallet starts with. Each entry of
 * `made` states only what sets it apart, partly through shared presets, and `activities` lays it
 * over the defaults in `usual`. A held coupon points to its activity by id and carries its own
 * dates, so one activity can stand in a wallet several times.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { CouponDiscountType, CouponItemFilterType, CouponItemType, CouponReduceCap, CouponSubject, CouponTargetType } from '../../src/core/enums/coupon'
import { dateTime, dayFromToday } from '../lib/dates'
import type { CouponTerms } from './discount'

export interface Activity extends CouponTerms {
  activityId: string
  activityName: string
  subjectId: string
  subjectName: string
  startTime: string
  endTime: string
  description: string
  returnActivityStock: 0 | 1
  /** Coupons left to claim. */
  stock: number
  /** What a user may have of it. */
  perUser: number
  /** Only for members, or for users with a verified identity. */
  limit?: 'member_limit' | 'real_name_limit'
  /**
   * JSON text of a list of key and value pairs, not a plain address.
   */
  publicCouponUrl: string
}

/**
 * Ends at the last second of the day unless a time is given, so an end date includes that whole
 * day; starts pass midnight instead.
 */
const day = (days: number, time = '23:59:59') => `${dayFromToday(days)} ${time}`

/**
 * Holds for any activity that doesn't say otherwise: no minimum, all items, one per user. The
 * dates are worked out once, when the module loads. The spread into `activities` is shallow, so
 * the two empty arrays are shared between activities and mustn't be changed in place. `1 as const`
 * keeps the type from widening to number, which `Activity` wouldn't accept.
 */
const usual = {
  discountConditions: 0,
  maxReducedAmount: CouponReduceCap.noUp as number,
  itemType: CouponItemType.platform as number,
  itemFilterType: CouponItemFilterType.all as number,
  activityItemList: [] as { businessId: string }[],
  itemIds: [] as string[],
  applyRange: 'on,off',
  subjectId: CouponSubject.platform as string,
  subjectName: '',
  startTime: day(-30, '00:00:00'),
  endTime: day(60),
  description: '每笔订单限用一张平台优惠券，可与商家优惠券同时使用。',
  returnActivityStock: 1 as const,
  stock: 200,
  perUser: 1,
  publicCouponUrl: JSON.stringify([{ key: String(CouponTargetType.CouponRangePage), value: '' }]),
}

type Made = Pick<Activity, 'activityId' | 'activityName' | 'discountType' | 'discountAmount'> & Partial<Activity>

const { fullReduction, reduction, discount } = CouponDiscountType
/**
 * Narrows by kind of business through `activityItemList`, whereas the merchant presets below
 * narrow through `itemIds`.
 */
const scenicOnly = {
  itemFilterType: CouponItemFilterType.whiteList,
  activityItemList: [{ businessId: String(BusinessType.Scenic) }],
}
const foodOnly = {
  itemFilterType: CouponItemFilterType.whiteList,
  activityItemList: [{ businessId: String(BusinessType.Foods) }],
}
const ofHuangguoshu = {
  subjectId: '711001',
  subjectName: '黄果树瀑布旅游服务有限公司',
  itemType: CouponItemType.merchant,
  itemFilterType: CouponItemFilterType.whiteList,
  itemIds: ['711001'],
}
/**
 * Takes over the merchant type and white list. The subject id and `itemIds` name the same merchant
 * here, so they have to change together.
 */
const ofTianhetan = { ...ofHuangguoshu, subjectId: '711016', subjectName: '天河潭旅游服务有限公司', itemIds: ['711016'] }

/**
 * Amounts are in hundredths of a yuan: 满100减20 has a condition of 10000 and an amount of 2000. For
 * the `discount` type the amount is the Chinese rate instead, 8.5 for 85 percent of the price.
 * Presets are spread before any field that departs from them: 5013 keeps the merchant as its
 * subject but replaces the item type and `itemIds` with those of a shop, which would be lost if
 * the preset came last.
 */
const made: Made[] = [
  { activityId: '5001', activityName: '冬游贵州满100减20', discountType: fullReduction, discountAmount: 2000, discountConditions: 10_000 },
  { activityId: '5002', activityName: '景区门票5元立减券', discountType: reduction, discountAmount: 500, ...scenicOnly },
  { activityId: '5003', activityName: '景区门票8.5折券', discountType: discount, discountAmount: 8.5, maxReducedAmount: 1500, ...scenicOnly },
  { activityId: '5004', activityName: '黄果树满200减30', discountType: fullReduction, discountAmount: 3000, discountConditions: 20_000, ...ofHuangguoshu },
  { activityId: '5005', activityName: '黄果树9折券', discountType: discount, discountAmount: 9, ...ofHuangguoshu },
  { activityId: '5006', activityName: '天河潭10元券', discountType: reduction, discountAmount: 1000, ...ofTianhetan },
  { activityId: '5007', activityName: '酒店民宿满300减50', discountType: fullReduction, discountAmount: 5000, discountConditions: 30_000, itemFilterType: CouponItemFilterType.whiteList, activityItemList: [{ businessId: '2' }, { businessId: '3' }] },
  { activityId: '5008', activityName: '游客中心现场购票券', discountType: reduction, discountAmount: 800, applyRange: 'off', returnActivityStock: 0 },
  { activityId: '5009', activityName: '黄金会员满50减15', discountType: fullReduction, discountAmount: 1500, discountConditions: 5000, limit: 'member_limit' },
  { activityId: '5010', activityName: '实名用户满60减12', discountType: fullReduction, discountAmount: 1200, discountConditions: 6000, limit: 'real_name_limit' },
  { activityId: '5011', activityName: '全场满80减10', discountType: fullReduction, discountAmount: 1000, discountConditions: 8000, perUser: 3 },
  { activityId: '5012', activityName: '周末快闪9.9元券', discountType: reduction, discountAmount: 990, stock: 0 },
  { activityId: '5013', activityName: '黄果树学生票立减8元', discountType: reduction, discountAmount: 800, ...ofHuangguoshu, itemType: CouponItemType.shop, itemIds: ['100103'] },
  { activityId: '5014', activityName: '来一锅酸汤 满80减15', discountType: fullReduction, discountAmount: 1500, discountConditions: 8000, ...foodOnly },
  { activityId: '5015', activityName: '早餐立减3元', discountType: reduction, discountAmount: 300, perUser: 2, ...foodOnly },
]

/**
 * The activity's own fields win: 5011 gets 3 per user in place of 1, while 5002 names no condition
 * and keeps 0.
 */
export const activities: Activity[] = made.map((activity) => ({ ...usual, ...activity }))

/**
 * The dates here belong to the single coupon and are separate from the start and end of its
 * activity.
 */
export interface Held {
  activityId: string
  from: string
  until: string
  /** Why its issuer has voided it. */
  voided?: string
  /**
   * Can't be told from the dates: the used coupon of 5002 still has 20 days to run.
   */
  isUsed?: boolean
}

/**
 * Worked out at each call, unlike the dates in `usual`. The first seven coupons pass 10 + at * 3,
 * so they run out 10, 13, 16 and so on up to 28 days from today, which gives the wallet a spread
 * of end dates.
 */
const until = (days: number) => ({ from: dateTime(), until: day(days) })

/** What everybody has in the wallet from the start. */
export const firstCoupons = (): Held[] => [
  ...['5001', '5002', '5003', '5004', '5005', '5006', '5007'].map((activityId, at) => ({ activityId, ...until(10 + at * 3) })),
  { activityId: '5008', ...until(30) },
  { activityId: '5011', from: day(7, '00:00:00'), until: day(30) },
  { activityId: '5001', from: day(-60, '00:00:00'), until: day(-2) },
  { activityId: '5002', from: day(-40, '00:00:00'), until: day(20), isUsed: true },
  { activityId: '5011', from: day(-5, '00:00:00'), until: day(20), voided: '活动提前结束，优惠券由平台统一作废' },
]
