import { getHotOrderDetail, queryThirdOrderDetail, type PackageOrderBody, type RoomOrderBody } from '@/core/apis/hotel/orders'
import { namesKey } from '@/core/utils/set-key'

const day = (time = '') => time.slice(0, 10)

/** Rooms for some nights, by who sleeps there. */
export const roomSubject = {
  keyOf: ({ goodsId, useStartTime, useEndTime, quantity, persons }: RoomOrderBody) => [goodsId, useStartTime, useEndTime, quantity, namesKey(persons)],
  async isIt(orderNo: string, { useStartTime, useEndTime, quantity, persons }: RoomOrderBody) {
    const order = await queryThirdOrderDetail(orderNo)
    const isSameStay = day(order?.useStartTime) === day(useStartTime) && day(order?.useEndTime) === day(useEndTime)
    return isSameStay && order?.quantity === quantity && namesKey(order.persons) === namesKey(persons)
  },
}

/** So many packages of a kind; an order tells the kind by its price alone. */
export const packageSubject = {
  keyOf: ({ commodityId, commodityItemId, itemNum }: PackageOrderBody) => [commodityId, commodityItemId, itemNum],
  async isIt(orderNo: string, { commodityId, itemNum, itemMoney, couponAmount }: PackageOrderBody) {
    const { itemId, orderItem, itemNum: count = orderItem?.itemNum, itemPrice: price = orderItem?.itemPrice } = (await getHotOrderDetail(orderNo)) ?? {}
    const isSameKind = price === undefined || price * itemNum === Number(itemMoney) + couponAmount
    return String(itemId) === String(commodityId) && count === itemNum && isSameKind
  },
}
