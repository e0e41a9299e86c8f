import type { ScenicOrderDetail, ScenicOrderItem } from '@/core/apis/ticket/orders'
import { OrderStatus } from '@/core/enums/order-status'
import { TicketFlag } from '@/core/enums/scenic'
import { RefundFeeAction } from '@/core/enums/scenic-refund'
import { sum } from '@/core/utils/records'

/** The tickets of an order that can still go back. */
export const refundableItems = ({ orderItemList = [], expireAllowRefund }: ScenicOrderDetail): ScenicOrderItem[] =>
  orderItemList.filter(
    ({ status }) => status === OrderStatus.ToBeCheck || (status === OrderStatus.Expired && expireAllowRefund === TicketFlag.yes),
  )

/** Per cent that the seller keeps. */
export const feeRateOf = ({ refundFeeRuleDTO: rule }: ScenicOrderDetail): number =>
  rule?.refundFeeAction === RefundFeeAction.noFee ? 0 : (rule?.refundFeeRate ?? 0)

/** Cut to whole fen, the rate divided first: the service counts the same way and refuses any other sum. */
const feeOn = (fen: number, rate: number) => Math.trunc(fen * (rate / 100))

/** In fen. The whole order goes back at what was paid for it, unless some of its tickets are named. */
export function refundMoney(order: ScenicOrderDetail, chosen?: readonly string[]) {
  const items = refundableItems(order).filter(({ orderItemId }) => !chosen || chosen.includes(orderItemId))
  const prices = items.map(({ paidPrice = 0 }) => paidPrice)
  const rate = feeRateOf(order)
  const paid = order.paidPrice ?? 0
  const applied = chosen ? sum(prices) : paid
  const fee = sum(prices.map((price) => feeOn(price, rate)))
  return { paid, applied, fee, returned: applied - fee }
}
