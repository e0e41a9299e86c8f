// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { userOrderRow, type UserOrderRecord } from './user-order-rows'

/**
 * The list was read ten minutes after the order, so 20 of the 30 minutes are left: 20 × 60,000 =
 * 1,200,000 ms, the `__countDown` of the first case.
 */
const show = { businessType: 8, id: '1', type: '3', initStatus: 1, orderTime: '2024-05-01 10:00:00', systemDate: '2024-05-01 10:10:00' }
/**
 * Spread over `show` it gives the day and both times; the row is expected to name the day once and
 * to drop the seconds.
 */
const session = { checkinTime: '2024-05-01', startTime: '19:30:00', endTime: '21:30:00' }
const visit = { businessType: 8, type: '1', isReserve: true, initStatus: 1, status: 3, productId: '9', systemDate: '2024-05-02 08:00:00' }

/**
 * Each case gives the tab as well, since the same show reads as an order under 0 and as a refund
 * under 4.
 */
const cases: [name: string, record: UserOrderRecord, tab: number, row: object][] = [
  ['an unpaid show has its half hour', show, 0, { orderType: 1, isToBePay: true, __countDown: 1_200_000, __statusText: '待付款' }],
  ['a show is on at its time', { ...show, ...session }, 0, { __useTime: '2024-05-01 19:30-21:30' }],
  ['among refunds it is a refund', { ...show, initStatus: 7, refundStatus: 5 }, 4, { orderType: 3, isRefunding: true, __statusText: '退款中' }],
  ['a visit that is over can be reviewed', visit, 0, { orderType: 2, isAppoEnded: true, type: '01', scenicId: '9', consumerDateTime: '2024-05-02 00:00:00' }],
  ['a film stays as it is', { ...show, type: '4' }, 4, { ...show, type: '4' }],
  ['an unknown kind stays, without a card', { ...show, type: '7' }, 0, { ...show, type: '7' }],
  ['a homestay without a type keeps its number', { businessType: 3, orderNo: 'a', orderId: 'b' }, 0, { orderNo: 'a', orderType: 1 }],
  ['a hotel is known by its order', { businessType: 2, type: 'hotel', orderId: 'b', status: 3 }, 0, { orderNo: 'b', orderType: 2, refundStatus: 3 }],
  ['a meal is told in yuan', { businessType: 6, type: '0', price: 1990, url: '/a.jpg,/b.jpg' }, 0, { takeoutType: '', paymentPrice: 19.9 }],
  ['an unreadable ticket stays as it is', { businessType: 1, orderInfo: '{', resourcesSkuId: '1' }, 0, { resourcesSkuId: '1' }],
]

// `toMatchObject` compares just the fields that a case names, so the rest of the record may pass
// through without being listed.
it.each(cases)('%s', (_, record, tab, row) => expect(userOrderRow(record, tab)).toMatchObject(row))
