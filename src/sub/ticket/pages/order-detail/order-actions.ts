/*
 * Works out which buttons an order shows. The whole row is written down in its order on the page,
 * with a `shown` flag beside each button, and the ones that don't apply are dropped at the end.
 * Moving an entry in the array therefore moves its button.
 */
import type { ScenicOrderDetail } from '@/core/apis/scenic/orders'
import { OrderStatus } from '@/core/enums/order-status'
import { canAskForRefund } from '@/core/service/scenic-orders'

export type OrderActionKey = 'cancel' | 'refund' | 'refundRecords' | 'pay' | 'evaluate'

export interface OrderAction {
  key: OrderActionKey
  text: string
  /** What most users come for. */
  filled: boolean
}

/** The buttons of an order, from left to right. */
export function actionsOf(order: ScenicOrderDetail): OrderAction[] {
  const { status, paidPrice, refundApplyList } = order
  const isOpen = status === OrderStatus.ToBePay
  const actions: (OrderAction & { shown: boolean })[] = [
    { key: 'cancel', text: '取消订单', filled: false, shown: isOpen },
    { key: 'refund', text: paidPrice === 0 ? '取消预约' : '申请退款', filled: false, shown: canAskForRefund(order) },
    { key: 'refundRecords', text: '查看退款记录', filled: true, shown: Boolean(refundApplyList?.length) },
    { key: 'pay', text: '去支付', filled: true, shown: isOpen },
    { key: 'evaluate', text: '去评价', filled: true, shown: status === OrderStatus.ToBeEvaluate },
  ]
  // Dropping entries keeps the order of the rest. An unpaid order without refunds, for instance,
  // keeps 'cancel' before 'pay'.
  return actions.filter(({ shown }) => shown)
}
