/*
 * Finds spots by place, label, name, distance and accepted discount document, and keeps browse
 * counts and search histories. The search handlers narrow the spots with `matching` and pass them
 * to `answerPage`, which builds the items, sorts them if asked and cuts out a page. Counts and
 * histories live in one map per world, so what happens in one world doesn't show in another. The
 * order of `spots` matters too: it feeds the base browse counts and the hot list, so it must not
 * be changed in place.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { ScenicReservationType } from '../../src/core/enums/scenic'
import { distanceInMeters } from '../../src/core/utils/distance'
import { okErrorCode, pageOf } from '../lib/answers'
import { areaTree, countiesOf } from '../lib/areas'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { visitor } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import { addVisit } from '../visits'
import type { Product } from './product'
import { adultPrice, products } from './products.data'
import { spotRecord } from './spots'
import { merchantOf, reservationIdOf, spots, type Spot } from './spots.data'

/** Finding spots by name, place, label and discount. */
export const searchCalls = service()

/**
 * A label's id is its position plus one, so 瀑布 is "5". `matching` reverses this, and reordering
 * the list would change what an id means.
 */
const labels = ['亲子', '夜景', '溶洞', '温泉', '瀑布', '古镇']

searchCalls.post('/scenic-travel-api/scenicLabelSetting/list', (call) =>
  okErrorCode(call, labels.map((name, at) => ({ id: String(at + 1), name }))),
)

searchCalls.post('/fundamental/position/getDictAreaTreeNew', needs('code', 'level'), async (call) => {
  const { code } = await bodyOf<{ code: string }>(call)
  return okErrorCode(call, countiesOf(code).map(({ code: county, name }) => ({ code: county, name })))
})

interface Query {
  pageNo: number
  pageSize: number
  cityCode: string
  countyCode: string
  /** 0 by popularity, 1 by distance, 3 as editors like it. */
  tabType: number
  labelId: string
  scenicName: string
  keyword: string
  longitude: number
  latitude: number
  specialDocumentType: string
}

/**
 * A spot stores its position as latitude first, then longitude. The query's values go through
 * `Number`, since they may arrive as text. The result is in whole metres.
 */
const metresTo = ({ position: [latitude, longitude] }: Spot, query: Partial<Query>) =>
  Math.round(distanceInMeters({ latitude, longitude }, { latitude: Number(query.latitude), longitude: Number(query.longitude) }))

const browsed = perWorld(() => new Map<string, number>())

searchCalls.get('/scenic-travel-api/scenic/search/browseCount', needs('scenicId'), (call) => {
  const id = call.req.query('scenicId') ?? ''
  const counts = browsed(call.var.world)
  // Every call counts, signed in or not; only a known visitor also gets an entry among the visits.
  counts.set(id, (counts.get(id) ?? 0) + 1)
  const person = visitor(call)
  if (person) addVisit(call.var.world, person, BusinessType.Scenic, id)
  return okErrorCode(call)
})

/**
 * Compares spots by identity, which works because the goods hold the same objects that `spots`
 * lists. A copied spot would match nothing.
 */
const onSaleIn = (spot: Spot) => products.filter((product) => product.spot === spot && product.status === 0)

function listItem(call: Call, spot: Spot, query: Partial<Query>) {
  // The base count falls by 2600 with each place in the list, and this world's own views are
  // added. The third spot starts at 52,000 - 5,200 = 46,800 and shows 46,803 after three views.
  return {
    ...spotRecord(spot),
    browseCount: 52_000 - spots.indexOf(spot) * 2600 + (browsed(call.var.world).get(spot.scenicId) ?? 0),
    distance: metresTo(spot, query),
    minPrice: adultPrice(spot) ?? 0,
  }
}

const cityCodes = new Map(areaTree.flatMap(({ child }) => child).map(({ code, name }) => [code, name]))

function matching(query: Partial<Query>): Spot[] {
  const { cityCode = '', countyCode, labelId } = query
  // Only the first two characters of the county's name are compared, with the start of the
  // address, so a long official name still matches its short form. A county code that isn't found
  // under the city sets no filter.
  const county = countyCode && countiesOf(cityCode).find(({ code }) => code === countyCode)?.name.slice(0, 2)
  const label = labelId && labels[Number(labelId) - 1]
  const name = (query.scenicName || query.keyword || '').trim()
  // The conditions must all hold, but one without a usable value lets each spot through, so an
  // empty query returns them all. The name is sought in the spot's name, city and sights joined
  // together, so searching for a sight finds its spot.
  return spots.filter(
    (spot) =>
      (!cityCodes.has(cityCode) || spot.city === cityCodes.get(cityCode)) &&
      (!county || spot.address.startsWith(county)) &&
      (!label || spot.tags.includes(label)) &&
      (!name || `${spot.name}${spot.city}${spot.points.join('')}`.includes(name)),
  )
}

function answerPage(call: Call, found: Spot[], query: Partial<Query>, more: (spot: Spot) => object = () => ({})) {
  const items = found.map((spot) => ({ ...listItem(call, spot, query), ...more(spot) }))
  // Sorting has to come before paging, or each page would be ordered only within itself. `items`
  // is a new array, so sorting in place is harmless to `found`. Other tabs keep the order of
  // `spots`.
  const sorted = Number(query.tabType) === 1 ? items.sort((a, b) => a.distance - b.distance) : items
  return okErrorCode(call, withAddresses(call, pageOf(sorted, query.pageNo, query.pageSize)))
}

const histories = perWorld(() => new Map<string, string[]>())

searchCalls.post('/scenic-travel-api/scenic/search/do', needs('longitude', 'latitude'), async (call) => {
  const query = await bodyOf<Query>(call)
  const name = query.scenicName || query.keyword
  const person = visitor(call)
  if (name && person) {
    const earlier = histories(call.var.world).get(person.userId) ?? []
    // The newest name goes first, an earlier copy of it is dropped, and ten are kept. After "a"
    // and then "b", searching for "a" again gives "a", "b".
    histories(call.var.world).set(person.userId, [name, ...earlier.filter((one) => one !== name)].slice(0, 10))
  }
  return answerPage(call, matching(query), query)
})

searchCalls.get('/scenic-travel-api/scenic/search/history', (call) =>
  okErrorCode(call, histories(call.var.world).get(visitor(call)?.userId ?? '') ?? []),
)

searchCalls.post('/scenic-travel-api/scenic/search/history/clear', (call) => {
  // Removes the whole entry; the history call then falls back to an empty list.
  histories(call.var.world).delete(visitor(call)?.userId ?? '')
  return okErrorCode(call)
})

searchCalls.post('/scenic-travel-api/hotRecommend/listAll', needs('publishStatus'), (call) =>
  okErrorCode(
    call,
    spots.slice(0, 8).map((spot) => ({ id: spot.scenicId, scenicShortName: spot.name, scenicId: spot.scenicId, reservationId: reservationIdOf(spot) })),
  ),
)

const discountRow = ({ id, name, currentPrice }: Product) => ({ productId: id, name, price: currentPrice })

searchCalls.post('/scenic-travel-api/scenic/search/specialDocument', needs('longitude', 'latitude', 'specialDocumentType'), async (call) => {
  const query = await bodyOf<Query>(call)
  const wanted = String(query.specialDocumentType)
  // Companies go by their own number.
  const accepts = ({ specialDocumentCodesMap = {}, specialDocumentType }: Product) => wanted in specialDocumentCodesMap || wanted === specialDocumentType
  // A spot stays only if at least one of its goods on sale accepts the document. The rows added
  // below list just those goods, so the list is never empty.
  const found = matching(query).filter((spot) => onSaleIn(spot).some(accepts))
  return answerPage(call, found, query, (spot) => ({
    subMerchantId: merchantOf(spot).mchId,
    specialDocumentProductList: onSaleIn(spot).filter(accepts).map(discountRow),
  }))
})

/** The destination guide: the nearest place and the spots around it. */
searchCalls.post('/scenic-travel-api/destination/scenic', needs('tabType', 'cityCode', 'longitude', 'latitude', 'scenicName'), async (call) => {
  const query = await bodyOf<Query>(call)
  // The spread comes first so that `tabType` 1 wins over whatever was sent, which forces the order
  // by distance.
  return answerPage(call, matching(query), { ...query, tabType: 1 })
})

searchCalls.post('/scenic-travel-api/destination/list', needs('longitude', 'latitude'), async (call) => {
  const query = await bodyOf<Query>(call)
  // `filter` makes a new array, so this sort doesn't disturb the shared order of `spots`. The six
  // nearest are then sent.
  const near = spots.filter(({ kind }) => kind === ScenicReservationType.Buy).sort((a, b) => metresTo(a, query) - metresTo(b, query))
  return okErrorCode(call, withAddresses(call, near.slice(0, 6).map((spot) => ({ ...listItem(call, spot, query), destinationName: spot.name }))))
})
