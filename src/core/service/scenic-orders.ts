import { pageUrl } from '@/platform/pages'
import { isSuccess } from '@/core/apis/answers'
import { queryScenicAsynOrder } from '@/core/apis/scenic/orders'
import type { OrderPayment } from '@/core/composables/use-order-payment'
import { BusinessType } from '@/core/enums/business-type'
import { OrderStatus } from '@/core/enums/order-status'
import { TicketFlag } from '@/core/enums/scenic'
import { AsyncOrderFlag, TicketPlatform, TicketResourceSku } from '@/core/enums/scenic-order'
import { payTimeLeft, payWindows } from '@/core/utils/pay-time'
import { paySuccessUrl } from './links/app-pages'

/** What can be done with a placed ticket order, on its own page and in the lists. */
export interface ScenicOrderState {
  /** An `OrderStatus`. */
  status?: number
  refundable?: boolean | number
  expireAllowRefund?: number
  resourcesSkuId?: string
  ticketPlatform?: number
}

/** Another company's system still has to issue the tickets. */
export const awaitsOutsideTicket = ({ status, resourcesSkuId, ticketPlatform }: ScenicOrderState) =>
  resourcesSkuId === TicketResourceSku.zwyTp && ticketPlatform === TicketPlatform.zwy && status === OrderStatus.ToBeDraft

const unusedStates: (number | undefined)[] = [OrderStatus.ToBeCheck, OrderStatus.ToBeConfirm, OrderStatus.ToBeCheckIn]

export function canAskForRefund(order: ScenicOrderState): boolean {
  const isExpiredButRefundable = order.status === OrderStatus.Expired && order.expireAllowRefund === TicketFlag.yes
  return Boolean(order.refundable) && (unusedStates.includes(order.status) || awaitsOutsideTicket(order) || isExpiredButRefundable)
}

/** Milliseconds, by the phone's clock; 0 once the time is up. */
export const timeLeftToPay = (orderTime?: string) => payTimeLeft(orderTime, Date.now(), payWindows.ticket)

export const scenicOrderUrl = (orderId: string) => pageUrl('/sub/ticket/pages/order-detail/index', { orderId })

interface OpenOrder {
  orderId: string
  productId?: string
  scenicId?: string
}

/** Where the cashier sends the user once the order is paid. */
export const scenicPaidUrl = ({ orderId, productId, scenicId }: OpenOrder) =>
  paySuccessUrl({
    orderId,
    url: scenicOrderUrl(orderId),
    businessType: BusinessType.Scenic,
    subjectId: scenicId,
    goodsId: productId,
  })

/** For `useOrderPayment`: an order that was left unpaid has its cashier at once, or can't be paid now. */
export function scenicOrderPayment(order: OpenOrder): OrderPayment {
  const { orderId } = order
  return {
    orderId,
    async ask() {
      const answer = await queryScenicAsynOrder({ orderId, callbackUrl: scenicPaidUrl(order) })
      const { cashStageResultVO, message } = (isSuccess(answer) && answer.data) || {}
      return { ...cashStageResultVO, flag: cashStageResultVO?.cashStageUrl ? AsyncOrderFlag.success : AsyncOrderFlag.fail, message }
    },
    times: 1,
    failedText: '查询订单状态出错',
  }
}
