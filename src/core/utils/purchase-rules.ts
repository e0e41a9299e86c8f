import { ProductBusinessTypeId } from '@/core/enums/route'
import { PurchaseLimitType } from '@/core/enums/scenic'

/** A rule of buying, using or giving back; `short` stands for it where there is one line for all. */
export interface SaleRule {
  title: string
  text: string
  /** The seller's own words on it. */
  more?: string
  short: string
}

/** How much one identity may buy: in some days, and for one day of travel. */
interface BuyerLimit {
  limitCardDays?: number
  limitCardNum?: number
  limitTripMaxNum?: number
}

/** What the services of tickets and of routes say about buying. Where nothing holds they write 0 or leave it out. */
export interface LimitedGoods {
  /** A `ProductBusinessTypeId`. */
  businessTypeId?: string
  aheadDays?: number
  purchaseQuantiyAtMost?: number
  purchaseQuantiyAtLeast?: number
  /** A `PurchaseLimitType`, which tickets don't need. */
  limitType?: number
  limitIdDays?: number
  limitIdNum?: number
  idMaxNumber?: number
  purchaserSetting?: BuyerLimit
  visitorSetting?: BuyerLimit
}

export const isTicket = ({ businessTypeId }: LimitedGoods) => String(businessTypeId) === ProductBusinessTypeId.ticket
export const isCoupon = ({ businessTypeId }: LimitedGoods) => String(businessTypeId) === ProductBusinessTypeId.coupon

const lines = (...texts: unknown[]) => texts.filter(Boolean).join('\n')

const quota = (inDays: string, perTrip: string, { limitCardDays: days, limitCardNum: count, limitTripMaxNum: most }: BuyerLimit = {}) =>
  lines(days && count && `${inDays}每${days}天限购${count}份`, most && `${perTrip}每个游玩日限购${most}份`)

/** How many one order may hold. */
export function orderBounds(goods: LimitedGoods): { least: number; most: number } {
  const { limitType, purchaseQuantiyAtLeast: least = 0, purchaseQuantiyAtMost: most = 0 } = goods
  const isPerOrder = isTicket(goods) || limitType === PurchaseLimitType.order
  return { least: Math.max(1, least), most: isPerOrder && most > 0 ? most : Infinity }
}

export const mostText = (most: number) => (most < Infinity ? `每单限购${most}份` : '')
export const leastText = (least: number) => (least > 1 ? `${least}份起购` : '')

function identityLimit(goods: LimitedGoods): string {
  const { limitType, purchaseQuantiyAtMost: most, limitIdDays: limitCardDays, limitIdNum: limitCardNum, idMaxNumber: limitTripMaxNum } = goods
  if (isTicket(goods)) return quota('每人', '每人', { limitCardDays, limitCardNum, limitTripMaxNum })
  return most && limitType === PurchaseLimitType.user ? `每人限购${most}单` : ''
}

/** The rules for every buyer, in the order of reading; a rule without a text doesn't hold. */
export function purchaseRules(goods: LimitedGoods) {
  const { aheadDays, purchaserSetting, visitorSetting } = goods
  const { least, most } = orderBounds(goods)
  const rule = (title: string, text: string, short = text): SaleRule => ({ title, text, short })
  const named = (title: string, text: string) => rule(title, text, title)
  return {
    ahead: rule('预订规则', aheadDays ? `需提前${aheadDays}天预订` : ''),
    order: rule('订单数量限购', mostText(most)),
    identity: named('ID限购', identityLimit(goods)),
    booker: named('预订人限购', isTicket(goods) ? quota('预订人下单日', '预订人', purchaserSetting) : ''),
    visitors: named('游客限购', isTicket(goods) ? quota('游客下单日', '游客', visitorSetting) : ''),
    least: rule('起购规则', leastText(least)),
  }
}
