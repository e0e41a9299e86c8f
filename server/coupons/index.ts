/*
 * Answers the coupon requests: what can be claimed, claiming itself, and what a person holds or
 * can use for given goods. A claim passes `refusalOf`, raises the per-world count in `claimed` and
 * adds a coupon to the caller's wallet; stock is worked out from that count, so the two writes
 * belong together. The reading routes turn wallet entries into records through `heldRecord` and
 * activities through `claimableRecord`, both built on `termsOf`. Status and remaining stock are
 * computed anew for each answer.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { CouponActivityStatus, CouponDiscountType, CouponItemFilterType, CouponItemType, CouponSortType, CouponUseStatus } from '../../src/core/enums/coupon'
import { fail, ok } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { encrypted } from '../lib/encrypted'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn, visitor } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { activities, type Activity } from './activities.data'
import { covers, type Line } from './discount'
import { goodsOf, shopsOf } from './range'
import { addTo, offerOf, useStatusOf, walletOf, type Coupon } from './wallet'

/** Coupons of the platform and of merchants: claiming, keeping, using. */
export const coupons = service()

/**
 * Claims so far by activity id; an id without an entry counts as zero.
 */
const claimed = perWorld(() => new Map<string, number>())

/**
 * With a stock of 100 and 3 claims, 97 are left. Coupons that a new wallet starts with bypass
 * `claimed`, so they don't lower this.
 */
const stockOf = (world: World, { activityId, stock }: Activity) => stock - (claimed(world).get(activityId) ?? 0)

/**
 * Drops four fields by name and passes on the rest, so a field newly added to `Activity` reaches
 * the app unless it is listed here too.
 */
export const termsOf = ({ itemIds: _items, stock: _stock, perUser: _perUser, limit: _limit, ...terms }: Activity) => terms

/**
 * The `id` set after the spread is that of the coupon in the wallet, while `activityId` still
 * points to the activity. The status is as of this call, so a record kept for later can go stale.
 */
export const heldRecord = (coupon: Coupon) => {
  const { id, activity, from, until, voided = '' } = coupon
  const { returnActivityStock, applyRange } = activity
  return {
    ...termsOf(activity),
    id,
    couponStartDate: from,
    couponEndDate: until,
    useStatus: useStatusOf(coupon),
    cancelDesc: voided,
    activityLimitConfigDto: { returnActivityStock, applyRange },
  }
}

/**
 * Here `id` is the activity's, as nobody holds a coupon yet. The end of the batch is counted from
 * today and so moves on with each day.
 */
const claimableRecord = (world: World, activity: Activity) => ({
  ...termsOf(activity),
  id: activity.activityId,
  currentBatchStock: stockOf(world, activity),
  currentBatchEndTime: `${dayFromToday(5)} 23:59:59`,
})

/** The deepest discount comes first: the checkout offers it by itself. */
function usableGroups(world: World, person: Person, lines: Line[]) {
  // Used, voided and expired coupons end up in neither of the two lists.
  const mine = walletOf(world, person).filter((coupon) => useStatusOf(coupon) === CouponUseStatus.unused)
  const shops = new Set(lines.map(({ shopId }) => String(shopId)))
  // The group '0' is there even when it is empty. Any other subject needs an unused coupon and a
  // line whose `shopId` equals the subject's id; ids are compared as text because a body may bring
  // them as numbers.
  const subjects = ['0', ...new Set(mine.map(({ activity }) => activity.subjectId).filter((id) => shops.has(id)))]
  return subjects.map((subjectId) => {
    // Each coupon is weighed alone against all the lines; `deductionsFor` checks how several go
    // together.
    const offers = mine
      .filter(({ activity }) => activity.subjectId === subjectId)
      .map((coupon) => ({ record: heldRecord(coupon), offer: offerOf(coupon, lines) }))
    // Only a successful offer has the key `discount`, which tells the two shapes apart. The price
    // given here may still hold a fraction of a fen.
    const usable = offers.flatMap(({ record, offer }) =>
      'discount' in offer ? [{ ...record, discountPrice: offer.discount, meetFlag: true, unMeetReasonList: [] }] : [],
    )
    const unusable = offers.flatMap(({ record, offer }) =>
      'discount' in offer ? [] : [{ ...record, discountPrice: 0, meetFlag: false, unMeetReasonList: [offer] }],
    )
    return {
      subjectId,
      subjectName: offers[0]?.record.subjectName ?? '',
      usableUserCouponDtoList: usable.sort((a, b) => b.discountPrice - a.discountPrice),
      unUsableUserCouponDtoList: unusable,
    }
  })
}

coupons.post('/queryUsableCoupon', signedIn, needs('commodityList'), async (call) => {
  const { commodityList = [] } = await bodyOf<{ commodityList: Line[] }>(call)
  // Amounts may arrive as text; they become numbers before any sum is made.
  const lines = commodityList.map((line) => ({ ...line, price: Number(line.price), number: Number(line.number) }))
  return ok(call, usableGroups(call.var.world, call.var.person, lines))
})

/**
 * A visitor who isn't signed in may always see more. For others, each coupon of the activity
 * counts, even a used, voided or expired one: with `perUser` 1, a single claim closes the activity
 * for good.
 */
const mayHaveMore = (person: Person | undefined, world: World, { activityId, perUser }: Activity) =>
  !person || walletOf(world, person).filter((coupon) => coupon.activityId === activityId).length < perUser

/** What the caller can claim. */
export function claimableFor(call: Call, isWanted: (activity: Activity) => boolean) {
  const { world } = call.var
  const person = visitor(call)
  // Neither stock nor `limit` is looked at here, so a sold-out or members-only activity stays
  // listed unless `isWanted` drops it; `refusalOf` gives the reason when it is claimed.
  return activities
    .filter((activity) => isWanted(activity) && mayHaveMore(person, world, activity))
    .map((activity) => claimableRecord(world, activity))
}

coupons.post('/queryCanReceiveCouponList', needs('publicCouponFlag'), async (call) => {
  const { subjectId, commodityLevel, status } = await bodyOf<{ subjectId: string; commodityLevel: Line; status: number }>(call)
  // A condition that the body leaves out lets everything pass. The comparison with zero binds
  // first: the running status wants activities with stock left, any other non-zero status those
  // without. `covers` reads just the ids of the goods, so their price and number don't matter.
  const isWanted = (activity: Activity) =>
    (subjectId === undefined || activity.subjectId === String(subjectId)) &&
    (!commodityLevel || covers(activity, commodityLevel)) &&
    (!status || stockOf(call.var.world, activity) > 0 === (Number(status) === CouponActivityStatus.running))
  return ok(call, claimableFor(call, isWanted))
})

/** Why this user gets none; business refusals are no failures of the call. */
function refusalOf(world: World, person: Person, activity: Activity): { failCode: string; failMsg: string } | undefined {
  // The first reason that applies is the one told: limits on who may claim, then stock, then the
  // person's own count. The name of the limit serves as the fail code as well.
  if (activity.limit === 'member_limit' && !person.memberInfoVO.currentGrade) {
    return { failCode: activity.limit, failMsg: '该优惠券仅限会员领取，请先开通会员' }
  }
  if (activity.limit === 'real_name_limit' && !person.identityAuthVO.serialNo) {
    return { failCode: activity.limit, failMsg: '该优惠券仅限实名用户领取，请先完成实名认证' }
  }
  if (stockOf(world, activity) <= 0) return { failCode: 'stock_limit', failMsg: '来晚了，优惠券已抢完' }
  if (!mayHaveMore(person, world, activity)) return { failCode: 'user_limit', failMsg: '您已领取过该优惠券' }
  return undefined
}

/**
 * Nothing is awaited between the check and the two writes, so two requests in one process can't
 * both take the last coupon. An `await` in between would allow that.
 */
function claim(world: World, person: Person, activity: Activity) {
  const refusal = refusalOf(world, person, activity)
  if (refusal) return { ...refusal, successNum: 0 }
  claimed(world).set(activity.activityId, (claimed(world).get(activity.activityId) ?? 0) + 1)
  // Valid at once and up to the last second of the day 30 days from now. `useStatusOf` compares
  // these times as text, so their format must match that of `dateTime`.
  const held = { activityId: activity.activityId, from: dateTime(), until: `${dayFromToday(30)} 23:59:59` }
  addTo(walletOf(world, person), person.userId, held)
  return { failCode: '', failMsg: '', successNum: 1 }
}

/**
 * Gives undefined for an unknown id; the routes turn that into a failed call.
 */
const activityAsked = async (call: Call) => {
  const { activityId } = await bodyOf<{ activityId: string }>(call)
  return activities.find((activity) => activity.activityId === String(activityId))
}

coupons.post('/receiveCoupon', signedIn, encrypted, needs('activityId'), async (call) => {
  const activity = await activityAsked(call)
  return activity ? ok(call, claim(call.var.world, call.var.person, activity)) : fail(call, '活动不存在或已结束')
})

/** A decorated widget gives what it holds in one tap. */
coupons.post('/batchReceiveCoupon', signedIn, encrypted, needs('firstSceneId', 'secondSceneId'), (call) => {
  // Activities with a limit are left out beforehand; the others are claimed one after another. A
  // refusal adds 0: of five open activities, with two already held and one sold out, `successNum`
  // is 2.
  const results = activities.filter(({ limit }) => !limit).map((activity) => claim(call.var.world, call.var.person, activity))
  const successNum = results.reduce((sum, result) => sum + result.successNum, 0)
  if (!successNum) return fail(call, '您已领取过全部优惠券')
  // The app shows this message itself.
  return call.json({ code: 200, msg: `领取成功，${successNum}张券已放入卡包`, data: { failCode: '', failMsg: '', successNum } })
})

coupons.post('/queryCouponDetail', needs('activityId'), async (call) => {
  const activity = await activityAsked(call)
  if (!activity) return fail(call, '优惠券不存在')
  const { discountAmount, discountConditions, maxReducedAmount } = activity
  // Batches are dated around today, so the second one, from 4 days ago to 5 days ahead, is the
  // current one on any day. Its end matches `currentBatchEndTime`.
  return ok(call, {
    ...claimableRecord(call.var.world, activity),
    discountConfigList: [{ discountAmount, discountConditions, maxReducedAmount }],
    inventoryLimitType: 2,
    inventoryList: [
      { batchName: '第一批', batchStatus: 1, batchStartTime: `${dayFromToday(-10)} 10:00:00`, batchEndTime: `${dayFromToday(-5)} 23:59:59` },
      { batchName: '第二批', batchStatus: 2, batchStartTime: `${dayFromToday(-4)} 10:00:00`, batchEndTime: `${dayFromToday(5)} 23:59:59` },
      { batchName: '第三批', batchStatus: 3, batchStartTime: `${dayFromToday(6)} 10:00:00`, batchEndTime: `${dayFromToday(15)} 23:59:59` },
    ],
  })
})

coupons.post('/queryUserCouponDetail', signedIn, needs('userCouponId'), async (call) => {
  const { userCouponId } = await bodyOf<{ userCouponId: string }>(call)
  // Searches the caller's own wallet only.
  const coupon = walletOf(call.var.world, call.var.person).find(({ id }) => id === String(userCouponId))
  return coupon ? ok(call, heldRecord(coupon)) : fail(call, '优惠券不存在')
})

interface WalletQuery {
  pageNum: number
  pageSize: number
  useStatusList: number[]
  sortType: number
  businessIdList: string[]
}

/** Merchants with coupons of their own sell tickets. */
export const isFor = ({ itemFilterType, itemType, activityItemList }: Activity, business: unknown): boolean => {
  if (itemFilterType === CouponItemFilterType.all) return true
  const businesses = itemType === CouponItemType.platform ? activityItemList.map(({ businessId }) => businessId) : [String(BusinessType.Scenic)]
  return businesses.includes(String(business))
}

type HeldRecord = ReturnType<typeof heldRecord>

/** Of coupons with an amount, or with a rate, the best first; the others follow. */
const byValue = (isRate: boolean) => {
  // Larger is better, so a rate is turned round: 8.5 is worth 1.5 and 7 is worth 3, which puts 7
  // first. Coupons of the other kind are worth 0 and keep their order among themselves.
  const worth = ({ discountType, discountAmount }: HeldRecord) =>
    (discountType === CouponDiscountType.discount) === isRate ? (isRate ? 10 - discountAmount : discountAmount) : 0
  return (a: HeldRecord, b: HeldRecord) => worth(b) - worth(a)
}

/**
 * For a sort type without an entry, `sort` gets no comparator; plain objects then all compare as
 * the same text and stay in wallet order.
 */
const orders: Record<number, (a: HeldRecord, b: HeldRecord) => number> = {
  // Ids in one wallet share a prefix and end in a padded running number, so the greater text is
  // the later coupon.
  [CouponSortType.new]: (a, b) => b.id.localeCompare(a.id),
  [CouponSortType.toExpired]: (a, b) => a.couponEndDate.localeCompare(b.couponEndDate),
  [CouponSortType.amount]: byValue(false),
  [CouponSortType.discount]: byValue(true),
}

coupons.post('/queryUserCouponPage', signedIn, needs('publicCouponFlag', 'sortType', 'useStatusList'), async (call) => {
  const { pageNum = 1, pageSize = 10, useStatusList = [], sortType = 0, businessIdList = [] } = await bodyOf<WalletQuery>(call)
  const wanted = useStatusList.map(Number)
  // The status is filtered after the mapping because only the record has it. Filtering also makes
  // a new array, so sorting leaves the live wallet untouched. An empty list of businesses or
  // statuses means no restriction.
  const records = walletOf(call.var.world, call.var.person)
    .filter(({ activity }) => !businessIdList.length || businessIdList.some((business) => isFor(activity, business)))
    .map(heldRecord)
    .filter(({ useStatus }) => wanted.length === 0 || wanted.includes(useStatus))
    .sort(orders[sortType])
  return ok(call, listed(records, pageNum, pageSize))
})

function listed<Item>(list: Item[], page: unknown, size: unknown) {
  // Missing, zero or non-numeric values fall back to page 1 and 10 items. Page 3 of 23 items is
  // slice 20 to 30: 3 items, and no next page since 30 is not below 23.
  const [current, limit] = [Number(page) || 1, Number(size) || 10]
  const recordList = list.slice((current - 1) * limit, current * limit)
  return { recordList, totalCount: list.length, currentCount: recordList.length, hasNextPage: current * limit < list.length }
}

/** Goods and shops that a coupon is good for. */
const range =
  (entriesOf: (activity: Activity) => unknown[]) =>
  (call: Call): Response => {
    // `couponId` is matched with an activity's id, not with that of a held coupon. An unknown one
    // gives an empty page rather than a failure.
    const { couponId, page, pageSize } = call.req.query()
    const activity = activities.find(({ activityId }) => activityId === couponId)
    return ok(call, withAddresses(call, listed(activity ? entriesOf(activity) : [], page, pageSize)))
  }

coupons.get('/queryCouponProductScope', needs('couponId'), range(goodsOf))
coupons.get('/queryCouponStoreScope', needs('couponId'), range(shopsOf))
