/*
 * Checks the body sent by the pay page and brings it into one fixed shape, with defaults for what
 * is missing. Its result is stored with the order and compared as JSON text to recognise a
 * repeated request.
 */
import { misspoken, Refusal } from '../../lib/answers'
import type { ChosenCoupon } from '../../coupons/wallet'

export interface Visitor {
  id?: string
  name: string
  phone?: string
  cardId: string
  cardType: string
  address?: string
}

/** What the pay page sends. */
export interface PlaceOrder {
  productId: string
  quantity: number
  useStartTime: string
  periodId: string
  periodStartTime?: string
  purchaserName: string
  purchaserPhone: string
  purchaserCardNo: string
  purchaserIdentifyType: string
  orderPersonList: Visitor[]
  couponInfos: ChosenCoupon[]
  /** The agency that buys. */
  travelAgencyId?: string
}

/** The fields that count, in one order, so that equal requests have equal texts. */
export function requestFrom(body: Partial<PlaceOrder>): PlaceOrder {
  if (!body.purchaserName || !body.purchaserPhone) throw new Refusal('请选择预订人')
  // An empty address passes, since just a filled one counts.
  if (body.orderPersonList?.some(({ address }) => address)) throw misspoken('请求参数错误：游客不带地址')
  // The purchaser's card type and those of the visitors are tested together; a number among them
  // is refused, not converted.
  const kinds = [body.purchaserIdentifyType, ...(body.orderPersonList ?? []).map(({ cardType }) => cardType)]
  if (kinds.some((kind) => typeof kind === 'number')) throw misspoken('请求参数错误：证件类型须为文本')
  // A missing quantity becomes NaN, which checkQuantity refuses later. Visitors and coupons are
  // passed on as they came, so the order of their own keys counts in the comparison too.
  return {
    productId: String(body.productId),
    quantity: Number(body.quantity),
    useStartTime: body.useStartTime ?? '',
    periodId: body.periodId ?? '',
    periodStartTime: body.periodStartTime,
    purchaserName: body.purchaserName,
    purchaserPhone: body.purchaserPhone,
    purchaserCardNo: body.purchaserCardNo ?? '',
    purchaserIdentifyType: String(body.purchaserIdentifyType ?? ''),
    orderPersonList: body.orderPersonList ?? [],
    couponInfos: body.couponInfos ?? [],
    travelAgencyId: body.travelAgencyId && String(body.travelAgencyId),
  }
}
