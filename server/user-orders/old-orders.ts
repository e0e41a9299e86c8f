/*
 * Invents the orders of one sample member anew on every call and stores nothing; anybody else gets
 * an empty list. Kind, goods, state and number all follow from the position in the list, so the
 * detail call finds the same order that the list call showed, while the dates move along with
 * today.
 */
import { OrderStatus, orderStatusLabels } from '../../src/core/enums/order-status'
import { selection } from '../decoration/goods'
import { Refusal, okErrorCode, pageOf } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import type { Person } from '../people'
import { member } from './samples'

/** What is left of the former order system. */
export const oldOrders = service()

const day = 86_400_000

/** Tickets, coupons, hotels and goods, and what only one of them has. */
const kinds = [
  { businessTypeId: 1, goods: 'scenic', orderPersonList: [{ name: '杨小雨' }, { name: '龙山' }] },
  { businessTypeId: 3, goods: 'food', returnSet: 1 },
  { businessTypeId: '4', goods: 'hotel', hotelSpecification: 3, orderPersonList: [{ name: '杨小雨' }] },
  { businessTypeId: 5, goods: 'gift', receiptInfo: { areaName: '贵州省贵阳市南明区', address: '文昌北路1号' }, discountPrice: 500 },
]
/**
 * Changes after every four orders, while the kind changes with each one; so the first sixteen
 * orders show each kind in each state.
 */
const states = [OrderStatus.Completed, OrderStatus.Refunded, OrderStatus.Canceled, OrderStatus.Used]

const ordersOf = ({ userId }: Person) =>
  Array.from({ length: userId === member ? 22 : 0 }, (_, at) => {
    // `goods` is only the topic to pick from and is held back; the rest of the kind goes into the
    // order as it is.
    const { goods, ...kind } = kinds[at % kinds.length]!
    const offer = selection(goods)
    // Starts over when the topic has fewer goods than there are orders. A topic without goods
    // would throw here, and a missing price counts as 9900 fen.
    const { goodsName, coverUrl, minPrice = 9900, extInfo } = offer[at % offer.length]!
    // The first order is 400 days old and the last, at 21, is 400 + 189 = 589, so the list is
    // newest first without sorting.
    const placed = Date.now() - (400 + at * 9) * day
    // Order 9 gives floor(9 / 4) = 2, a canceled one; from order 16 on the states begin again.
    const status = states[Math.floor(at / 4) % states.length]!
    // Refunded orders count as paid too; only canceled ones go without `payNo` and `payTime`.
    const isPaid = status !== OrderStatus.Canceled
    return {
      ...kind,
      orderId: `2${String(at).padStart(11, '0')}`,
      saleSubMerchantName: extInfo.shopName ?? goodsName,
      status,
      orderStatusName: orderStatusLabels[status],
      productName: goodsName,
      quantity: 2,
      currentPrice: minPrice * 2,
      paidPrice: minPrice * 2,
      useStartTime: dateTime(placed + 5 * day).slice(0, 10),
      useEndTime: dateTime(placed + 8 * day).slice(0, 10),
      purchaserName: '杨小雨',
      purchaserPhone: '13800000001',
      orderTime: dateTime(placed),
      orderProductAttribute: {
        productCoverUrl: coverUrl,
        hotelRoomType: kind.businessTypeId === '4' ? '山景大床房' : undefined,
        hotelLabel: '含双早',
        validityStartTime: dateTime(placed).slice(0, 10),
        validityEndTime: dateTime(placed + 90 * day).slice(0, 10),
        returnableEndTime: dateTime(placed + 90 * day).slice(0, 10),
        costDescription: '订单所列项目',
      },
      refundApply: status === OrderStatus.Refunded ? { title: '退款成功', refundDelTime: dateTime(placed + day) } : undefined,
      ...(isPaid ? { payNo: `9${at}0000${at}`, payTime: dateTime(placed + 60_000) } : {}),
      ...(status === OrderStatus.Completed ? { completeTime: dateTime(placed + 9 * day) } : {}),
    }
  })

oldOrders.post('/queryOrderListForClient', signedIn, async (call) => {
  const { pageNo, pageSize } = await bodyOf<{ pageNo: number; pageSize: number }>(call)
  const { records: list, total } = pageOf(ordersOf(call.var.person), pageNo, pageSize)
  return okErrorCode(call, withAddresses(call, { list, total }))
})

oldOrders.post('/queryOrderForClient', signedIn, needs('orderId'), async (call) => {
  const { orderId } = await bodyOf<{ orderId: string }>(call)
  // Searches the person's own orders alone, and by strict equality: the number has to come as
  // text, such as 200000000007 for the eighth order.
  const order = ordersOf(call.var.person).find((one) => one.orderId === orderId)
  if (!order) throw new Refusal('订单不存在')
  return okErrorCode(call, withAddresses(call, order))
})
