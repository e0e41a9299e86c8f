/*
 * Answers the searches for places to stay from data held in memory. A handler turns the hotels of
 * an area into list entries through `within` and `item`, adds packages from `offers` where they
 * belong, and narrows the list. `search` then does the shared part: words, price, order and page.
 * A missing price means that a house is full for the nights asked, and filters and order rely on
 * this. The search around a spot sorts by distance and pages by itself.
 */
import { BusinessType, SubBusinessType } from '../../src/core/enums/business-type'
import { HotelItemType, HotelKind, HotelSource } from '../../src/core/enums/hotel'
import { distanceInMeters } from '../../src/core/utils/distance'
import { isKept } from '../favourites/kept'
import { ok, pageOf } from '../lib/answers'
import { areaTree } from '../lib/areas'
import { bodyOf, formOf, needs, service, type Call } from '../lib/service'
import { withAddresses } from '../lib/stored'
import { findHotel, hotels, type Hotel } from './hotels.data'
import { isFull, lowestPrice, type Stay } from './nights'
import { packages } from './packages.data'

/** The searches over hotels, homestays and packages, and the places to look in. */
export const searchCalls = service()

interface Query extends Stay {
  pageNum: number
  pageSize: number
  /** 2: cheapest first, 3: dearest first. */
  sortType: number | string
  keyword: string
  minPrice: string
  maxPrice: string
  addressCode: string
  areaCode: string
  tagKey: string
  hotelType: number
  hotelStar: number
  txfcBusinessId: string
  tabType: string
}

/**
 * The index is the number of stars, and the blanks hold the places of 0 and 1, so 3 gives 舒适/三钻.
 */
const starNames = ['', '', '经济型', '舒适/三钻', '高档/四钻', '豪华/五钻']

const item = (call: Call, hotel: Hotel, stay: Stay) => ({
  id: hotel.id,
  hotelId: hotel.id,
  type: hotel.type,
  hotelType: hotel.kind,
  linkBusinessLine: hotel.kind === HotelKind.hotel ? BusinessType.Hotel : BusinessType.Homestay,
  name: hotel.name,
  pictureUrl: hotel.cover,
  hotelStar: hotel.star,
  hotelStarName: hotel.star && starNames[hotel.star],
  hotelScore: hotel.score,
  businessName: hotel.businessArea,
  areaName: hotel.countyName,
  address: hotel.countyName + hotel.businessArea,
  price: isFull(hotel, stay) ? undefined : lowestPrice(hotel.rooms.flatMap(({ plans }) => plans), stay),
  isCollect: isKept(call, hotel.kind === HotelKind.hotel ? BusinessType.Hotel : BusinessType.Homestay, hotel.id),
})
/**
 * Widened so that packages fit in one list with houses: they have no `hotelType`, and `itemId` is
 * theirs alone.
 */
type Item = Omit<ReturnType<typeof item>, 'type' | 'hotelType'> & { type: HotelItemType; hotelType?: HotelKind; itemId?: string }

const offers = (call: Call): Item[] =>
  packages.map(({ id, name, cover, hotelId, items }) => {
    // Borrows only what doesn't depend on the nights, hence the empty stay. The `!` requires that
    // the `hotelId` of each package exists among the hotels.
    const { address, areaName, linkBusinessLine, isCollect } = item(call, findHotel(hotelId)!, {})
    return {
      id,
      // One of its kinds. In a search by words it is the package itself.
      itemId: items[0]?.id,
      hotelId,
      type: HotelItemType.HOT,
      linkBusinessLine,
      name,
      pictureUrl: cover,
      hotelStar: undefined,
      hotelStarName: undefined,
      hotelScore: '',
      businessName: '',
      areaName,
      address,
      price: Math.min(...items.map(({ price }) => price)),
      // The heart on a hotel's package keeps the hotel.
      isCollect: linkBusinessLine === BusinessType.Hotel ? isCollect : isKept(call, BusinessType.Homestay, id),
    }
  })

/** The codes of prefectures and of the province end in zeros. */
const isWithin = (county: string, area: unknown = '') => county.startsWith(String(area).replace(/(00)+$/, ''))

/**
 * The id is a hotel's own with a 9 in front, 2001 becoming 92001; `/es/searchHotels` cuts the
 * first character off again to find the hotel, so both must change together.
 */
const businessAreas = (area: string) =>
  hotels.slice(0, 8).filter(({ county }) => isWithin(county, area)).map(({ id, businessArea, cover }) => ({ txfcBusinessId: `9${id}`, businessAreaName: businessArea, pictureUrl: cover }))

function search(call: Call, query: Partial<Query>, list: Item[]) {
  const { keyword = '', minPrice, maxPrice, sortType } = query
  // Price limits count only when `maxPrice` is sent, and then `minPrice` is needed too, since a
  // missing one becomes NaN and matches nothing. A full house counts as 0 here. The filter also
  // makes a new array, so the sorting below leaves the caller's list alone.
  const found = list.filter(
    ({ name, address, price = 0 }) =>
      `${name}${address}`.includes(keyword.trim()) && (!maxPrice || (price >= Number(minPrice) && price <= Number(maxPrice))),
  )
  const order = { 2: 1, 3: -1 }[Number(sortType)]
  // What is full comes last, whatever the order.
  if (order) found.sort((a, b) => Number(!a.price) - Number(!b.price) || order * ((a.price ?? 0) - (b.price ?? 0)))
  const { records, total, current, pages } = pageOf(found, query.pageNum, query.pageSize)
  const told = records.map((one) => ({ ...one, linkBusinessLine: String(one.linkBusinessLine) }))
  // With 25 found and 10 a page there are 3 pages, so page 3 is the last. Nothing found gives 0
  // pages, and page 1 is then the last as well.
  return withAddresses(call, { list: told, total, isLastPage: current >= pages, hasNextPage: current < pages })
}

/**
 * `addressCode` goes before `areaCode`, and with neither each county matches. 520100 is cut to
 * 5201 and takes in 520102, while 520000 is cut to 52 and takes in the whole province.
 */
const within = (call: Call, { addressCode, areaCode, beginDate, endDate }: Partial<Query>) =>
  hotels.filter(({ county }) => isWithin(county, addressCode ?? areaCode)).map((hotel) => item(call, hotel, { beginDate, endDate }))

/** A tag names a place, or "hot" for packages. Who says for which nights isn't shown the houses that are full. */
searchCalls.post('/es/searchHomeStayIndex', async (call) => {
  const query = await bodyOf<Query>(call)
  const { tagKey = '' } = query
  const all = [...offers(call), ...within(call, query).filter(({ price }) => price || !query.beginDate)]
  const tagged = tagKey === 'hot' ? offers(call) : all.filter(({ name, address }) => `${name}${address}`.includes(tagKey))
  // A tag that fits nothing is ignored rather than answered with an empty list.
  return ok(call, { pageInfo: search(call, query, tagged.length ? tagged : all) })
})

searchCalls.post('/es/searchHomeIndexV2', async (call) => {
  const query = await bodyOf<Query>(call)
  const { hotelType, hotelStar, keyword = '' } = query
  const all = within(call, query)
  // Kinds are text while the query may send a number, hence `String`.
  const isOther = ({ hotelType: kind }: Item) => kind !== String(hotelType)
  const own = all.filter((one) => !isOther(one) && (!hotelStar || one.hotelStar === Number(hotelStar)))
  // Looks past stars and price, and an empty keyword fits any name, so one house of another kind
  // is then enough.
  const isElsewhere = all.some((one) => isOther(one) && one.name.includes(keyword))
  return ok(call, { pageInfo: search(call, query, own), isExistTxfcHomeStayHotel: isElsewhere, isExistHotel: isElsewhere })
})

searchCalls.post('/es/searchHotels', async (call) => {
  const query = await bodyOf<Query>(call)
  const { txfcBusinessId } = query
  const near = txfcBusinessId && findHotel(txfcBusinessId.slice(1))?.county
  // The county of the chosen business area is widened to its prefecture, 520123 becoming 520100.
  // An unknown id leaves the query as it was.
  const own = within(call, near ? { ...query, areaCode: `${near.slice(0, 4)}00` } : query).filter(({ type }) => type === HotelItemType.TXFC)
  const page = search(call, query, own)
  const list = page.list.map(({ name: hotelName, pictureUrl: hotelPicUrl, price: lowest, ...rest }) => ({ ...rest, hotelName, hotelPicUrl, lowestPrice: lowest }))
  return ok(call, { ...page, list })
})

searchCalls.post('/es/associateSearch', needs('keyword'), async (call) => {
  const { keyword = '', tabType } = await bodyOf<Query>(call)
  // Packages have no `hotelType` and so show under each tab.
  const all = [...within(call, {}), ...offers(call)].filter(({ hotelType }) => !tabType || !hotelType || hotelType === tabType)
  const { list } = search(call, { keyword, pageNum: 1, pageSize: 30 }, all)
  return ok(
    call,
    list.map(({ type, id, name, pictureUrl, address, price }) => ({
      type,
      ...(type === HotelItemType.HOT ? { id: `9${id}`, itemId: id, itemName: name } : { id, hotelName: name }),
      hotelPicUrl: pictureUrl,
      address,
      lowestPrice: price,
    })),
  )
})

searchCalls.get('/cityBusinessArea/listByAddressCodeV2', needs('addressCode'), (call) =>
  ok(call, withAddresses(call, businessAreas(call.req.query('addressCode') ?? ''))),
)

const cities = areaTree[0]!.child

searchCalls.post('/address/selectByParentCode', needs('parentCode'), async (call) => {
  const { parentCode } = await formOf<'parentCode'>(call)
  return ok(call, (cities.find(({ code }) => code === parentCode)?.child ?? cities).map(({ name, code }) => ({ name, code })))
})

const collator = new Intl.Collator('zh-CN-u-co-pinyin')
/** The first character of each letter, as dictionaries order them. */
const letters = Object.entries({ A: '阿', B: '八', C: '嚓', D: '哒', E: '妸', F: '发', G: '旮', H: '哈', J: '击', K: '喀', L: '垃', M: '妈', N: '拿', P: '趴', Q: '七', R: '然', S: '仨', T: '他', W: '哇', X: '夕', Y: '压', Z: '匝' }).reverse()
/**
 * The letters run from Z to A, so the first one whose character doesn't come after the name is the
 * right one: 贵阳市 comes before 哈 but not before 旮, which gives G.
 */
const letterOf = (name: string) => letters.find(([, first]) => collator.compare(name, first) >= 0)?.[0] ?? 'A'

searchCalls.post('/dictArea/queryListGroupByPinyin', needs('provinceCode'), (call) => {
  const areas = cities.flatMap((city) => [city, ...city.child].map(({ name, code }) => ({ name, code, provinceName: '贵州省', cityName: city.name, cityCode: city.code })))
  // Copied before it is turned round, because `reverse` works in place and `letterOf` needs the
  // order from Z to A.
  const groups = [...letters].reverse().map(([shortPinyin]) => ({ shortPinyin, dictAreaList: areas.filter(({ name }) => letterOf(name) === shortPinyin) }))
  return ok(call, groups.filter(({ dictAreaList }) => dictAreaList.length))
})

/** Stays around a spot, the nearest first; `type` says whose they are, or `subBizType` for packages. */
searchCalls.post('/es/searchDestinationRecommends', needs('longitude', 'latitude'), async (call) => {
  const { latitude = 0, longitude = 0, pageNum, pageSize } = await bodyOf<Query & { latitude: number; longitude: number }>(call)
  const away = (hotel: Hotel) => distanceInMeters(hotel, { latitude: Number(latitude), longitude: Number(longitude) })
  // Below 1000 metres the distance is rounded and given in m, so 850.4 becomes 850; from there on
  // it is in km, 1500 becoming 1.5.
  const near = hotels
    .map((hotel) => ({ hotel, metres: away(hotel) }))
    .sort((a, b) => a.metres - b.metres)
    .map(({ hotel, metres }) => ({
      id: hotel.id,
      name: hotel.name,
      address: hotel.countyName + hotel.businessArea,
      picUrl: hotel.cover,
      ...(metres < 1000 ? { distance: Math.round(metres), distanceUnit: 'm' } : { distance: metres / 1000, distanceUnit: 'km' }),
      type: hotel.type === HotelItemType.TXFC ? HotelSource.hotel : HotelSource.pms,
    }))
  const [first] = packages
  const offer = { id: first?.id, name: first?.name, address: '', picUrl: '', distance: 0.8, distanceUnit: 'km', subBizType: SubBusinessType.HomestayHot }
  // The package stands first whatever the distances and takes a place on the first page: of 10
  // entries, 9 are houses.
  const { records: list, current, pages } = pageOf([offer, ...near], pageNum, pageSize)
  return ok(call, withAddresses(call, { list, pageNum: current, hasNextPage: current < pages }))
})

searchCalls.get('/destinationRecommend/list', (call) => ok(call, []))
