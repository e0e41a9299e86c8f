/*
 * Collects the short service labels of a product. The purchase rules come worded from
 * purchaseRules; the refund label is joined here from those phrases that apply to a ticket or a
 * coupon. Labels without text are dropped last.
 */
import type { ScenicProductDetail } from '@/core/apis/ticket/product-record'
import { TicketFlag } from '@/core/enums/scenic'
import { phrase } from '@/core/utils/phrase'
import { isCoupon, isTicket, purchaseRules, type SaleRule } from '@/core/utils/purchase-rules'
import { given, isFilled, limit } from './phrases'
import { returnTimeText } from './return-time'

const autoActions: Record<number, string | undefined> = { 0: '自动退票', 1: '自动检票' }

const refundModes: Record<number, string | undefined> = { 0: '不可退款', 1: '可退款', 2: '可退款' }

/** When money comes back. */
export function refundSummary(product: ScenicProductDetail): string {
  // -1 stands for a missing setting. It is in neither table above, so the mode stays blank while
  // the sentence in brackets still shows.
  const { returnSet = -1, returnDays, showReturnDays, refundApplyFeeFlag, expireSetting = -1, autoCheckDays } = product
  const saysWhen = isTicket(product) && [1, 2].includes(returnSet) && showReturnDays === TicketFlag.yes
  return [
    `${refundModes[returnSet] ?? ''}（具体退款规则以景区为准）`,
    given(limit`${returnDays}天内可退款`, isCoupon(product)),
    given(refundApplyFeeFlag === TicketFlag.yes ? '有条件退' : returnTimeText(product), saysWhen),
    given(phrase`过期${autoCheckDays}日${autoActions[expireSetting]}`, isTicket(product)),
  ]
    .filter(isFilled)
    .join(' · ')
}

/** What a buyer should know of a ticket at one glance. */
export function buildProductServiceLabels(product: ScenicProductDetail): SaleRule[] {
  const { ahead, order, ...others } = purchaseRules(product)
  const refund = refundSummary(product)
  // Order matters for display: ahead, order and refund lead, and the other rules follow as
  // purchaseRules lists them.
  return [ahead, { ...order, short: order.title }, { title: '退款规则', text: refund, short: refund }, ...Object.values(others)].filter(({ text }) => text)
}
