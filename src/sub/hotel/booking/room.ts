import type { CouponCommodity } from '@/core/apis/coupons'
import type { RoomOrderBody } from '@/core/apis/hotel/orders'
import type { PmsCancelRules, PmsRoomTypeInfo } from '@/core/apis/hotel/pms'
import type { SupplierRoomDetail } from '@/core/apis/hotel/supplier'
import { BusinessType } from '@/core/enums/business-type'
import { HotelCouponCategory, HotelDataSource, HotelKind, PmsChannel, SellerKind } from '@/core/enums/hotel'
import { breakfastText, OrderAcceptanceSetting } from '@/core/enums/hotel-room'
import { finalText, texts } from '../rooms/offers'
import { bedTexts, facilityNames } from '../rooms/own-offers'
import { breakfastCount } from '../rooms/supplier-offers'

/** A room that is being booked, whoever sells it. */
export interface RoomToBook {
  hotelName?: string
  name?: string
  isConfirmedAtOnce: boolean
  facts: string
  /** Until when it can be canceled; `refund` says the same in the rules. */
  cancel?: string
  refund?: string
  min: number
  max: number
  /** Fen for one room. */
  nights: { date?: string; price: number }[]
  commodity: Omit<CouponCommodity, 'number' | 'price'>
  order: Pick<RoomOrderBody, 'hotelId' | 'goodsId' | 'dataSource' | 'roomId'>
  /** For the notes on the stay. */
  attributes?: SupplierRoomDetail
  cancelRules?: PmsCancelRules
}

/** Fen for one room over all nights. */
export const stayPrice = ({ nights }: Pick<RoomToBook, 'nights'>) => nights.reduce((sum, { price }) => sum + price, 0)

/** A room whose price didn't come isn't one for nothing. */
const priced = (room: RoomToBook) => (stayPrice(room) > 0 ? room : undefined)

interface Sold {
  bookingRule?: { roomCountMin?: number; roomCountMax?: number }
  priceDetailList?: { date?: string; price?: number }[]
}

const bounds = ({ bookingRule: { roomCountMin = 1, roomCountMax } = {}, priceDetailList = [] }: Sold) => ({
  min: Math.max(1, roomCountMin),
  max: roomCountMax || 999,
  nights: priceDetailList.map(({ date, price = 0 }) => ({ date, price: Math.max(0, price) })),
})

const businessOf = (isHotel: boolean) => String(isHotel ? BusinessType.Hotel : BusinessType.Homestay)

function cancelTexts({ cancelType, aheadCancelDate, aheadCancelHours }: NonNullable<SupplierRoomDetail['cancelRule']> = {}) {
  if (cancelType === 0) return { cancel: finalText, refund: '该订单不可被取消更改' }
  if (!aheadCancelDate) return { cancel: '入住日18:00前可以取消', refund: '入住日18:00前可以取消' }
  const until = `${aheadCancelDate} ${aheadCancelHours ?? ''} 前`
  return { cancel: `${until}可取消`, refund: `${until}可以取消` }
}

export function supplierRoom(room: SupplierRoomDetail, hotelKind?: string): RoomToBook | undefined {
  const { hotelId, roomId, id: goodsId, capacity, areaRange } = room
  const facts = texts(room.bedContent, capacity && `${capacity}人入住`, areaRange && `${areaRange}m²`, room.windowStatus, room.internetWayName)
  const id = String(roomId)
  return priced({
    hotelName: room.hotelName,
    name: room.name,
    isConfirmedAtOnce: Boolean(room.confirmType),
    facts: [breakfastCount(room.breakfastNum), ...facts].join(' | '),
    ...cancelTexts(room.cancelRule),
    ...bounds(room),
    commodity: { businessId: businessOf(hotelKind === HotelKind.hotel), categoryId: HotelCouponCategory.txfc, spuId: String(hotelId), skuId: id, unionId: id },
    order: { hotelId, goodsId, dataSource: HotelDataSource.TXFC, roomId },
    attributes: room,
  })
}

export function ownRoom(room: PmsRoomTypeInfo): RoomToBook | undefined {
  const { id: goodsId, pmsHotelInfoId: hotelId, sellerId, area } = room
  const facts = texts(breakfastText[room.isIncludeBreakfast ?? ''], area && `${area}m²`, ...facilityNames(room.facilityClassifyList).slice(0, 2))
  const id = String(goodsId)
  return priced({
    hotelName: room.sellerName,
    name: room.psmRealRoomName,
    isConfirmedAtOnce: room.orderAcceptanceSetting === OrderAcceptanceSetting.Auto,
    facts: texts(bedTexts(room.bedList).join('|'), ...facts).join(' | '),
    ...bounds(room),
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
  })
}
