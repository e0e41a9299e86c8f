/*
 * Answers the food listings out of shops and stories held in memory: packages, shops, search words
 * and guides. Apart from the fixed search words, a handler reads its filters, narrows with isIn
 * and matches, sorts, and only then lets pageOf cut the page, so order and total cover everything
 * found. Sorting is done on arrays that filter or map just made, which keeps the shared shops and
 * stories in their own order. Prices are fen inside and yuan in the answers, and distances appear
 * only when the caller sent a place.
 */
import { GuideSort, GuideType, PackageCategory, PackageSort, StoreSort } from '../../src/core/enums/food'
import { distanceInMeters, distanceText } from '../../src/core/utils/distance'
import { markedStories } from '../decoration/marks'
import { stories } from '../decoration/stories'
import { ok, pageOf } from '../lib/answers'
import { encrypted, encryptedAnswer } from '../lib/encrypted'
import { bodyOf, needs, service } from '../lib/service'
import { withAddresses } from '../lib/stored'
import { cityOfStation } from './areas'
import { shops, type FoodPackage, type Shop } from './shops.data'

/** What there is to eat in an area: packages, shops and guides to them. */
export const listingCalls = service()

/**
 * Degrees. A Shop has the same two fields, so both can be handed to distanceInMeters.
 */
interface Place {
  latitude: number
  longitude: number
}

/** A city has all its counties, the province everything. */
const isIn = (areaCode: string, code = '') => areaCode.startsWith(code.replace(/(00)+$/, ''))

/**
 * An empty search, or one of spaces only, is part of every text and so filters nothing.
 */
const matches = (text: string, search = '') => text.includes(search.trim())

/**
 * Both counts belong together: 95 sold before and 300 since make 395.
 */
const soldOf = ({ baseSold, soldCnt }: FoodPackage) => baseSold + soldCnt

/**
 * Takes query texts, so "0" still counts as a coordinate, while a missing or empty one of the two
 * means no place at all.
 */
const placeFrom = (latitude?: string, longitude?: string): Place | undefined =>
  latitude && longitude ? { latitude: Number(latitude), longitude: Number(longitude) } : undefined

/** Without a place nothing is near. */
const wayTo = (shop: Shop, from?: Place) => (from ? distanceInMeters(shop, from) : 0)

/**
 * 4500 fen become 45 yuan.
 */
const yuan = (fen: number) => fen / 100

/**
 * Renames the fields for the answer and turns both prices into yuan. isVoucher is taken out so
 * that it doesn't travel along; all other fields, the two sold counts among them, pass through in
 * rest.
 */
export const packageRecord = ({ price, fullPrice, pictures, isVoucher: _isVoucher, ...rest }: FoodPackage) => ({
  ...rest,
  discountPrice: yuan(price),
  originalPrice: yuan(fullPrice),
  multiPicUrlList: pictures,
})

/**
 * A meal doesn't know the name or position of its shop, which search and sorting by distance need,
 * so the two travel as a pair.
 */
type Offer = [meal: FoodPackage, shop: Shop]

/**
 * Each entry takes the place first and gives the comparator. A key that isn't here gives undefined
 * to sort, which then compares the pairs as texts; these are all alike, so the order of the shops
 * stays. Without a place both ways are 0 and distance changes nothing either.
 */
const packageOrders: Partial<Record<number, (from?: Place) => (a: Offer, b: Offer) => number>> = {
  [PackageSort.distance]: (from) => ([, a], [, b]) => wayTo(a, from) - wayTo(b, from),
  [PackageSort.sales]: () => ([a], [b]) => soldOf(b) - soldOf(a),
  [PackageSort.priceLow]: () => ([a], [b]) => a.price - b.price,
  [PackageSort.priceHigh]: () => ([a], [b]) => b.price - a.price,
}

listingCalls.get('/kqpHome/storePackage', encryptedAnswer, needs('queryChannel'), (call) => {
  const { search, orderBy, packageType, addressCode, lat, lon, pageNum, limit } = call.req.query()
  const from = placeFrom(lat, lon)
  // An addressCode of 520100 is shortened to 5201 and finds each county that begins so; 520000
  // becomes 52. Without packageType meals and vouchers both stay, with the voucher category only
  // vouchers, with another value only meals.
  const found = shops
    .filter(({ areaCode }) => isIn(areaCode, addressCode))
    .flatMap((shop) => shop.packages.map((meal): Offer => [meal, shop]))
    .filter(([meal, shop]) => matches(meal.name + meal.remark + shop.storeName, search))
    .filter(([{ isVoucher }]) => !packageType || Boolean(isVoucher) === (Number(packageType) === PackageCategory.voucher))
    .sort(packageOrders[Number(orderBy)]?.(from))
  const { records, total } = pageOf(found, pageNum, limit)
  return ok(call, {
    list: records.map(([meal, shop]) => ({ ...packageRecord(meal), distance: from && distanceText(shop, from) })),
    total,
  })
})

/** Yuan for a person, by the keys of the filter. */
const bands: Partial<Record<string, [from: number, below: number]>> = {
  1: [0, 20],
  2: [20, 50],
  3: [50, 80],
  4: [80, 100],
  5: [100, 150],
  6: [150, Infinity],
}

/**
 * A shop without packages has sold 0.
 */
const soldBy = ({ packages }: Shop) => packages.reduce((sum, meal) => sum + soldOf(meal), 0)

/**
 * Works as packageOrders does, on shops instead of pairs.
 */
const shopOrders: Partial<Record<number, (from?: Place) => (a: Shop, b: Shop) => number>> = {
  [StoreSort.distance]: (from) => (a, b) => wayTo(a, from) - wayTo(b, from),
  [StoreSort.sales]: () => (a, b) => soldBy(b) - soldBy(a),
}

listingCalls.get('/kqpHome/store', encryptedAnswer, (call) => {
  const { search, sortType, perCapita = '', addressCode, areaManageId = '', location = '', pageNum, pageSize } = call.req.query()
  // Latitude comes first: "26.5,106.7" gives both. An empty location splits into one empty text,
  // which placeFrom takes for no place.
  const from = placeFrom(...(location.split(',') as [string?, string?]))
  // The lower bound belongs to the band and the upper one doesn't, so 50 yuan is in band 3 and not
  // in band 2. An unknown or missing key lets every price through.
  const [least, below] = bands[perCapita] ?? [0, Infinity]
  const found = shops
    // An area that was chosen among the filters counts for more than the station.
    .filter(({ areaCode }) => isIn(areaCode, addressCode || cityOfStation(areaManageId)))
    .filter((shop) => matches([shop.storeName, ...shop.packages.map(({ name, remark }) => name + remark)].join(), search))
    .filter((shop) => shop.perCapita >= least && shop.perCapita < below)
    .sort(shopOrders[Number(sortType)]?.(from))
  const { records, total } = pageOf(found, pageNum, pageSize)
  // areaCode and dish are kept out of the answer. Latitude and longitude have to stay in shop,
  // since distanceText reads them. The text in closed decides busStatus too: any reason gives 0,
  // none gives 1. A shop lists all its packages, also those that the search didn't match.
  return ok(call, {
    list: records.map(({ packages, logo, closed, areaCode: _area, dish: _dish, ...shop }) => ({
      ...shop,
      storeLogo: logo,
      busStatus: closed ? 0 : 1,
      statusContent: closed,
      distance: from && distanceText(shop, from),
      packages: packages.map(packageRecord),
    })),
    total,
  })
})

listingCalls.get('/home/recommend', encryptedAnswer, (call) =>
  ok(call, ['酸汤鱼', '牛肉粉', '豆米火锅', '代金券', '糕粑稀饭'].map((keywords) => ({ keywords }))),
)

interface GuideQuery {
  name: string
  cityCode: string
  orderBy: string
  /** A `GuideType`; all without it. */
  searchScope: number
  page: number
  pageSize: number
}

/**
 * parseFloat stops at the first sign that isn't part of a number, so "1.2万" is read as 1.2 and
 * becomes 12000, while "356" stays 356. Rounding removes what the multiplication leaves behind the
 * point.
 */
const likesOf = (text: string) => Math.round(parseFloat(text) * (text.includes('万') ? 10_000 : 1))

listingCalls.post('/kqpHome/searchStrategyAndTalentRecommend', encrypted, async (call) => {
  const { name, cityCode, orderBy, searchScope, page, pageSize } = await bodyOf<GuideQuery>(call)
  // The filter by type stands last because the values of GuideType exist only after the mapping.
  const guides = markedStories(call, stories)
    // What is told of food is good to know in every city.
    .filter(({ regionCode, topics }) => isIn(regionCode, cityCode) || topics.includes('food'))
    .filter((story) => matches(story.name + story.address, name))
    .map(({ id, type, name: title, imageUrl, address, likeStr, userInfo, userBehavior }) => ({
      strategyId: id,
      type: type === 'strategy' ? GuideType.guide : GuideType.seeding,
      title,
      address,
      media: { url: imageUrl },
      createrName: userInfo.nickName,
      createrProfileUrl: userInfo.avatar,
      likes: likesOf(likeStr),
      hold: userBehavior.isCollect,
      selfLike: userBehavior.isLike,
    }))
    .filter(({ type }) => !searchScope || type === Number(searchScope))
  if (orderBy === GuideSort.thumbs) guides.sort((a, b) => b.likes - a.likes)
  // Collected guides come first, and likes decide among those that are equal in this.
  if (orderBy === GuideSort.collection) guides.sort((a, b) => Number(b.hold) - Number(a.hold) || b.likes - a.likes)
  // No times are compared: this turns round the order in which the stories came.
  if (orderBy === GuideSort.time) guides.reverse()
  const { records: list, total } = pageOf(guides, page, pageSize)
  return ok(call, { data: withAddresses(call, { list, total }) })
})
