import { getHotOrderDetail, queryThirdOrderDetail, type HotelOrderMoney, type PackageOrderBody, type RoomOrderBody, type ThirdMallOrderDetail } from '@/core/apis/hotel/orders'
import { formatYmd } from '@/core/utils/date'
import { isSameIn } from '@/core/utils/same'
import { namesKey } from '@/core/utils/set-key'

/** Fen, before coupons: those may be others by then. */
const priceOf = ({ itemMoney, couponAmount }: HotelOrderMoney) => Number(itemMoney) + couponAmount

/** Rooms for some nights, by who sleeps there; an order tells whether it can be canceled by its price alone. */
export const roomSubject = {
  keyOf: ({ goodsId, useStartTime, useEndTime, quantity, persons }: RoomOrderBody) => [goodsId, useStartTime, useEndTime, quantity, namesKey(persons)],
  async isIt(orderNo: string, body: RoomOrderBody) {
    const order: Partial<ThirdMallOrderDetail> = (await queryThirdOrderDetail(orderNo)) ?? {}
    const price = order.nightInfoList?.reduce((sum, { sellPrice = 0, quantity = 0 }) => sum + sellPrice * quantity, 0)
    return (
      isSameIn(order, body, 'hotelId', 'roomId', 'quantity') &&
      formatYmd(order.useStartTime) === formatYmd(body.useStartTime) &&
      formatYmd(order.useEndTime) === formatYmd(body.useEndTime) &&
      namesKey(order.persons) === namesKey(body.persons) &&
      (price === undefined || price === priceOf(body))
    )
  },
}

/** So many packages of a kind; an order tells the kind by its price alone. */
export const packageSubject = {
  keyOf: ({ commodityId, commodityItemId, itemNum }: PackageOrderBody) => [commodityId, commodityItemId, itemNum],
  async isIt(orderNo: string, body: PackageOrderBody) {
    const { itemId: commodityId, orderItem, itemNum = orderItem?.itemNum, itemPrice: price = orderItem?.itemPrice } = (await getHotOrderDetail(orderNo)) ?? {}
    return isSameIn({ commodityId, itemNum }, body, 'commodityId', 'itemNum') && (price === undefined || price * body.itemNum === priceOf(body))
  },
}
