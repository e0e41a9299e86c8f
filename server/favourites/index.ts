/*
 * Records and lists what users keep as favourites across the lines of business. The write calls
 * differ in path, body and flags, but all end in keep, which files a mark under a business type
 * and an id. Adding and removing must therefore arrive at the same pair, or the mark stays behind.
 * The list call goes the other way: it takes the marks from keptBy, asks recordOf what to show for
 * each, and pages the result.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { HotelFavouriteType, HotelKind } from '../../src/core/enums/hotel'
import { findHotel } from '../hotel/hotels.data'
import { ok, okErrorCode, pageOf } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { bodyOf, formOf, idFrom, needs, needsInQuery, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { isKept, keep, keptBy } from './kept'
import { recordOf } from './record'

/** The favourites of all lines of business: each is told of a change in its own way, one list shows them all. */
export const favourites = service()

const fields = (call: Call) => bodyOf<Record<string, string | number>>(call)

/** Calls whose body names the thing and says whether it is a favourite. */
const plainCalls = [
  ['/gateway/scenic/api/scenic-travel-api/userCollect/userFavorite', BusinessType.Scenic, 'collectId', { status: 1 }],
  ['/gateway/route/api/product/client/product/coupon/collectProduct', BusinessType.Route, 'productId', { status: 1 }],
  ['/gateway/fun/api/smart-travel-admin/hotwordsstroe/save', BusinessType.Entertainment, 'activityId', { cancel: 1 }],
  ['/gateway/api/activity/calendar/collect', BusinessType.Activity, 'activityId', { action: 0 }],
  ['/gateway/api/audio/collect', BusinessType.Sonvale, 'productId', { favorite: 1 }],
  ['/live/api/video-record/collect', BusinessType.ExcitingVideo, 'vid', { enable: 1 }],
] as const
for (const [path, businessType, idKey, isOn] of plainCalls) {
  // The one entry of isOn holds the flag's name and the value that means kept. For { action: 0 }
  // the flag is action: 0 sets the mark and 1 removes it. A new row must have exactly one such
  // pair.
  const [[flag, on]] = Object.entries(isOn)
  favourites.post(path, signedIn, needs(idKey, flag), async (call) => {
    const sent = businessType === BusinessType.Sonvale ? await formOf<string>(call) : await fields(call)
    // Number() levels the text '1' of a form with the number 1 of a JSON body. Any value other
    // than the expected one removes the mark.
    keep(call, businessType, sent[idKey], Number(sent[flag]) === on)
    // The paths under /gateway/api and /live take one form of answer, the scenic, route and fun
    // gateways the other.
    return path.startsWith('/gateway/api') || path.startsWith('/live') ? ok(call) : okErrorCode(call)
  })
}

favourites.post('/gateway/scenic/api/scenic-travel-api/userCollect/status', needs('collectId', 'collectType'), async (call) =>
  okErrorCode(call, isKept(call, BusinessType.Scenic, (await fields(call)).collectId) ? 1 : 0),
)

/** Hotels, homestays and packages share their calls, so their ids say which they are. */
function keepStay(call: Call, id: unknown, isKept: boolean) {
  // An id that findHotel doesn't know is filed under homestays, as is a hotel record of another
  // kind. Adding and deleting share this rule, so a delete finds the type under which the mark was
  // stored.
  keep(call, findHotel(id)?.kind === HotelKind.hotel ? BusinessType.Hotel : BusinessType.Homestay, id, isKept)
  return ok(call)
}
const hotels = '/gateway/hotel/api/varnelo-hotel-mall/favorite'
favourites.post(`${hotels}/storeSeller`, signedIn, needs('sellerId', 'type'), async (call) => keepStay(call, (await formOf<'sellerId'>(call)).sellerId, true))
favourites.post(`${hotels}/storeHotItem`, signedIn, needs('itemId', 'type'), async (call) => keepStay(call, (await formOf<'itemId'>(call)).itemId, true))
favourites.delete(`${hotels}/delete`, signedIn, needsInQuery('type'), (call) => {
  const { id, sellerId, type } = call.req.query()
  // Hotels of the PMS type are named by sellerId, everything else by id. Only type is checked
  // beforehand; if the chosen id is missing, keep refuses the call.
  return keepStay(call, Number(type) === HotelFavouriteType.PMS_HOTEL ? sellerId : id, false)
})

const food = '/gateway/food/api/fdq/mall/favourite'
favourites.post(`${food}/add`, signedIn, encrypted, async (call) => {
  keep(call, BusinessType.Foods, (await fields(call)).collectionId, true)
  return ok(call, { code: 200 })
})
favourites.post(`${food}/cancelById`, signedIn, encrypted, async (call) => {
  keep(call, BusinessType.Foods, idFrom((await bodyOf<{ ids: string }>(call)).ids), false)
  return ok(call, { code: 200 })
})

const shopping = '/site/shopping/wsc/api-vuser/favourite'
for (const [path, isAdded] of [['outAddItem', true], ['outDelAddItem', false]] as const) {
  favourites.post(`${shopping}/${path}`, signedIn, (call) => {
    keep(call, BusinessType.Buy, call.req.query('itemId'), isAdded)
    return ok(call)
  })
}

// Stories tell no state: each call turns the mark over.
const show = '/gateway/api/shj/ecommendApi'
function turn(call: Call, businessType: number, id: unknown) {
  // Sending the same call twice brings back the first state, so a repeated request undoes the
  // mark.
  keep(call, businessType, id, !isKept(call, businessType, id))
  return ok(call)
}
favourites.post(`${show}/strategy/saveCollect`, signedIn, needs('strategyId'), async (call) => turn(call, BusinessType.Strategy, (await formOf<'strategyId'>(call)).strategyId))
favourites.post(`${show}/talentRecommend/saveCollect`, signedIn, (call) => turn(call, BusinessType.Recommend, call.req.query('talentRecommendId')))

/** Food tells the path of a cover alone. */
const foodFields = ({ url = '' }: { url?: string }) => ({ url: url.replace('storage:/', '') })

favourites.get('/gateway/api/userCollect', signedIn, (call) => {
  const { bizType, pageNo, pageSize } = call.req.query()
  // Without bizType the types stay undefined and marks of every line of business are listed.
  const types = bizType?.split(',').map(Number)
  const all = keptBy(call).flatMap((kept) => {
    // A mark of a type not asked for, or one that recordOf can't describe, is dropped before
    // paging, so it leaves no gap on a page.
    const record = !types || types.includes(kept.businessType) ? recordOf(kept) : undefined
    if (!record) return []
    const own = kept.businessType === BusinessType.Foods ? foodFields(record) : { productId: kept.id }
    // Later spreads win: a record may bring its own favoritesNum, while id comes from the mark.
    // Otherwise the number is derived from the id and stays the same between calls: 11001 × 37 =
    // 407037, modulo 1200 gives 237. businessType is set last because the mark holds it as a
    // number and the list gives it as text.
    return [{ favoritesNum: (Number(kept.id) * 37) % 1200, ...record, ...own, ...kept, businessType: String(kept.businessType) }]
  })
  const { records: list, current, pages } = pageOf(all, pageNo, pageSize)
  return ok(call, withAddresses(call, { list, hasNextPage: current < pages }))
})
