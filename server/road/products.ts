/*
 * Answers the lists of routes, with their searches and recommendations, and all that a route's own
 * page shows. Lists filter the fixed route data, sort and page it, and shape each hit with row.
 * The page of a single route starts from the same row and adds scores, rules, prices and texts, so
 * both agree on the common fields. Calls for one route go through routeAsked, which refuses an
 * unknown id.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import {
  ExpireSetting,
  ProductAuthedFlag,
  ProductBusinessTypeId,
  RoutePurchaseLimitType,
  RouteRecommendation,
  RouteSortType,
} from '../../src/core/enums/route'
import { isKept } from '../favourites/kept'
import { okErrorCode, pageOf, Refusal } from '../lib/answers'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { rateOf } from './evaluations'
import { calendarOf, childPriceOf, coverOf, departuresOf, labelsOf, needUseDateOf } from './facts'
import { findRoute, tourRoutes, type TourRoute } from './routes.data'
import { tripOf } from './trips'

/** What lists and pages of routes read. */
export const productCalls = service()

const answer = (call: Call, data: unknown) => okErrorCode(call, withAddresses(call, data))

/**
 * The part that lists and the page of a route have in common. What calendarOf adds depends on the
 * route: without dates there is no reportUserDate.
 */
const row = (route: TourRoute) => ({
  id: route.id,
  name: route.name,
  productCoverUrl: coverOf(route),
  rate: route.rate,
  categoryName: route.category,
  labels: labelsOf(route),
  lowestPrice: route.price,
  currentPrice: route.price,
  ...calendarOf(route),
})

/**
 * Tests by kind of recommendation, used by the recommendations and, through categoryType, by the
 * searches. They are handed straight to filter, so the second argument is the position in
 * tourRoutes; custom takes positions 0, 3, 6 and so on.
 */
const recommended: Partial<Record<string, (route: TourRoute, at: number) => boolean>> = {
  [RouteRecommendation.hot]: ({ sold }) => sold > 1000,
  [RouteRecommendation.boutique]: ({ rate }) => rate >= 4.7,
  [RouteRecommendation.season]: ({ topics, spots }) => topics.includes('winter') || spots.some(({ tags }) => tags.includes('温泉')),
  [RouteRecommendation.red]: ({ spots }) => spots.some(({ city }) => city === '遵义市'),
  [RouteRecommendation.study]: ({ category }) => category === '研学旅行',
  [RouteRecommendation.custom]: (_, at) => at % 3 === 0,
}

productCalls.post('/routeRecommend/list', needs('type'), async (call) => {
  const { type = '', limit } = await bodyOf<{ type: string; limit: number }>(call)
  // An unknown type gives an empty list, not all routes. Without a limit slice keeps everything.
  const chosen = tourRoutes.filter(recommended[type] ?? (() => false)).slice(0, limit)
  return answer(
    call,
    chosen.map((route) => ({
      ...row(route),
      mchId: route.agency.mchId,
      subMchId: route.agency.subMchId,
      isCollect: isKept(call, BusinessType.Route, route.id),
    })),
  )
})

/**
 * Comparisons by sortType: 1 and 2 go by rate, 3 and 4 by trips sold, falling first and rising
 * second.
 */
const orders: Partial<Record<number, (a: TourRoute, b: TourRoute) => number>> = {
  1: (a, b) => b.rate - a.rate,
  2: (a, b) => a.rate - b.rate,
  3: (a, b) => b.sold - a.sold,
  4: (a, b) => a.sold - b.sold,
  [RouteSortType.lowPrice]: (a, b) => a.price - b.price,
  [RouteSortType.highPrice]: (a, b) => b.price - a.price,
}

interface ListQuery {
  pageNo: number
  pageSize: number
  name: string
  sortType: number
  lowestPriceMin: number
  lowestPriceMax: number
  subMchId: string
  categoryType: string
  planDate: string
  travelDays: number[]
}

/**
 * The text that a search by name looks through. Spaces between the parts keep a word from matching
 * across the end of one and the start of the next.
 */
const wordsOf = ({ name, description, keywords, spots }: TourRoute) =>
  [name, description, ...keywords, ...spots.flatMap((spot) => [spot.name, spot.city, spot.address])].join(' ')

/**
 * Shared by the open search and the one for small groups, which narrows it with isOffered.
 * Conditions that are left out let every route pass.
 */
async function pageAsked(call: Call, isOffered = (_route: TourRoute) => true) {
  const query = await bodyOf<ListQuery>(call)
  const { name = '', planDate, travelDays = [], lowestPriceMin = 0, lowestPriceMax = Infinity, categoryType, subMchId } = query
  // The recommendation filter has to stay first, as custom counts positions in the full list. A
  // length of 8 stands for eight days or more: a route of ten days is found under 8. With a
  // planDate, sold-out days drop out because they have no price, and so do routes without a
  // calendar.
  const found = tourRoutes
    .filter(recommended[categoryType ?? ''] ?? (() => true))
    .filter(
      (route) =>
        isOffered(route) &&
        wordsOf(route).includes(name.trim()) &&
        (!subMchId || route.agency.subMchId === String(subMchId)) &&
        (!travelDays.length || travelDays.includes(Math.min(8, route.days))) &&
        (!planDate || departuresOf(route).some((day) => day.canUseDate === planDate && day.currentPrice)) &&
        route.price >= lowestPriceMin &&
        route.price <= lowestPriceMax,
    )
  // A missing or unknown sortType finds no comparison and leaves the routes in their given order.
  const order = orders[Number(query.sortType)]
  // sort works in place, which is harmless here because filter has already made a new array;
  // tourRoutes itself must keep its order.
  const { records, total } = pageOf(order ? found.sort(order) : found, query.pageNo, query.pageSize)
  return { list: records.map(row), total }
}

productCalls.post('/product/coupon/listProduct', async (call) => answer(call, await pageAsked(call)))

productCalls.post('/product/coupon/smallCarGroup', async (call) =>
  answer(call, await pageAsked(call, ({ category }) => category === '小车小团')),
)

// Answers at most ten routes of an agency, while total counts all of them.
productCalls.post('/product/coupon/queryForListBySubMchId', needs('subMchId'), async (call) => {
  const { subMchId } = await bodyOf<{ subMchId: string }>(call)
  const own = tourRoutes.filter(({ agency }) => agency.subMchId === String(subMchId))
  return answer(call, { list: own.slice(0, 10).map(row), total: own.length })
})

async function routeAsked(call: Call): Promise<TourRoute> {
  const route = findRoute((await bodyOf<{ id: string }>(call)).id)
  if (!route) throw new Refusal('商品不存在或已下架')
  return route
}

/** Each kind of goods has rules of its own. */
const rulesOf = ({ special }: TourRoute) =>
  special === 'withoutDates'
    ? { businessTypeId: ProductBusinessTypeId.coupon, returnSet: 2, returnDays: 7, limitType: RoutePurchaseLimitType.order, purchaseQuantiyAtMost: 2 }
    : {
        businessTypeId: ProductBusinessTypeId.ticket,
        aheadDays: 1,
        purchaseQuantiyAtMost: 10,
        limitIdDays: 30,
        limitIdNum: 2,
        returnSet: special === 'soldOut' ? 0 : 1,
        returnDays: 1,
        returnTime: '18:00',
        autoCheckDays: 3,
        expireSetting: ExpireSetting.autoRefund,
      }

productCalls.post('/product/coupon/detailProduct', needs('id'), async (call) => {
  const route = await routeAsked(call)
  const { id, name, price, days, spots, description, agency, sold, special, picture } = route
  // Parts are spread first and single fields follow, so a field written below wins over one of the
  // same name. Prices are in fen: a group saves 10000, and the struck-out price is a quarter
  // higher, 100000 for a price of 80000. Sold-out and expired routes show no stock, others 50.
  return answer(call, {
    ...row(route),
    ...rateOf(route),
    ...rulesOf(route),
    headline: name,
    coverUrl: coverOf(route),
    pictureUrl: [coverOf(route), ...spots.map((spot) => stored(`/ticket/spot/${spot.picture}-2.jpg`))],
    categoryId: '1',
    travelDays: days,
    collagePrice: special === 'forGroups' ? price - 10_000 : null,
    currentSecondPrice: childPriceOf(price),
    originalCost: Math.round(price * 1.25),
    openOriginalCost: true,
    purchasedNumber: sold,
    surplusNum: special === 'soldOut' || special === 'expired' ? 0 : 50,
    mchId: agency.mchId,
    subMchId: agency.subMchId,
    authed: ProductAuthedFlag.no,
    needUseDate: needUseDateOf(route),
    pictureTextInfo: `<p>${description}。</p>${spots.map((spot) => `<p>${spot.story}</p><img src="${stored(`/ticket/spot/${spot.picture}-3.jpg`)}" width="750">`).join('')}`,
    packageContent: '费用包含：\n1. 行程内空调旅游车\n2. 景区首道门票\n3. 住宿与早餐\n\n费用不含：\n1. 午餐和晚餐\n2. 单房差',
    useRule: picture.includes('bridge') ? '' : '1. 请携带下单时登记的身份证。\n2. 出发前一天18:00前，导游会电话联系您。\n3. 12周岁以下按儿童价，不占床。',
    refundRulesText: special === 'soldOut' ? '' : '因天气停团的，全额退款。',
    isCollect: isKept(call, BusinessType.Route, id),
  })
})

// Gives sixty days, or an empty list for routes without dates and for expired ones. Sold-out days
// stay in it without a price.
productCalls.post('/product/coupon/queryCanUseDate', needs('id'), async (call) => okErrorCode(call, departuresOf(await routeAsked(call))))

productCalls.post('/product/coupon/queryTouristRouteListByProductId', needs('id'), async (call) => okErrorCode(call, tripOf(await routeAsked(call))))
