/*
 * Builds the buttons of a ticket order and holds what a tap on each of them sets off. Whether a
 * button is offered (`when`) is settled from the order as given while the list is built; its `run`
 * gets the means to ask, pay or open a popup from the caller's context. A refund first asks the
 * service, has `refundWay` read the answer, and only then leads to a form, a choice or a notice.
 * Cancelling an order or an appointment goes through `change`, with a question, a request and a
 * check of the new status.
 */
import { defineAsyncComponent } from 'vue'
import { showModal } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { cancelScenicOrder, queryScenicOrderDetail } from '@/core/apis/ticket/orders'
import { checkScenicRefundOrder } from '@/core/apis/ticket/refunds'
import { cancelScenicAppointment, queryScenicAppointmentDetail } from '@/core/apis/ticket/reservations'
import { OrderStatus, ParkEntryStatus } from '@/core/enums/order-status'
import type { RefundType } from '@/core/enums/scenic-refund'
import { canAskForRefund, scenicOrderPayment } from '@/core/orders/scenic-orders'
import type { OrderAction, OrderActionContext } from '@/core/orders/use-order-actions'
import { forgetCodes } from '../order-page/kept-codes'
import { refundWay, type RefundableOrder } from './refund-way'

const RefundTypePopup = defineAsyncComponent(() => import('./refund-type-popup.vue'))

/** An order of tickets, as its card and its page know it. */
export interface TicketOrder extends RefundableOrder {
  productId?: string
  scenicId?: string
  refundCount?: number
  /** By which the check before a refund and the records of refunds know it, where the list tells another number for them. */
  refundOrderId?: string
}

const settlement = '系统在每日23:55-00:05会与银行进行账单清分结算，\n在此期间发起退款可能会导致退款失败，影响退款到账。\n\n请您稍后再试~'

/** The way to the refund form, where the service lets one in. */
async function startRefund(order: TicketOrder, { open, whenShown }: OrderActionContext): Promise<void> {
  // The check goes by `refundOrderId` where there is one, while the form below is opened with
  // `orderId`; the two numbers can differ.
  const way = refundWay(order, await checkScenicRefundOrder(order.refundOrderId ?? order.orderId))
  const openForm = (refundType: RefundType) => openPage('/sub/ticket/pages/refund/index', { id: order.orderId, refundType })
  function choose() {
    // `onRefund` runs only once a type is picked, when `close` has its value; the popup is closed
    // before the form opens.
    const close = open(RefundTypePopup, {
      detail: order,
      onRefund(type: RefundType) {
        close()
        openForm(type)
      },
    })
  }
  // The check has taken time by now, so whatever becomes visible goes through `whenShown`.
  await whenShown(() => {
    if ('form' in way) openForm(way.form)
    else if ('choice' in way) choose()
    else if ('notice' in way) void showModal({ content: way.notice, showCancel: false })
    else void showModal({ title: '退款提示', content: settlement, showCancel: false, confirmText: '关闭' })
  })
}

/** The buttons, from left to right. */
export function ticketOrderActions(order: TicketOrder): OrderAction[] {
  // A missing `price` doesn't count as free: only exactly 0 turns the text of the refund button
  // into that of a reservation.
  const { orderId, refundOrderId = orderId, status, price } = order
  const isOpen = status === OrderStatus.ToBePay
  return [
    {
      text: '取消订单',
      when: isOpen,
      run: ({ change }) =>
        change({
          ask: { title: '取消订单提示', content: '是否确认取消订单？' },
          send: () => cancelScenicOrder(orderId),
          // Reads the order anew, because `status` above is from the time the buttons were built
          // and stays `ToBePay`.
          isDone: async () => (await queryScenicOrderDetail(orderId)).status === OrderStatus.Canceled,
          done: '取消订单成功',
        }),
    },
    { text: price === 0 ? '取消预约' : '申请退款', when: canAskForRefund(order), run: (context) => startRefund(order, context) },
    { text: '查看退款记录', when: Boolean(order.refundCount), run: () => openPage('/sub/ticket/pages/refund/record', { orderId: refundOrderId }) },
    { text: '去支付', when: isOpen, isMain: true, run: ({ pay }) => pay(scenicOrderPayment(order)) },
    {
      text: '去评价',
      when: status === OrderStatus.ToBeEvaluate,
      isMain: true,
      run: () => openPage('/sub/ticket/pages/comment/index', { id: orderId }),
    },
  ]
}

/** Takes back free entry that was reserved. */
export const appointmentCancellation = (id: string, when: boolean): OrderAction => ({
  text: '取消预约',
  when,
  async run({ change }) {
    const isCanceled = await change({
      ask: { title: '取消预约提示', content: '是否确认取消预约？' },
      send: () => cancelScenicAppointment(id),
      isDone: async () => (await queryScenicAppointmentDetail(id)).status === ParkEntryStatus.canceled,
      done: '取消预约成功',
    })
    // Codes are dropped only after `change` reports success; otherwise the reservation may still
    // stand and its codes are needed.
    if (isCanceled) forgetCodes(id)
  },
})
