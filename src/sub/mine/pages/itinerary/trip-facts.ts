/*
 * Turns a booked trip into the words on its card. tripKinds holds, by business code, an icon, an
 * optional status and functions that compose their lines from the trip handed to them; hotels and
 * homestays share one entry. The price is worked out apart from that table, by tripPrice.
 */
import type { MyTripItem } from '@/core/apis/itineraries'
import { BusinessType } from '@/core/enums/business-type'
import { byCode } from '@/core/enums/tables'
import { formatSum } from '@/core/utils/format'

/** What the card of a booked order says, by its business. */
interface TripKind {
  icon: string
  text: (trip: MyTripItem) => string | undefined
  status?: string
  facts?: (trip: MyTripItem) => string[]
}

/**
 * Keeps the first ten characters: "2026-03-04 14:00:00" becomes "2026-03-04", and a missing time
 * becomes an empty string.
 */
const dayOf = (time = '') => time.slice(0, 10)

/**
 * From "2026-03-04 14:00:00" and "2026-03-04 16:30:00" comes "2026-03-04 14:00 - 16:30". An end
 * without a clock part leaves just checkinDate.
 */
function playTime({ checkinTime = '', checkinEndTime = '', checkinDate = '' }: MyTripItem): string {
  const end = checkinEndTime.slice(11, 16)
  return end ? `${checkinTime.slice(0, 16)} - ${end}` : checkinDate
}

const stay: TripKind = {
  icon: '/business/icon_hotel.png',
  text: () => '酒店/民宿',
  facts: ({ address = '', checkinTime, checkinEndTime, bookingDays = 0, rooms = 0 }) => [
    address,
    `${dayOf(checkinTime)} 至 ${dayOf(checkinEndTime)}`,
    `${bookingDays}晚/${rooms}间`,
  ],
}

export const tripKinds = byCode<TripKind>({
  [BusinessType.Scenic]: {
    icon: '/business/icon_ticket.png',
    text: () => '景区门票',
    status: '待入园',
    facts: ({ tripDate, orderTime = '', visitorCount = 0 }) => [
      `入园时间：${dayOf(tripDate)}`,
      `下单时间：${orderTime}`,
      ...(visitorCount > 0 ? [`游客人数：${visitorCount}人`] : []),
    ],
  },
  [BusinessType.Hotel]: stay,
  [BusinessType.Homestay]: stay,
  [BusinessType.Route]: { icon: '/route/images/order/shop-icon-new.png', text: ({ storeName }) => storeName },
  [BusinessType.Entertainment]: {
    icon: '/business/icon_play.png',
    text: () => '文娱',
    status: '待使用',
    facts: (trip) => [`游玩时间：${playTime(trip)}`, `X${trip.num ?? 0}`],
  },
})

/** Nothing for what has no price. */
export function tripPrice({ price }: MyTripItem): string {
  // Number(null) is 0, so without this line a null price would be written as a sum of zero.
  if (price === undefined || price === null) return ''
  // Zero is a price; a negative or unreadable one gives an empty string.
  return Number(price) >= 0 ? formatSum(price) : ''
}
