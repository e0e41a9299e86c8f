import type { PersonSetting, ScenicProductDetail } from '@/core/apis/ticket/product-record'
import { PurchaseLimitType, ScenicBusinessTypeId, TicketFlag } from '@/core/enums/scenic'
import { given, isFilled } from './phrases'
import { returnTimeText } from './return-time'

/** What a buyer should know of a ticket at one glance. An entry without a text is not shown. */
const names = {
  ahead: '预订规则',
  purchaseQuantiyAtMost: '订单数量限购',
  refundText: '退款规则',
  idLimit: 'ID限购',
  personLimit: '预订人限购',
  guestLimit: '游客限购',
  startLimit: '起购规则',
}

export type ServiceLabelKey = keyof typeof names

export interface ProductServiceLabel {
  key: ServiceLabelKey
  name: string
  text: string
}

type Product = ScenicProductDetail

const isTicket = ({ businessTypeId }: Product) => String(businessTypeId) === ScenicBusinessTypeId.ticket

const lines = (...phrases: string[]) => phrases.filter(isFilled).join('\n')

const isLimitOfOrder = (product: Product) => isTicket(product) || product.limitType === PurchaseLimitType.order

/** How many an order can be for. */
export function orderBounds(product: Product) {
  const { purchaseQuantiyAtMost, purchaseQuantiyAtLeast } = product
  return { least: purchaseQuantiyAtLeast || 1, most: (isLimitOfOrder(product) && purchaseQuantiyAtMost) || 999 }
}

function orderLimit(product: Product): string {
  const { purchaseQuantiyAtMost: most } = product
  return given(`每单限购${most}份`, most, isLimitOfOrder(product))
}

function identityLimit(product: Product): string {
  const { limitIdDays, limitIdNum, idMaxNumber, limitType, purchaseQuantiyAtMost: most } = product
  if (!isTicket(product)) return given(`每人限购${most}单`, most, limitType === PurchaseLimitType.user)
  return lines(
    given(`每人每${limitIdDays}天限购${limitIdNum}份`, limitIdDays, limitIdNum),
    given(`每人每个游玩日限购${idMaxNumber}份`, idMaxNumber),
  )
}

function personLimit(product: Product, who: string, setting: PersonSetting = {}): string {
  const { limitCardDays, limitCardNum, limitTripMaxNum } = setting
  if (!isTicket(product)) return ''
  return lines(
    given(`${who}下单日每${limitCardDays}天限购${limitCardNum}份`, limitCardDays, limitCardNum),
    given(`${who}每个游玩日限购${limitTripMaxNum}份`, limitTripMaxNum),
  )
}

const autoActions: Record<number, string | undefined> = { 0: '自动退票', 1: '自动检票' }

const refundModes: Record<number, string | undefined> = { 0: '不可退款', 1: '可退款', 2: '可退款' }

function refundSummary(product: Product): string {
  const { returnSet = -1, returnDays, showReturnDays, refundApplyFeeFlag, expireSetting = -1, autoCheckDays } = product
  const isCoupon = String(product.businessTypeId) === ScenicBusinessTypeId.coupon
  const saysWhen = isTicket(product) && [1, 2].includes(returnSet) && showReturnDays === TicketFlag.yes
  const auto = isTicket(product) && typeof autoCheckDays === 'number' && autoActions[expireSetting]
  return [
    `${refundModes[returnSet] ?? ''}（具体退款规则以景区为准）`,
    given(`${returnDays}天内可退款`, isCoupon, returnDays),
    given(refundApplyFeeFlag === TicketFlag.yes ? '有条件退' : returnTimeText(product), saysWhen),
    given(`过期${autoCheckDays}日${auto}`, auto),
  ]
    .filter(isFilled)
    .join(' · ')
}

export function buildProductServiceLabels(product: Product): ProductServiceLabel[] {
  const { aheadDays, purchaseQuantiyAtLeast: least = 0 } = product
  const texts: Record<ServiceLabelKey, string> = {
    ahead: given(`需提前${aheadDays}天预订`, aheadDays),
    purchaseQuantiyAtMost: orderLimit(product),
    refundText: refundSummary(product),
    idLimit: identityLimit(product),
    personLimit: personLimit(product, '预订人', product.purchaserSetting),
    guestLimit: personLimit(product, '游客', product.visitorSetting),
    startLimit: given(`${least}份起购`, least > 1),
  }
  return (Object.keys(names) as ServiceLabelKey[]).map((key) => ({ key, name: names[key], text: texts[key] }))
}
