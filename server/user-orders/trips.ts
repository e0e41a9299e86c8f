/*
 * Answers one request with what the caller has booked and not used yet, grouped by day. The rows
 * of all businesses run through the kinds table, whose entry for the business type supplies extra
 * fields; a row without an entry drops out. Each remaining row gets a start day, which decides
 * whether it is shown, where it sorts and which group it joins. Days before today are left out.
 */
import { BusinessType, SubBusinessType } from '../../src/core/enums/business-type'
import { EnjoyProductType } from '../../src/core/enums/enjoy'
import { HotelSource } from '../../src/core/enums/hotel'
import { ok } from '../lib/answers'
import { dayFromToday, timeOf } from '../lib/dates'
import { service } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { carOrderOf } from '../travel/orders'
import { orderRowsOf } from './index'
import type { OrderRow } from './row'

/** What somebody has booked and not used yet, by the day on which it begins. */
export const userTrips = service()

const day = 86_400_000

/**
 * Rounding absorbs odd hours, and a stay within one day still counts as 1: from 2026-05-01 to
 * 2026-05-03 gives 2. A type that is not in the lookup falls back to HomestayHot.
 */
const stay = ({ type, storeName, checkinTime, checkinEndTime, num }: OrderRow) => ({
  subBizType: { [HotelSource.hotel]: SubBusinessType.HomestayHotel, [HotelSource.pms]: SubBusinessType.HomestayPmsHotel }[String(type)] ?? SubBusinessType.HomestayHot,
  address: storeName,
  bookingDays: Math.max(1, Math.round((timeOf(String(checkinEndTime)) - timeOf(String(checkinTime))) / day)),
  rooms: num,
})

/** What each business adds; the others have no trips. */
const kinds: Partial<Record<number, (row: OrderRow) => object>> = {
  [BusinessType.Scenic]: ({ isReserve, playTime, checkinTime, visitorCount, num }) => ({
    subBizType: isReserve ? SubBusinessType.ScenicAppoint : SubBusinessType.ScenicTicket,
    tripDate: playTime ?? checkinTime,
    visitorCount: visitorCount ?? num,
  }),
  [BusinessType.Hotel]: stay,
  [BusinessType.Homestay]: stay,
  // The empty object is needed: it keeps the trip with its common fields, while undefined would
  // drop it.
  [BusinessType.Route]: () => ({}),
  [BusinessType.Travel]: carOrderOf,
  // These times replace the common ones, because they are spread later. Without an endTime the
  // field stays empty rather than ending in the word undefined.
  [BusinessType.Entertainment]: ({ type, playTime, startTime, endTime }) => ({
    subBizType: type === EnjoyProductType.Museums ? SubBusinessType.EntertainmentVenue : SubBusinessType.EntertainmentPerform,
    checkinTime: `${String(playTime)} ${String(startTime)}`,
    checkinEndTime: endTime && `${String(playTime)} ${String(endTime)}`,
    checkinDate: playTime,
  }),
}

userTrips.get('/myTripList', signedIn, (call) => {
  const trips = orderRowsOf(call.var.world, call.var.person)
    .filter(({ groups, type }) => groups.includes(2) && type !== EnjoyProductType.Movie)
    .flatMap((row) => {
      const more = kinds[row.businessType]?.(row)
      const { orderId: id, businessType, price, orderTime, checkinTime, checkinEndTime, url: coverUrl, storeName, num } = row
      const common = { id, businessType, price, orderTime, checkinTime, checkinEndTime, coverUrl, storeName, num }
      const date = String(row.startTime ?? row.playTime ?? checkinTime).slice(0, 10)
      // A startTime may be a bare time: '19:30' fails the pattern, so playTime gives the day.
      const start = /^\d{4}-/.test(date) ? date : String(row.playTime).slice(0, 10)
      return more ? [{ start, item: { ...common, tripTitle: row.productName ?? row.name, ...more } }] : []
    })
    .filter(({ start }) => start >= dayFromToday())
    .sort((a, b) => a.start.localeCompare(b.start))
  // The trips are sorted by now and a Set keeps the order of insertion, so the days ascend too.
  const days = [...new Set(trips.map(({ start }) => start))]
  const groups = days.map((date) => ({ date, data: trips.filter(({ start }) => start === date).map(({ item }) => item) }))
  return ok(call, withAddresses(call, groups))
})
