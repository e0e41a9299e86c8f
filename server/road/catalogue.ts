/*
 * Serves what surrounds the routes on offer: banners, destinations in a prefecture, scenic spots,
 * travel agencies and requests for a tailored journey. The answers are put together from the data
 * of routes, spots and areas, and no call here changes anything. Those with pictures go out
 * through `answer`, which completes the addresses. Both calls about one agency find it through
 * `agencyAsked`, which refuses an unknown id.
 */
import { MediaType } from '../../src/core/enums/media'
import { okErrorCode, pageOf, Refusal } from '../lib/answers'
import { areaTree, countiesOf } from '../lib/areas'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { spots } from '../ticket/spots.data'
import { poster } from '../storage/posters'
import { coverOf } from './facts'
import { agencies, findRoute, tourRoutes, type Agency } from './routes.data'

/** The catalogue around the routes: its banners, destinations, agencies and wishes. */
export const catalogueCalls = service()

const answer = (call: Call, data: unknown) => okErrorCode(call, withAddresses(call, data))

catalogueCalls.post('/product/client/routeCarousel/list', (call) => {
  // What is given in `more` comes last and so replaces the defaults. The route must exist, since
  // its cover is looked up without a test: removing one of the routes named below means changing
  // its banner too.
  const banner = (id: string, more = {}) => ({ id: `banner-${id}`, typeId: MediaType.image, resourceUrl: coverOf(findRoute(id)!), productId: id, productStatus: 0, ...more })
  return answer(call, [
    banner('4001'),
    banner('4002', { typeId: MediaType.video, resourceUrl: stored('/enjoy/film/fanjing-snow-mountain-1.mp4'), videoImageUrl: coverOf(findRoute('4002')!) }),
    banner('4003', { productStatus: 1 }),
    banner('4005', { productId: null }),
  ])
})

/** Two prefectures go by their former codes here. */
const formerCodes: Partial<Record<string, string>> = { 522400: '520500', 522200: '520600' }

catalogueCalls.post('/product/client/destination/list', needs('areaCode'), async (call) => {
  const { areaCode = '', pageNo, pageSize } = await bodyOf<{ areaCode: string; pageNo: number; pageSize: number }>(call)
  // Longer codes are cut to the six digits of a prefecture: 522400000000 becomes 522400 and then
  // 520500. A code without a newer one stays as it is.
  const code = formerCodes[areaCode.slice(0, 6)] ?? areaCode.slice(0, 6)
  const city = areaTree[0]!.child.find((one) => one.code === code)?.name
  const famous = spots.filter((spot) => spot.city === city)
  // Famous spots come before the counties, and paging runs over both together, so the first page
  // may hold no county. The ids come from two different sources.
  const all = [
    ...famous.map(({ scenicId: id, name, picture }) => ({ id, name, imageUrl: stored(`/ticket/spot/${picture}-1.jpg`) })),
    ...countiesOf(code).map(({ code: id, name }) => ({ id, name, imageUrl: stored(`/cover/road-mountain-${id}.jpg`) })),
  ]
  const { records: list, total } = pageOf(all, pageNo, pageSize)
  return answer(call, { list, total })
})

// Only ids and names go out, so there are no addresses to complete.
catalogueCalls.post('/product/client/scenic/list', (call) =>
  okErrorCode(call, spots.slice(0, 8).map(({ scenicId: id, name }) => ({ id, name }))),
)

/**
 * Made from the agency's id, so that the list and the agency's own page show the same picture.
 */
const logoOf = ({ subMchId }: Agency) => stored(`/cover/road-mountain-${subMchId}.jpg`)

catalogueCalls.post('/merchants/client/subMch/list', async (call) => {
  const { pageNo, pageSize } = await bodyOf<{ pageNo: number; pageSize: number }>(call)
  const { records, total } = pageOf(agencies, pageNo, pageSize)
  return answer(call, { list: records.map((one) => ({ subMchId: one.subMchId, name: one.name, cityName: one.city, logo: logoOf(one) })), total })
})

/**
 * Throws for an unknown id, so callers always have an agency in hand. The id may come as a number
 * or as text.
 */
async function agencyAsked(call: Call): Promise<Agency> {
  const { subMchId } = await bodyOf<{ subMchId: string }>(call)
  const agency = agencies.find((one) => one.subMchId === String(subMchId))
  if (!agency) throw new Refusal('店铺不存在')
  return agency
}

catalogueCalls.post('/merchants/client/subMch/info', needs('subMchId'), async (call) => {
  const agency = await agencyAsked(call)
  const { subMchId, mchId, name, city, phones } = agency
  // Routes are counted by comparing agency objects, not ids, so a route has to refer to the very
  // object in `agencies`; a copy would count as none. Only the first phone number is shown, or an
  // empty text if there is none.
  return answer(call, {
    subMchId,
    merchantId: mchId,
    name,
    avatar: logoOf(agency),
    productTotalNum: tourRoutes.filter((route) => route.agency === agency).length,
    placeName: `贵州省${city}`,
    phone: phones[0] ?? '',
    license: poster('road-mountain', '营业执照', name, '600x800'),
  })
})

catalogueCalls.post('/merchants/wechat-sub/selectOne', needs('subMchId'), async (call) => {
  const { subMchId, name, city, phones } = await agencyAsked(call)
  // Here `phone` is the whole list of numbers, whereas `/merchants/client/subMch/info` gives a
  // single one.
  return okErrorCode(call, { subMchId, name, address: `${city}中华中路88号`, phone: phones })
})

interface Wish {
  mobile: string
  travelNums: string
}

/** The user leaves his number, and somebody calls him back. */
catalogueCalls.post('/product/client/product/coupon/submitCustomizationTravel', async (call) => {
  const { mobile = '', travelNums } = await bodyOf<Wish>(call)
  if (!/^1[3-9]\d{9}$/.test(mobile)) throw new Refusal('联系方式不正确')
  // The number of travellers may be left out. If given, it must be at least 1; the negated test
  // also refuses a text like "abc", which becomes NaN.
  if (travelNums && !(Number(travelNums) >= 1)) throw new Refusal('出行人数不正确')
  // The request is only checked and confirmed; nothing of it is stored.
  return okErrorCode(call)
})
