/*
 * Builds the buttons of a travel order and the steps behind them: refund, cancelling, the records
 * of refunds and payment. The order's `clientStatus` decides which are offered. Paying and
 * cancelling both need the order's `id`, so both go through `idOf`, which looks it up among the
 * unpaid orders when the record lacks it. When the order isn't found there, cancelling throws
 * while paying answers with a failure flag.
 */
import { showModal } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { ServerError, UnreadableAnswer } from '@/core/apis/answers'
import {
  cancelTravelOrder,
  queryTravelOrder,
  queryTravelOrderList,
  travelCashDeskPreOrder,
  travelOrderUrl,
  type TravelOrderRecord,
} from '@/core/apis/travel/orders'
import { AsyncOrderFlag } from '@/core/enums/scenic-order'
import { FcxClientStatus as Status } from '@/core/enums/travel-order'
import type { OrderAction } from '@/core/orders/use-order-actions'
import { showServerMessage } from '@/core/service/server-message'
import { isSameId } from '@/core/utils/ids'
import { isCharter } from '@/core/utils/ride'
import { canReturnTravelOrder } from './travel-order'

const accepted: (number | undefined)[] = [Status.ToBeSent, Status.ToBeReceiving, Status.Received]
const refunds: (number | undefined)[] = [Status.ToBeRefund, Status.Refunding, Status.RefundFail, Status.PartialRefund, Status.RefundSuccess]

function openRefund(order: TravelOrderRecord) {
  // The time is checked at the tap, not in `when`, so a late order still shows the button and gets
  // a notice instead of the form.
  if (!canReturnTravelOrder(order)) return void showModal({ title: '提示', content: '该订单已过退款时间。', showCancel: false })
  openPage(isCharter(order) ? '/sub/travel/pages/order/charter/refund-apply' : '/sub/travel/pages/order/transfer/refund-apply', { orderNo: order.orderNo })
}

const hasChanged = '订单已支付或已取消'

/** An unpaid order by itself may come without its `id`, which the list of those tells; nothing where it isn't among them any more. */
async function idOf({ id, orderNo }: TravelOrderRecord): Promise<string | undefined> {
  if (id) return id
  const { records } = await queryTravelOrderList({ pageNo: 1, pageSize: 10, orderStatus: 1 })
  const row = records.find((one) => isSameId(one.orderNo, orderNo))
  // A row without an `id` is an error of its own. Returning undefined here would make the callers
  // say that the order was paid or canceled, though it is still listed as unpaid.
  if (row && !row.id) throw new UnreadableAnswer()
  return row?.id
}

async function cancel(order: TravelOrderRecord): Promise<unknown> {
  const id = await idOf(order)
  if (id) return cancelTravelOrder(id)
  showServerMessage(hasChanged)
  // Showing the message isn't enough: without the throw, `send` would resolve as if the
  // cancellation had gone through.
  throw new ServerError(hasChanged)
}

/**
 * What can be done with a chartered car or a transfer, from left to right. One that the seller didn't take back stands
 * as before: only its refunds tell of it.
 */
export function travelOrderActions(order: TravelOrderRecord, hasRefunds = false): OrderAction[] {
  const { orderNo = '', clientStatus, orderRealAmount: amount } = order
  const isUnpaid = clientStatus === Status.ToBePay
  async function askCashier() {
    const orderId = await idOf(order)
    if (!orderId) return { flag: AsyncOrderFlag.fail, message: hasChanged }
    // The answer is spread first, so that the `orderId` and `flag` set here win over fields of the
    // same name.
    return { ...(await travelCashDeskPreOrder({ orderId, orderNo, amount, url: travelOrderUrl(order) })), orderId, flag: AsyncOrderFlag.success }
  }
  return [
    { text: '申请退款', when: accepted.includes(clientStatus), run: () => openRefund(order) },
    {
      text: '取消订单',
      when: isUnpaid,
      run: ({ change }) =>
        change({
          ask: { title: '取消订单提示', content: '是否确认取消订单？' },
          send: () => cancel(order),
          isDone: async () => (await queryTravelOrder(orderNo)).clientStatus === Status.Canceled,
          done: '已取消',
        }),
    },
    { text: '查看退款记录', when: hasRefunds || refunds.includes(clientStatus), run: () => openPage('/sub/travel/pages/order/refund-list', { orderNo }) },
    {
      text: '去支付',
      when: isUnpaid,
      isMain: true,
      // `orderNo` stands in here when the `id` is missing; the one sent to the cashier is found by
      // `askCashier`.
      run: ({ pay }) => pay({ orderId: order.id ?? orderNo, ask: askCashier, times: 1, timeoutText: '支付失败了' }),
    },
  ]
}
