/*
 * Joins the hotel calls for search, details, packages and orders into one service, and adds a few
 * small ones that belong to none of them. Those answer from the favourites, the clock or the
 * decoration goods.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { goodsOf } from '../decoration/goods'
import { isKept } from '../favourites/kept'
import { ok } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { withAddresses } from '../lib/stored'
import { detailCalls } from './details'
import { orderCalls } from './orders'
import { packageCalls } from './packages'
import { searchCalls } from './search'

/** Hotels, and packages of them. */
export const hotel = service()

// Mounted at the root, so the paths in each group are already complete and must not clash.
for (const calls of [searchCalls, detailCalls, packageCalls, orderCalls]) hotel.route('/', calls)

/** The kinds share their ids. */
hotel.get('/favorite/get', needs('id', 'type'), (call) => {
  // A favourite under either business line counts, and the answer is null if there is none.
  const isFavourite = [BusinessType.Hotel, BusinessType.Homestay].some((line) => isKept(call, line, call.req.query('id')))
  return ok(call, isFavourite ? { id: call.req.query('id') } : null)
})

hotel.get('/time/getCurrentTime', (call) => ok(call, dateTime()))
hotel.get('/platformConfig/getTimeRangeConfig', (call) => ok(call, { validPayPeriod: 30 }))

/** A hotel as a stop of a route. */
hotel.post('/varnelo-mall/tmcHotel/detail', needs('id', 'dataSource'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  // Reads the goods, not the hotel list, so score and star are fixed values here.
  const { goodsName: hotelName, coverUrl: hotelPicUrl, customizeKeyword, customizeDescription } = goodsOf(String(id))
  const record = { hotelName, hotelPicUrl, hotelScore: 4.8, hotelStar: 4, themeTagName: customizeKeyword.join(','), address: customizeDescription }
  return ok(call, withAddresses(call, record))
})
