import { BusinessType } from '../../src/core/enums/business-type'
import { FcxClientStatus, TravelOrderSource, TravelOrderType } from '../../src/core/enums/travel-order'
import { dateTime } from '../lib/dates'
import { machine, minutes, refundPause } from '../user-orders/machine'
import type { Line } from '../user-orders/order'
import { statusOf } from '../user-orders/status'

const { ToBeSent, ToBeReceiving } = FcxClientStatus
const day = 86_400_000

/** Chartered cars and transfers. */
export const car: Line = {
  businessType: BusinessType.Travel,
  type: String(TravelOrderType.Charter),
  goods: 'route',
  machine: machine(FcxClientStatus, {
    ToBePay: { tab: 1, pay: 'ToBeSent', cancel: 'Canceled', byItself: ['cancel', minutes(15)] },
    ToBeSent: { tab: 2, refund: 'ToBeRefund' },
    ToBeReceiving: { tab: 2, refund: 'ToBeRefund' },
    Received: { tab: 2, use: 'Progress' },
    Progress: { tab: 2 },
    ToBeRefund: { tab: 4, repay: 'RefundSuccess', byItself: ['repay', refundPause] },
    Refunding: { tab: 4, repay: 'RefundSuccess' },
    RefundSuccess: { tab: 4 },
    PartialRefund: { tab: 4 },
    RefundFail: { tab: 4, isRefused: true },
  }),
  // Accepted cars leave the day after tomorrow and can go back; it is too late for one that a driver has taken.
  fields(order) {
    const { orderId, placedAt } = order
    const isOpen = [ToBeSent, ToBeReceiving].some((status) => status === statusOf(order))
    return {
      storeName: '黔程包车',
      origin: '贵阳北站',
      dest: '黄果树瀑布',
      startTime: dateTime(isOpen ? Date.now() + 2 * day : placedAt + day),
      extendInfo: JSON.stringify({ orderId, orderSrc: TravelOrderSource.FCX, productName: '7座商务车 包车1日' }),
    }
  },
}
