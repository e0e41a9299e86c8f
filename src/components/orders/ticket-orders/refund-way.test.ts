// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { OrderStatus } from '@/core/enums/order-status'
import { refundWay, type RefundableOrder } from './refund-way'

/**
 * No time of the service and no platform fields, so the wait for issuing can't apply to it.
 */
const plain: RefundableOrder = { orderId: '1', count: 1, status: OrderStatus.ToBeCheck, orderTime: '2025-05-01 10:00:00' }
const family = { ...plain, count: 2, isPartialRefund: true }
/**
 * Keeps the order time of `plain`, 10:00:00, from which the two rows about issuing count their
 * hour.
 */
const unissued = { ...plain, status: OrderStatus.ToBeDraft, resourcesSkuId: '1', ticketPlatform: 45 }
/**
 * '00000' is the code with which `refundWay` goes on to look at the order itself.
 */
const ok = (data = {}) => ({ errorCode: '00000', data })
const tooEarly = { notice: '当前订单待出票，下单1小时后可申请退款。' }

// 11:00:00 is exactly 3,600,000 ms after the order, and `refundWay` compares with `<=`, so that
// row still waits; one second more gives 3,601,000 and the form.
it.each([
  ['one ticket goes back whole', plain, ok(), { form: '1' }],
  ['several may go back in part', family, ok(), { choice: true }],
  ['once one was checked, only the others can', family, ok({ hasPartialCheck: true }), { form: '2' }],
  ['once one was refunded, only the others can', family, ok({ hasSuccessFulRefund: true }), { form: '2' }],
  ['a ticket still to be issued has to wait an hour', unissued, ok({ sysCurrentTime: '2025-05-01 11:00:00' }), tooEarly],
  ['and no longer', unissued, ok({ sysCurrentTime: '2025-05-01 11:00:01' }), { form: '1' }],
  ['the banks settle the day', plain, { errorCode: '20073', message: '结算中' }, { settling: true }],
  ['the service says no', plain, { errorCode: '1', message: '不支持退款' }, { notice: '不支持退款' }],
])('%s', (_, order, answer, way) => expect(refundWay(order, answer)).toEqual(way))
