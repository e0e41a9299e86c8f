/*
 * Answers the widgets of a decorated page with their lists, read from sample data. A request
 * usually narrows its source by topic, falls back to the whole list when nothing matches, is
 * marked with what the visitor liked or kept, and is cut to a page last. Ordering and ranking come
 * before the cut, so places run on from one page to the next. Most answers then pass through
 * withAddresses; projects and coupons go straight to ok.
 */
import { CouponUseStatus } from '../../src/core/enums/coupon'
import { heldRecord } from '../coupons'
import { activities } from '../coupons/activities.data'
import { useStatusOf, walletOf } from '../coupons/wallet'
import { foodBoards } from '../food/boards'
import { fail, ok, pageOf } from '../lib/answers'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { visitor } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { articles } from './articles'
import { allGoods, selection, type Goods } from './goods'
import { markedGoods, markedStories } from './marks'
import { projects } from './projects'
import { stories } from './stories'

/** What the widgets of a page list. A widget or a tab without a topic of its own gets everything. */
export const lists = service()
lists.route('/', foodBoards)

const { hypot, round } = Math

/** Metres, near enough for a province. */
function distanceTo({ latitude, longitude }: Goods, from: { latitude?: unknown; longitude?: unknown }): number | undefined {
  // The test is for falsy values, so an empty string or a 0 counts as no position, just like a
  // missing one.
  if (!from.latitude || !from.longitude) return undefined
  // Treats the ground as flat, with a degree of longitude shorter than one of latitude: 0.1
  // degrees north gives 11100, 0.1 degrees east gives 9879. Query values arrive as text, hence
  // Number.
  return round(hypot(latitude - Number(from.latitude), (longitude - Number(from.longitude)) * 0.89) * 111_000)
}

/**
 * The fallback hands out allGoods itself, not a copy, so callers must build new arrays instead of
 * sorting or changing this one.
 */
export const goodsFor = (topic?: string): Goods[] => {
  const chosen = selection(topic)
  return chosen.length ? chosen : allGoods
}

/** Some lists come as `data`, others as `records`. */
const asData = <Item>(list: Item[], { pageNo, pageSize }: Record<string, string>) => {
  const { records, total } = pageOf(list, pageNo, pageSize)
  return { data: records, total }
}

const answer = (call: Call, data: unknown) => ok(call, withAddresses(call, data))

// Marking comes first because it looks up bizType, which the mapping then renames; extInfo leaves
// as JSON text.
lists.get('/queryDefaultProductFalls', (call) =>
  answer(
    call,
    asData(
      markedGoods(call, allGoods).map(({ bizType, extInfo, ...goods }) => ({ ...goods, businessType: bizType, extInfo: JSON.stringify(extInfo) })),
      call.req.query(),
    ),
  ),
)

/** Stories of the region come first. */
lists.get('/queryDefaultPlayStrategy', needs('areaCode'), (call) => {
  const { areaCode } = call.req.query()
  const isNear = ({ regionCode }: (typeof stories)[number]) => regionCode === areaCode
  // Two filters keep the given order inside both groups: regions A, B, A, C asked for A become A,
  // A, B, C.
  const sorted = [...stories.filter(isNear), ...stories.filter((story) => !isNear(story))]
  return answer(call, asData(markedStories(call, sorted), call.req.query()))
})

lists.get('/queryDecorationPlayStrategy', (call) => {
  const { contentTag, contentId, tagId } = call.req.query()
  const about = (topic?: string) => stories.filter(({ topics }) => topics.includes(topic ?? ''))
  // One topic counts, the first that is not empty: with both tagId and contentTag given,
  // contentTag is ignored.
  const chosen = about(tagId || contentTag || contentId)
  return answer(call, asData(markedStories(call, chosen.length ? chosen : stories), call.req.query()))
})

lists.get('/queryProjectList', (call) => {
  const { category, cityCode, pageNo, pageSize } = call.req.query()
  // The category must match exactly, while a missing or empty cityCode lets projects of any city
  // through.
  const found = projects.filter((project) => project.category === category && (!cityCode || project.cityCode === cityCode))
  return ok(call, pageOf(found, pageNo, pageSize))
})

lists.get('/getProjectDetail', needs('projectId'), (call) => ok(call, projects.find(({ id }) => id === call.req.query('projectId'))))

const reasons = ['一周内订的人最多', '老客人回头率第一', '冬天去正好', '带孩子也轻松', '比门市价低']

/**
 * Figures follow from the place in the list, so this must run before paging. The second place has
 * index 1 and gets sales 1760 and hot 19356; a minPrice of 150 gives 1.875, rounded to 2, so
 * maxPrice is 200. The sixth place gets the first reason again.
 */
const boardOf = (topic: string, from: object) =>
  goodsFor(topic).map((goods, index) => ({
    ...goods,
    reason: reasons[index % reasons.length],
    maxPrice: goods.minPrice && Math.round(goods.minPrice / 80) * 100,
    sales: 1890 - index * 130,
    hot: 23_456 - index * 4100,
    distance: distanceTo(goods, from),
  }))

lists.post('/queryLeaderBoardList', needs('decorationId', 'contentId', 'contentTags'), async (call) => {
  // What is left over in from may hold other fields too; distanceTo reads just the coordinates.
  const { contentTags = [], pageSize = 3, ...from } = await bodyOf<{ contentTags: string[]; pageSize: number }>(call)
  return answer(
    call,
    contentTags.map((thirdSceneId) => ({ thirdSceneId, productInfoList: boardOf(thirdSceneId, from).slice(0, pageSize) })),
  )
})

lists.get('/pageQueryLeaderBoardList', needs('decorationId', 'contentId'), (call) => {
  const { contentTag = '', pageNo, pageSize, ...from } = call.req.query()
  return answer(call, pageOf(boardOf(contentTag, from), pageNo, pageSize))
})

/** Tab of a coupon wallet to its activities. */
const couponTabs = {
  'coupon-all': ['5011', '5001', '5009', '5010', '5012'],
  'coupon-scenic': ['5002', '5003', '5004', '5013'],
  'coupon-stay': ['5007'],
}

lists.get('/queryDecorationCouponList', needs('firstSceneId', 'secondSceneId'), (call) => {
  const { world } = call.var
  const person = visitor(call)
  // Without a visitor the wallet counts as empty, so the coupons are still listed, without
  // userCouponInfoVO.
  const mine = person ? walletOf(world, person).filter((coupon) => useStatusOf(coupon) === CouponUseStatus.unused) : []
  const records = Object.entries(couponTabs).flatMap(([thirdSceneId, ids]) =>
    activities
      .filter(({ activityId }) => ids.includes(activityId))
      .map(({ activityId, activityName, discountType, discountAmount, discountConditions, endTime }) => {
        // Used coupons were filtered out above, so an activity whose coupon is spent looks the
        // same as one not yet claimed.
        const held = mine.find((coupon) => coupon.activityId === activityId)
        return {
          couponId: activityId,
          couponName: activityName,
          couponType: discountType,
          couponAmount: discountAmount,
          meetPrice: discountConditions,
          endTime,
          thirdSceneId,
          userCouponInfoVO: held && heldRecord(held),
        }
      }),
  )
  return ok(call, records)
})

lists.get('/getArticleDetail', needs('articleId'), (call) => {
  const article = articles.find(({ articleId }) => articleId === call.req.query('articleId'))
  return article ? answer(call, article) : fail(call, '文章不存在或已下架')
})
