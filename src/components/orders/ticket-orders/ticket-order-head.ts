/*
 * Turns the detail of a ticket order into the head of its page: status, tone, hint, amount and the
 * time left to pay. All of it follows from the status code, apart from the name and the amount,
 * which are passed on as they come. The same codes also tell whether an order's money is on its
 * way back or returned.
 */
import type { OrderHead } from '@/components/orders/order-page/order-page'
import type { ScenicOrderDetail } from '@/core/apis/ticket/orders'
import { OrderStatus } from '@/core/enums/order-status'
import { byCode } from '@/core/enums/tables'
import { timeLeftToPay } from '@/core/orders/scenic-orders'

const refunding = '钱会原路退回，请耐心等一等'

/** What the user can do now, or has to wait for, in words for everybody. */
const statusHints = byCode({
  [OrderStatus.ToBePay]: '请尽快付款，过时订单会自动取消',
  [OrderStatus.Canceled]: '还想去的话，可以重新买票',
  [OrderStatus.Paying]: '正在确认付款，请稍等一会儿',
  [OrderStatus.PayFail]: '付款没有成功',
  [OrderStatus.Paid]: '已经付款，票马上就好，过一会儿再来看',
  [OrderStatus.ToBeRefund]: refunding,
  [OrderStatus.Refunding]: refunding,
  [OrderStatus.RefundFail]: refunding,
  [OrderStatus.Refunded]: '钱已经原路退回',
  [OrderStatus.ToBeDraft]: '正在出票，出好后入园码会显示在这里',
  [OrderStatus.ToBeCheck]: '到了景区门口，出示下面的码就能进',
  [OrderStatus.Completed]: '谢谢您的光临，欢迎再来',
  [OrderStatus.ToBeConfirm]: '正在等景区确认',
  [OrderStatus.Used]: '票已经用过了，祝您玩得开心',
  [OrderStatus.Expired]: '过了游玩日期，这张票不能入园了',
  [OrderStatus.ToBeEvaluate]: '票已经用过了，说说玩得怎么样吧',
})

/** Nothing more comes of these. */
const over: (number | undefined)[] = [OrderStatus.Canceled, OrderStatus.Refunded, OrderStatus.Expired]

/**
 * Without a status the tone is 'active' and the hint is looked up under 0. A time to pay is given
 * for `ToBePay` alone.
 */
export const headOf = ({ status, orderStatusName, paidPrice: amount, orderTime }: ScenicOrderDetail): OrderHead => ({
  status: orderStatusName,
  tone: over.includes(status) ? 'over' : 'active',
  hint: statusHints[status ?? 0],
  amount,
  payTime: status === OrderStatus.ToBePay ? timeLeftToPay(orderTime) : undefined,
})

/**
 * `RefundFail` belongs here, just as it shares the hint of a running refund above.
 */
const givenBack: (number | undefined)[] = [OrderStatus.ToBeRefund, OrderStatus.Refunding, OrderStatus.RefundFail, OrderStatus.Refunded]

export const isGivenBack = ({ status }: { status?: number }) => givenBack.includes(status)
