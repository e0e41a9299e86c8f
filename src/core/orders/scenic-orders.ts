import { pageUrl } from '@/platform/pages'
import { isSuccess } from '@/core/apis/answers'
import { queryScenicAsynOrder, queryScenicOrderDetail } from '@/core/apis/ticket/orders'
import { BusinessType } from '@/core/enums/business-type'
import { OrderStatus } from '@/core/enums/order-status'
import { TicketFlag } from '@/core/enums/scenic'
import { AsyncOrderFlag, TicketPlatform, TicketResourceSku } from '@/core/enums/scenic-order'
import { paySuccessUrl } from '@/core/service/links/app-pages'
import type { OrderPayment } from './use-order-payment'
import { payTimeLeft, payWindows } from './pay-time'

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

/** Milliseconds; 0 once the time is up. By the phone's clock where the service doesn't tell its own. */
export const timeLeftToPay = (orderTime?: string, now: string | number = Date.now()) => payTimeLeft(orderTime, now, payWindows.ticket)

export const scenicOrderUrl = (orderId: string) => pageUrl('/sub/ticket/pages/order-detail/index', { orderId })

/** One that has just been placed. */
export const scenicWaitingOrder = (orderId: string) => ({ url: scenicOrderUrl(orderId), until: Date.now() + payWindows.ticket })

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

const unpaidStates: (number | undefined)[] = [OrderStatus.ToBePay, OrderStatus.Canceled]

/** Somebody may have paid it on another phone. */
const isPaid = (orderId: string) =>
  queryScenicOrderDetail(orderId).then(
    ({ status }) => !unpaidStates.includes(status),
    () => false,
  )

/** For `useOrderPayment`: an order that was left unpaid has its cashier at once, or can't be paid now. */
export function scenicOrderPayment(order: OpenOrder): OrderPayment {
  const { orderId } = order
  return {
    orderId,
    async ask() {
      const answer = await queryScenicAsynOrder({ orderId, callbackUrl: scenicPaidUrl(order) })
      const { cashStageResultVO, message } = (isSuccess(answer) && answer.data) || {}
      if (cashStageResultVO?.cashStageUrl) return { ...cashStageResultVO, flag: AsyncOrderFlag.success }
      return (await isPaid(orderId)) ? { flag: AsyncOrderFlag.success, noPayment: true } : { flag: AsyncOrderFlag.fail, message }
    },
    times: 1,
    failedText: '查询订单状态出错',
  }
}
