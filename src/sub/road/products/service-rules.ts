/*
 * Puts the sale terms of a route into short texts. `refundRule` joins the refund terms, with more
 * detail for tickets and coupons, and `serviceRules` sets them behind freight and purchase limits.
 * An empty text means that there is nothing to say, and the final filter relies on that.
 */
import type { RouteProductDetail } from '@/core/apis/road/products'
import { ExpireSetting } from '@/core/enums/route'
import { isCoupon, isTicket, purchaseRules, type SaleRule } from '@/core/utils/purchase-rules'

/**
 * One day and 18:00 give "距离游玩日1天18:00前可退，游玩日当日不可退"; no days, or 0, mean that the day itself still
 * counts.
 */
function ticketReturn({ returnDays, returnTime, autoCheckDays, expireSetting }: RouteProductDetail): string[] {
  const time = returnTime ? `${returnTime}前` : ''
  const sameDay = returnDays === 1 ? '，游玩日当日不可退' : ''
  const expiry = { [ExpireSetting.autoRefund]: '退票', [ExpireSetting.autoCheck]: '检票' }[expireSetting ?? -1]
  return [
    returnDays ? `距离游玩日${returnDays}天${time}可退${sameDay}` : `游玩日当日${time}可退`,
    ...(autoCheckDays !== undefined && expiry ? [`过期${autoCheckDays}日自动${expiry}`] : []),
  ]
}

/** When money comes back. */
export function refundRule(product: RouteProductDetail): string {
  const { returnSet, returnDays } = product
  if (returnSet === 0) return '不可退款'
  // An unknown or absent setting promises nothing either way.
  if (returnSet !== 1 && returnSet !== 2) return ''
  const terms = ['可退款', returnSet === 1 ? '无需审核' : '需审核后退款']
  if (isCoupon(product) && returnDays) terms.push(`${returnDays}天内可退款`)
  if (isTicket(product)) terms.push(...ticketReturn(product))
  return terms.join(' · ')
}

const freights: Partial<Record<number, string>> = { 1: '普通快递到付', 2: '顺丰快递到付' }

/** Those that hold for a route, in the order of reading. */
export function serviceRules(product: RouteProductDetail): SaleRule[] {
  const freight = freights[product.freeShipping ?? 0] ?? ''
  const refund = refundRule(product)
  const rules: SaleRule[] = [
    { title: '运费模式', text: freight, short: freight },
    ...Object.values(purchaseRules(product)),
    { title: '退款规则', text: refund, more: product.refundRulesText, short: refund.startsWith('可退款') ? '支持有条件退款' : refund },
  ]
  // A rule with only `more` stays if some other rule has text; if none has, the list is empty.
  return rules.some(({ text }) => text) ? rules.filter(({ text, more }) => text || more) : []
}
