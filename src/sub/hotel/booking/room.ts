/*
 * Brings rooms from two sources, a supplier and the houses' own system, into the one shape that
 * booking works with. `supplierRoom` and `ownRoom` each map their own field names, but share
 * `bounds` for the number of rooms and `pricedNights` for the prices. A stay that can't be priced
 * in full throws a `ServerError` while the object is being built, so a caller never holds a room
 * with gaps in its nights.
 */
import { ServerError } from '@/core/apis/answers'
import type { CouponCommodity } from '@/core/apis/coupons'
import type { RoomOrderBody } from '@/core/apis/hotel/orders'
import type { PmsCancelRules, PmsRoomTypeInfo } from '@/core/apis/hotel/pms'
import type { SupplierRoomDetail } from '@/core/apis/hotel/supplier'
import { BusinessType } from '@/core/enums/business-type'
import { HotelCouponCategory, HotelDataSource, HotelKind, PmsChannel, SellerKind } from '@/core/enums/hotel'
import { breakfastText, OrderAcceptanceSetting } from '@/core/enums/hotel-room'
import { ownTerms, supplierTerms, type CancelTerms } from '../rooms/cancellation'
import { texts } from '../rooms/offers'
import { bedTexts, facilityNames } from '../rooms/own-offers'
import { breakfastCount } from '../rooms/supplier-offers'
import { nightsIn, type Stay } from '../stay/stay'

/** A room that is being booked, whoever sells it. */
export interface RoomToBook {
  hotelName?: string
  name?: string
  isConfirmedAtOnce: boolean
  facts: string
  cancel: CancelTerms
  /** "HH:mm": the last time to book it for the same night. */
  latest?: string
  /**
   * At least 1, and `max` is 999 where the source names no limit; see `bounds`.
   */
  min: number
  max: number
  /** Fen for one room. */
  nights: { date?: string; price: number }[]
  /**
   * How many rooms and at what price isn't known from the room alone, so the type leaves both out.
   */
  commodity: Omit<CouponCommodity, 'number' | 'price'>
  order: Pick<RoomOrderBody, 'hotelId' | 'goodsId' | 'dataSource' | 'roomId'>
  /** For the notes on the stay. */
  attributes?: SupplierRoomDetail
  /**
   * Set by `ownRoom` only, as `attributes` is by `supplierRoom` only.
   */
  cancelRules?: PmsCancelRules
}

/** Fen for one room over all nights. */
export const stayPrice = ({ nights }: Pick<RoomToBook, 'nights'>) => nights.reduce((sum, { price }) => sum + price, 0)

interface Sold {
  bookingRule?: { roomCountMin?: number; roomCountMax?: number }
  /**
   * The price is optional here but required in `RoomToBook`; `pricedNights` closes that gap.
   */
  priceDetailList?: { date?: string; price?: number }[]
}

/** Refuses where a price or a whole night is missing: no night is one for nothing. */
function pricedNights({ priceDetailList = [] }: Sold, stay: Stay): RoomToBook['nights'] {
  // An entry without a price is dropped, which makes the count below fall short. A negative price
  // becomes 0.
  const nights = priceDetailList.flatMap(({ date, price }) => (price === undefined ? [] : { date, price: Math.max(0, price) }))
  // Both counts matter. With three entries, one of them unpriced, for a stay of two nights, two
  // remain: enough for the stay, but fewer than the three listed, so it is refused.
  const isWhole = nights.length === Math.max(priceDetailList.length, nightsIn(stay))
  // It is the sum that is tested for zero: nights at 0 and 32000 pass, nights at 0 and 0 don't.
  if (!isWhole || !stayPrice({ nights })) throw new ServerError('所选日期暂不可预订，请重新选择')
  return nights
}

/**
 * The defaults stand in for undefined only, so `Math.max` and `||` deal with zero: a rule of 0 to
 * 0 gives 1 to 999, the same as no rule at all.
 */
const bounds = ({ bookingRule: { roomCountMin = 1, roomCountMax } = {} }: Sold) => ({ min: Math.max(1, roomCountMin), max: roomCountMax || 999 })

/**
 * Whatever isn't a hotel counts as a homestay, also a supplier's room whose `hotelKind` was left
 * out.
 */
const businessOf = (isHotel: boolean) => String(isHotel ? BusinessType.Hotel : BusinessType.Homestay)

/** Of a day, for rooms that nobody can book after midnight for the night that has begun. */
const lastMinute = '23:59'

export function supplierRoom(room: SupplierRoomDetail, stay: Stay, hotelKind?: string): RoomToBook {
  const { hotelId, roomId, id: goodsId, capacity, areaRange } = room
  // The `&&` keeps an absent number from being written out as "undefined人入住".
  const facts = texts(room.bedContent, capacity && `${capacity}人入住`, areaRange && `${areaRange}m²`, room.windowStatus, room.internetWayName)
  // Coupons go by the room here, not by the offer: offers with the same `roomId` share one
  // `skuId`, while the order still names the offer as `goodsId`.
  const id = String(roomId)
  return {
    hotelName: room.hotelName,
    name: room.name,
    isConfirmedAtOnce: Boolean(room.confirmType),
    facts: [breakfastCount(room.breakfastNum), ...facts].join(' | '),
    cancel: supplierTerms(room.cancelRule, stay[0]),
    latest: room.bookingRule?.dayBreakBooking ? undefined : lastMinute,
    ...bounds(room),
    nights: pricedNights(room, stay),
    commodity: { businessId: businessOf(hotelKind === HotelKind.hotel), categoryId: HotelCouponCategory.txfc, spuId: String(hotelId), skuId: id, unionId: id },
    order: { hotelId, goodsId, dataSource: HotelDataSource.TXFC, roomId },
    attributes: room,
  }
}

export function ownRoom(room: PmsRoomTypeInfo, stay: Stay): RoomToBook {
  const { id: goodsId, pmsHotelInfoId: hotelId, sellerId, area } = room
  // Only the first two facilities are named, to follow breakfast and area; the beds are put before
  // them all below.
  const facts = texts(breakfastText[room.isIncludeBreakfast ?? ''], area && `${area}m²`, ...facilityNames(room.facilityClassifyList).slice(0, 2))
  // Unlike a supplier's room, coupons go by the same id that the order has as `goodsId`.
  const id = String(goodsId)
  return {
    hotelName: room.sellerName,
    name: room.psmRealRoomName,
    isConfirmedAtOnce: room.orderAcceptanceSetting === OrderAcceptanceSetting.Auto,
    facts: texts(bedTexts(room.bedList).join('|'), ...facts).join(' | '),
    cancel: ownTerms(room, stay[0]),
    latest: room.latestReservationTime,
    ...bounds(room),
    nights: pricedNights(room, stay),
    commodity: {
      businessId: businessOf(room.sellerType === SellerKind.hotel),
      categoryId: HotelCouponCategory.pms,
      shopId: String(sellerId ?? ''),
      spuId: String(hotelId),
      skuId: id,
      unionId: id,
    },
    order: {
      hotelId,
      goodsId,
      dataSource: room.channel === PmsChannel.DINGDANLL ? HotelDataSource.PMS : HotelDataSource.KQPTE,
      roomId: room.psmRealRoomId,
    },
    cancelRules: room,
  }
}
