import type { GuestOption } from '@/components/forms/guests/guests'
import type { Obstacle } from '@/components/orders/order-form/use-order-form'
import type { OrderCoupon } from '@/core/apis/coupon-record'
import type { CouponCommodity } from '@/core/apis/coupons'
import type { RoutePlaceOrderBody } from '@/core/apis/road/orders'
import type { RouteProductDetail, RouteUsableDate } from '@/core/apis/road/products'
import { BusinessType } from '@/core/enums/business-type'
import { CertificateType } from '@/core/enums/person'
import { RouteTicketType } from '@/core/enums/route'
import { SpecialDocumentType } from '@/core/enums/special-certificate'
import { formatYmd, provinceDay } from '@/core/utils/date'
import { isAdultByIdCard } from '@/core/utils/id-number'
import { maskPhone } from '@/core/utils/mask'
import { leastText, mostText, orderBounds } from '@/core/utils/purchase-rules'

/** Somebody who may come along. */
export interface TripGuest extends GuestOption {
  /** Is known to be who he says. */
  isVerify?: boolean
}

/** All that the user has chosen. */
export interface TripChoice {
  product: RouteProductDetail
  /** The day of departure, where the route has some; one that is sold out can't be chosen. */
  day?: RouteUsableDate
  booker?: TripGuest
  travellers: TripGuest[]
}

const isAdult = ({ cardId, cardType }: GuestOption) => isAdultByIdCard(cardId, cardType)

/** Whether a day can be booked; one that costs nothing can. */
export const isOnSale = ({ currentPrice }: RouteUsableDate) => currentPrice !== undefined

/** At first the next day on sale. One that has sold out since gives way to none: the user says when he leaves instead. */
export function dayOfTrip(days: RouteUsableDate[] = [], chosen?: string): string {
  const open = days.filter(isOnSale)
  const day = chosen === undefined ? open[0] : open.find(({ canUseDate }) => canUseDate === chosen)
  return day?.canUseDate ?? ''
}

/**
 * What the choice comes to. Money is fen; a route without days of its own has one price. A price that nobody has said
 * is absent, and so is the sum that it would go into.
 */
export function tripCosts({ product, day, travellers }: TripChoice) {
  const { currentPrice: adultPrice, currentSecondPrice: childPrice } = (product.needUseDate ? day : product) ?? {}
  const adults = travellers.filter(isAdult).length
  const children = travellers.length - adults
  const isKnown = travellers.length > 0 && !(adults && adultPrice === undefined) && !(children && childPrice === undefined)
  const total = isKnown ? (adultPrice ?? 0) * adults + (childPrice ?? 0) * children : undefined
  return { adultPrice, childPrice, adults, children, total }
}

/** For the coupons: adults and children cost differently. */
export function tripCommodities(choice: TripChoice): CouponCommodity[] {
  const { id, categoryId, subMchId } = choice.product
  const { adultPrice = 0, childPrice = 0, adults, children } = tripCosts(choice)
  const line = {
    businessId: String(BusinessType.Route),
    categoryId: String(categoryId ?? ''),
    shopId: subMchId,
    spuId: id,
    skuId: '',
    unionId: id,
  }
  return [
    { ...line, price: adultPrice, number: adults },
    { ...line, price: childPrice, number: children },
  ].filter(({ number }) => number > 0)
}

/** The first thing that keeps the trip from being booked: said in passing, or to be read and confirmed. */
export function obstacleTo(choice: TripChoice): Obstacle | undefined {
  const { product, day, booker, travellers } = choice
  const { least, most } = orderBounds(product)
  if (!booker) return '请选择预订人'
  if (!travellers.length) return '请至少选择一位出行人'
  if (product.needUseDate && !day) return '请选择使用日期'
  if (travellers.length > most) return mostText(most)
  if (travellers.length < least) return leastText(least)
  if (tripCosts(choice).total === undefined) return { content: '暂无报价，请联系商家客服' }
  if (travellers.some(({ cardType }) => Number(cardType) !== CertificateType.IDCard)) {
    return { content: '温馨提示：平台目前仅支持使用【身份证】购买路线商品' }
  }
  const unknown = travellers.filter(({ isVerify }) => !isVerify).map(({ name }) => name)
  if (!unknown.length) return undefined
  return { content: `${unknown.join('、')}游客未做实名认证，请点击游客信息右侧【编辑】按钮完成实名认证。` }
}

export function tripOrderBody(choice: TripChoice, couponInfos: OrderCoupon[], openId = ''): RoutePlaceOrderBody {
  const { product, day, booker, travellers } = choice
  // A route without days is good from now on.
  const leaves = formatYmd(day?.canUseDate) || provinceDay()
  return {
    productId: product.id,
    saleMerchantId: product.mchId,
    quantity: travellers.length,
    purchaserOpenId: openId,
    purchaserName: booker?.name,
    purchaserPhone: booker?.phone,
    purchaserCardNo: booker?.cardId,
    purchaserIdentifyType: Number(booker?.cardType) || undefined,
    useStartTime: `${leaves} 00:00:00`,
    orderPersonList: travellers.map((traveller) => ({
      ...traveller,
      type: isAdult(traveller) ? RouteTicketType.adult : RouteTicketType.child,
      desensitizationPhone: maskPhone(traveller.phone),
      selected: true,
      cardNo: traveller.cardId,
      cardType: Number(traveller.cardType),
      specialDocumentType: SpecialDocumentType.idCard,
    })),
    currentSecondPrice: product.currentSecondPrice,
    currentSecondPriceQuantity: tripCosts(choice).children,
    couponInfos,
  }
}
