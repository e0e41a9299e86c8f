/*
 * Serves three lists for the widgets of food pages: eating streets by city tab, a paged leader
 * board, and a board of shops with their packages. The two boards take the first shops of the
 * shared shop list, so its order is the ranking. Reasons and marks are derived from the position,
 * not stored with a shop.
 */
import { distanceInMeters } from '../../src/core/utils/distance'
import { ok, pageOf } from '../lib/answers'
import { bodyOf, needs, service } from '../lib/service'
import { stored, storedFile, withAddresses } from '../lib/stored'
import { shops, type Shop } from './shops.data'

/** What the widgets of food pages list; part of the service of decorated pages. */
export const foodBoards = service()

interface From {
  latitude?: unknown
  longitude?: unknown
}

/**
 * Whole metres, or undefined when either coordinate is missing, in which case the field drops out
 * of the JSON answer.
 */
const metresTo = (shop: Shop, { latitude, longitude }: From) =>
  latitude && longitude ? Math.round(distanceInMeters(shop, { latitude: Number(latitude), longitude: Number(longitude) })) : undefined

const reasons = ['回头客最多', '本地人带路', '等位也值得', '一个人也吃得好']

/** Places to eat that belong together, by the tab of their city. */
const circles: Partial<Record<string, [name: string, picture: string, description: string][]>> = {
  'circle-guiyang': [
    ['青云市集', 'food-night-lantern', '夜里一点还亮着灯，从烤鱼吃到冰粉'],
    ['民生路小吃街', 'noodle-changwang', '老贵阳的早餐都在这条街'],
    ['二七路', 'sweet-cake', '丝娃娃、豆腐圆子、糕粑稀饭'],
  ],
  'circle-zunyi': [['捞沙巷', 'noodle-lamb', '羊肉粉之后，再来一块黄粑']],
}

foodBoards.get('/queryDelicaciesCircleList', needs('decorationId', 'contentId'), (call) => {
  const { contentTag = '', pageNo, pageSize } = call.req.query()
  // An unknown or missing tab gives an empty page. Ids come from the tab and the place in the
  // list, such as circle-guiyang-1, so reordering the entries changes them. Each picture name
  // stands for two files, the second ending in -2, joined by a semicolon.
  const records = (circles[contentTag] ?? []).map(([delicaciesCircleName, picture, delicaciesCircleDescription], at) => ({
    delicaciesCircleId: `${contentTag}-${at + 1}`,
    delicaciesCircleName,
    delicaciesCircleDescription,
    delicaciesCirclePicture: [picture, `${picture}-2`].map((name) => stored(`/decoration/${name}.jpg`)).join(';'),
  }))
  return ok(call, withAddresses(call, pageOf(records, pageNo, pageSize)))
})

/** By diamonds, heat and likes in turn. */
const marks = (at: number) => ({ recommendType: 3 - (at % 3), recommendCount: at % 3 ? 23_400 - at * 2100 : 5 - Math.floor(at / 3) })

foodBoards.get('/pageQueryLeaderBoardStoreList', needs('decorationId', 'contentId'), (call) => {
  const { pageNo, pageSize, ...from } = call.req.query()
  // Cut to eight before paging, so the total never exceeds eight. marks cycles through three
  // types: position 0 gets type 3 with count 5, position 1 type 2 with 21300, position 2 type 1
  // with 19200, and position 3 is back at type 3 with count 4.
  const records = shops.slice(0, 8).map((shop, at) => ({
    storeId: shop.storeId,
    storeName: shop.storeName,
    imgUrl: shop.logo && storedFile(shop.logo),
    perCapita: shop.perCapita,
    cityName: shop.areaCode.startsWith('5203') ? '遵义市' : '贵阳市',
    countyName: shop.address.slice(0, 3),
    distance: metresTo(shop, from),
    reason: reasons[at % reasons.length],
    ...marks(at),
  }))
  return ok(call, withAddresses(call, pageOf(records, pageNo, pageSize)))
})

foodBoards.post('/queryStoreLeaderBoardProduct', needs('decorationId', 'contentId', 'sortRule'), async (call) => {
  const from = await bodyOf<From>(call)
  // Up to nine shops in a single answer without paging, each with at most three packages. Here
  // sort counts from 1, and maxPrice is the full price of the same package.
  const stores = shops.slice(0, 9).map((shop, at) => ({
    storeId: shop.storeId,
    storeName: shop.storeName,
    storeLogo: shop.logo && storedFile(shop.logo),
    address: shop.address,
    distance: metresTo(shop, from),
    sort: at + 1,
    shopTag: JSON.stringify(shop.slogan),
    reason: reasons[at % reasons.length],
    productInfoList: shop.packages.slice(0, 3).map(({ packageId, name, price, fullPrice }) => ({
      id: packageId,
      name,
      minPrice: price,
      maxPrice: fullPrice,
    })),
  }))
  return ok(call, withAddresses(call, { stores }))
})
