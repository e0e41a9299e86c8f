import type { EnjoyOrderDetail } from '@/core/apis/enjoy/order-detail'
import type { RefundModeRecord } from '@/core/apis/enjoy/refund-modes'
import { EnjoyOrderStatus, RefundChargeModel, RefundFeeKind } from '@/core/enums/enjoy-order'
import { sum } from '@/core/utils/records'

type Order = Pick<EnjoyOrderDetail, 'orderBasicInfo' | 'orderItemList'>

/** The viewers whose tickets can still go back. */
export const refundableItems = <T extends Order>({ orderItemList }: T): T['orderItemList'] =>
  orderItemList.filter(({ status }) => status === EnjoyOrderStatus.ToBeUsed)

/** Per cent that is kept now. */
export function feeRateOf({ orderBasicInfo }: Order, { chargeModel, unifyFeeValue = 0, stepRules = [] }: RefundModeRecord): number {
  if (chargeModel === RefundChargeModel.Uniform) return unifyFeeValue
  if (chargeModel !== RefundChargeModel.Tiered) return 0
  const step = stepRules.find(({ id }) => id !== undefined && String(id) === String(orderBasicInfo.ruleModelDetailId))
  return step?.feeType === RefundFeeKind.Rechargeable ? (step.feeValue ?? 0) : 0
}

/** In hundredths of a per cent: 29 % of 100 fen are 29, not 28.999… */
const feeOn = (fen: number, rate: number) => Math.floor((fen * Math.round(rate * 100)) / 10_000)

/** In fen. The fee of each ticket is cut to whole fen by itself. */
export function refundMoney(order: Order, mode: RefundModeRecord, chosen: readonly string[]) {
  const { isPartialRefund, paidPrice = 0 } = order.orderBasicInfo
  const items = order.orderItemList.filter(({ orderItemId }) => !isPartialRefund || chosen.includes(orderItemId))
  const prices = items.map((item) => item.paidPrice ?? 0)
  const rate = feeRateOf(order, mode)
  const applied = isPartialRefund ? sum(prices) : paidPrice
  const fee = sum(prices.map((price) => feeOn(price, rate)))
  return { applied, fee, returned: applied - fee }
}
