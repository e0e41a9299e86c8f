import type { RouteBuyerLimit, RouteProductDetail } from '@/core/apis/road/products'
import { ExpireSetting, ProductBusinessTypeId, RoutePurchaseLimitType } from '@/core/enums/route'

/** A rule of buying, using or giving back; `short` stands for it in the strip below the price. */
export interface ServiceRule {
  title: string
  text: string
  short: string
}

const { ticket, coupon } = ProductBusinessTypeId

const lines = (texts: unknown[]) => texts.filter(Boolean).join('\n')

/** How much one identity may buy: in some days, and for one day of travel. */
const quota = (inDays: string, perTrip: string, { limitCardDays: days, limitCardNum: count, limitTripMaxNum: most }: RouteBuyerLimit) =>
  lines([days && count && `${inDays}每${days}天限购${count}份`, most && `${perTrip}每个游玩日限购${most}份`])

/** How many one order may hold. */
export function orderBounds({ businessTypeId, limitType, ...product }: RouteProductDetail): { least: number; most: number } {
  const { purchaseQuantiyAtLeast: least = 0, purchaseQuantiyAtMost: most = 0 } = product
  const isPerOrder = businessTypeId === ticket || limitType === RoutePurchaseLimitType.order
  return { least: Math.max(1, least), most: isPerOrder && most > 0 ? most : Infinity }
}

export const mostText = (most: number) => (most < Infinity ? `每单限购${most}份` : '')
export const leastText = (least: number) => (least > 1 ? `${least}份起购` : '')

function idLimit({ businessTypeId, limitType, purchaseQuantiyAtMost: most, ...product }: RouteProductDetail): string {
  if (businessTypeId !== ticket) return most && limitType === RoutePurchaseLimitType.user ? `每人限购${most}单` : ''
  const { limitIdDays: limitCardDays, limitIdNum: limitCardNum, idMaxNumber: limitTripMaxNum } = product
  return quota('每人', '每人', { limitCardDays, limitCardNum, limitTripMaxNum })
}

function ticketReturn({ returnDays, returnTime, autoCheckDays, expireSetting }: RouteProductDetail): string[] {
  const time = returnTime ? `${returnTime}前` : ''
  const sameDay = returnDays === 1 ? '，游玩日当日不可退' : ''
  const expiry = { [ExpireSetting.autoRefund]: '退票', [ExpireSetting.autoCheck]: '检票' }[expireSetting ?? -1]
  return [
    returnDays ? `距离游玩日${returnDays}天${time}可退${sameDay}` : `游玩日当日${time}可退`,
    ...(autoCheckDays !== undefined && expiry ? [`过期${autoCheckDays}日自动${expiry}`] : []),
  ]
}

const between = ' · '

/** When money comes back. */
export function refundRule(product: RouteProductDetail): string {
  const { returnSet, returnDays, businessTypeId } = product
  if (returnSet === 0) return '不可退款'
  if (returnSet !== 1 && returnSet !== 2) return ''
  const terms = ['可退款', returnSet === 1 ? '无需审核' : '需审核后退款']
  if (businessTypeId === coupon && returnDays) terms.push(`${returnDays}天内可退款`)
  if (businessTypeId === ticket) terms.push(...ticketReturn(product))
  return terms.join(between)
}

const freights: Partial<Record<number, string>> = { 1: '普通快递到付', 2: '顺丰快递到付' }

/** Those that hold for a route, in the order of reading. */
export function serviceRules(product: RouteProductDetail): ServiceRule[] {
  const { freeShipping, aheadDays, purchaserSetting = {}, visitorSetting = {}, refundRulesText } = product
  const { least, most } = orderBounds(product)
  const isTicket = product.businessTypeId === ticket
  const refund = refundRule(product)
  const rule = (title: string, text = '', short = text): ServiceRule => ({ title, text, short })
  const rules = [
    rule('运费模式', freights[freeShipping ?? 0]),
    rule('预订规则', aheadDays ? `需提前${aheadDays}天预订` : ''),
    rule('订单数量限购', mostText(most)),
    rule('ID限购', idLimit(product), 'ID限购'),
    rule('预订人限购', isTicket ? quota('预订人下单日', '预订人', purchaserSetting) : '', '预订人限购'),
    rule('游客限购', isTicket ? quota('游客下单日', '游客', visitorSetting) : '', '游客限购'),
    rule('起购规则', leastText(least)),
    rule('退款规则', refund, refund.startsWith('可退款') ? '支持有条件退款' : refund),
  ].filter(({ text, title }) => text || (title === '退款规则' && refundRulesText))
  return rules.some(({ text }) => text) ? rules : []
}
