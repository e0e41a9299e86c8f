import {
  getHotOrderDetail,
  queryThirdOrderDetail,
  type HotelOrderMoney,
  type HotOrderDetail,
  type PackageOrderBody,
  type RoomOrderBody,
  type ThirdMallOrderDetail,
} from '@/core/apis/hotel/orders'
import { formatYmd } from '@/core/utils/date'
import { isForPeople, peopleKey } from '@/core/utils/people'
import { isSameIn } from '@/core/utils/same'
import type { RoomToBook } from './room'

/** Fen, before coupons: those may be others by then. */
const priceOf = ({ itemMoney, couponAmount }: HotelOrderMoney) => Number(itemMoney) + couponAmount

/** A house may write its own name before that of its room, in an order or on sale. */
const isNamedAlike = (one = '', other = '') => one.includes(other) || other.includes(one)

/**
 * Rooms of a house for some nights, by their guests; an order tells whether it can be canceled by its price alone. Its
 * numbers for house and room may be others than those that were sent: then their names count.
 */
export const roomSubject = (room: () => Pick<RoomToBook, 'hotelName' | 'name'> | undefined) => ({
  keyOf: ({ goodsId, useStartTime, useEndTime, quantity, persons }: RoomOrderBody) => [goodsId, useStartTime, useEndTime, quantity, peopleKey(persons)],
  pointsOf: ({ contactName: 预订人, contactPhone: 联系电话, selectArriveTimeStr: 预计到店 }: RoomOrderBody) => ({ 预订人, 联系电话, 预计到店 }),
  read: async (orderNo: string): Promise<Partial<ThirdMallOrderDetail>> => (await queryThirdOrderDetail(orderNo)) ?? {},
  isIt(order: Partial<ThirdMallOrderDetail>, body: RoomOrderBody) {
    const price = order.nightInfoList?.reduce((sum, { sellPrice = 0, quantity = 0 }) => sum + sellPrice * quantity, 0)
    const isElsewhere = order.hotelName && order.hotelName !== room()?.hotelName && !isSameIn(order, body, 'hotelId')
    return (
      !isElsewhere &&
      (isNamedAlike(order.roomName, room()?.name) || (Boolean(body.roomId) && isSameIn(order, body, 'roomId'))) &&
      isSameIn(order, body, 'quantity') &&
      formatYmd(order.useStartTime) === formatYmd(body.useStartTime) &&
      formatYmd(order.useEndTime) === formatYmd(body.useEndTime) &&
      isForPeople(order.persons, body.persons) &&
      (price === undefined || price === priceOf(body))
    )
  },
})

/** A kind of package that is on sale. */
interface PackageKind {
  name?: string
  commodityItemId?: unknown
}

/** So many packages of a kind; an order tells the kind by its price, and by its name where that is one of those on sale. */
export const packageSubject = (kinds: () => PackageKind[]) => ({
  keyOf: ({ commodityId, commodityItemId, itemNum }: PackageOrderBody) => [commodityId, commodityItemId, itemNum],
  pointsOf: ({ name: 联系人, phone: 手机号 }: PackageOrderBody) => ({ 联系人, 手机号 }),
  read: async (orderNo: string): Promise<Partial<HotOrderDetail>> => (await getHotOrderDetail(orderNo)) ?? {},
  isIt(order: Partial<HotOrderDetail>, body: PackageOrderBody) {
    const { itemId: commodityId, orderItem, itemNum = orderItem?.itemNum, itemPrice: price = orderItem?.itemPrice } = order
    const namesakes = kinds().filter(({ name }) => name === order.hotOrderItemInfos?.[0]?.itemName)
    return (
      isSameIn({ commodityId, itemNum }, body, 'commodityId', 'itemNum') &&
      (price === undefined || price * body.itemNum === priceOf(body)) &&
      (!namesakes.length || namesakes.some((kind) => isSameIn(kind, body, 'commodityItemId')))
    )
  },
})
