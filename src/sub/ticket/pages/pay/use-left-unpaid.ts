import { showModal } from '@/platform/feedback'
import type { ScenicPlaceOrderBody } from '@/core/apis/ticket/orders'
import { formatSum } from '@/core/utils/format'
import { findLeftUnpaid } from './ticket-road'

/**
 * Who left the cashier finds the order again that waits there, in place of a second one. Answers the
 * order that the user wants to pay; asks about it once.
 */
export function useLeftUnpaid() {
  let isAsked = false

  return async (request: ScenicPlaceOrderBody): Promise<string | undefined> => {
    if (isAsked) return undefined
    isAsked = true
    const order = await findLeftUnpaid(request).catch(() => undefined)
    if (!order) return undefined
    const content = `您有一笔相同的订单待付款（${formatSum(order.paidPrice)}），直接去支付即可，无需重复下单。`
    const goesOn = await showModal({ title: '温馨提示', content, cancelText: '重新下单', confirmText: '去支付' })
    return goesOn ? order.orderId : undefined
  }
}
