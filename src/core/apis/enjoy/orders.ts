/*
 * Turns calls on a user's orders, refunds and appointments into the shapes that lists and detail
 * pages show. Changes go through `act`, which drops the answer's data and resolves to true. The
 * list queries send one page's filter, then spread flags and texts from `order-rows` over the
 * rows; order and refund rows both end up with `__price` and a flag set. A missing list becomes an
 * empty one, so callers can iterate without a check.
 */
import { pageUrl } from '@/platform/pages'
import { BusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import { EnjoyOrderStatus, enjoyOrderStatusOptions, enjoyOrderStatusText, EnjoyOrderType } from '@/core/enums/enjoy-order'
import { paySuccessUrl } from '@/core/service/links/app-pages'
import { maskCardNo, maskOrderPhone } from '@/core/utils/mask'
import { quiet } from '../calls'
import type { RequestOptions } from '../request'
import { ask, askEncrypted, get } from './call'
import {
  enjoyAppointFields,
  enjoyOrderFlags,
  enjoyRefundFlags,
  enjoyRefundTimeLeft,
  type EnjoyAppointment,
  type EnjoyOrderRecord,
} from './order-rows'

/** What users do with their orders of shows, activities and venues. Each rejects with the service's reason. */
const act = (path: string, data: object): Promise<true> => askEncrypted(path, data).then(() => true)

export interface EnjoyRefundCheck {
  canBeRefund?: boolean
  notRefundReason?: string
}

/**
 * Hands the verdict on instead of reducing it to true: a refusal can arrive as data with
 * `notRefundReason`, and the data itself may be undefined.
 */
export const checkTicketBeRefund = (orderId: string) =>
  askEncrypted<EnjoyRefundCheck | undefined>('/order/client/order/checkTicketBeRefundEncrypt', { orderId })

export const cancelEnjoyOrder = (orderId: string) => act('/order/client/pay/cancelOrderEncrypt', { orderId })

/**
 * `source` stands after the spread, so it is 0 whatever the passed object holds.
 */
export const cancelEnjoyRefund = (refund: object) => act('/order/client/refund/cancelEncrypt', { ...refund, source: 0 })

export const createEnjoyEvaluation = (evaluation: object) =>
  act('/order/client/evaluation/createEvaluationEncrypt', evaluation)

/**
 * The spelling `cancleAppoint` is part of the address that is called and has to stay as it is.
 */
export const cancelEnjoyAppointment = (id: string) => act('/smart-travel/reservation/cancleAppointEncrypt', { id })

/** The phone number of the product's seller. */
export const queryEnjoyShopMobile = (productId: string): Promise<string | undefined> =>
  get<{ tbShop?: { shopMobile?: string } }>('/product/product/pc/getScenicInfoByProduct', { type: 'pc', productId }).then(
    (product) => product?.tbShop?.shopMobile,
  )

interface EnjoyListQuery {
  pageNo: number
  pageSize: number
  keyword?: string
  /** The states of a tab; none for all. */
  comboStatus?: readonly number[]
}

interface EnjoyPage<T> {
  list?: T[]
  total?: number
  pageNum?: number
  pages?: number
}

interface EnjoyOrderQuery extends EnjoyListQuery {
  /** An `EnjoyOrderType`. */
  orderType: EnjoyOrderType
}

export async function queryEnjoyOrderList({ pageNo, pageSize, keyword, comboStatus, orderType }: EnjoyOrderQuery, options?: RequestOptions) {
  // An empty array counts as no choice, just like undefined: both send the value of every status
  // option, while a tab with one state sends just that one.
  const states = comboStatus?.length ? comboStatus : enjoyOrderStatusOptions.map(({ value }) => value)
  // The states travel under a name that depends on the order type. At most one of the two arrays
  // is set; for a type that is neither activity nor refund, both stay undefined and the states are
  // not sent.
  const page = await ask<EnjoyPage<EnjoyOrderRecord & { paidPrice?: number; refundApply?: { status?: number } }>>(
    '/order/client/order/queryOrderList',
    {
      pageNo,
      pageSize,
      searchKey: keyword,
      statusArray: orderType === EnjoyOrderType.Activity ? states : undefined,
      refundStatusArray: orderType === EnjoyOrderType.Refund ? states : undefined,
    },
    options,
  )
  // Price and refund state are copied to the top level first, because `enjoyOrderFlags` is given
  // the finished row. Its flags are spread last and win over fields of the same name.
  const rows = page?.list?.map((order) => {
    const row = { ...order, __price: order.paidPrice, refundStatus: order.refundApply?.status }
    return { ...row, ...enjoyOrderFlags(orderType, row) }
  })
  // `list` follows the spread so that the prepared rows replace the raw ones. Without an answer
  // the result is just the size and an empty list, with `total` undefined.
  return { ...page, size: pageSize, list: rows ?? [] }
}

interface EnjoyRefundRecord extends EnjoyOrderRecord {
  belongMerchantName?: string
  refundQuantity?: number
  refundMoney?: number
  refundApplyTime?: string
}

/**
 * Unlike the order list, this passes a missing `comboStatus` on as undefined rather than filling
 * in all states.
 */
export async function queryEnjoyRefundList({ pageNo, pageSize, keyword, comboStatus }: EnjoyListQuery) {
  const page = await ask<EnjoyPage<EnjoyRefundRecord>>('/order/client/refund/queryRefundList', {
    pageNo,
    pageSize,
    refundStatusArray: comboStatus,
    searchKey: keyword,
  })
  // NaN equals no number, so a missing status can't be taken for a real one. The time left is
  // worked out from the record's own `systemDate`, not from a clock read here. `isPqmRefunding`
  // comes after the flags and would override one of that name.
  const rows = page?.list?.map((refund) => ({
    ...refund,
    shopName: refund.belongMerchantName,
    quantity: refund.refundQuantity,
    __price: refund.refundMoney,
    __statusText: enjoyOrderStatusText(EnjoyOrderType.Refund, refund.status ?? NaN),
    __countDown: enjoyRefundTimeLeft(refund.refundApplyTime, refund.systemDate),
    ...enjoyRefundFlags(refund.status),
    isPqmRefunding: refund.status === EnjoyOrderStatus.Refunding,
  }))
  return { ...page, size: pageSize, list: rows ?? [] }
}

interface AppointmentPage {
  records?: EnjoyAppointment[]
  current?: number
  size?: number
  total?: number
  pages?: number
}

export async function queryEnjoyAppointList({ pageNo, pageSize, keyword, comboStatus }: EnjoyListQuery, options?: RequestOptions) {
  const query = { pageNo, pageSize, complexStatus: comboStatus, searchCondition: keyword }
  const answer = await ask<AppointmentPage>('/smart-travel/reservation/userAppointList', query, options)
  // This endpoint names its paging fields differently: `current` is handed on as `pageNum`, and
  // `size` is repeated as `pageSize`. `records` is taken out so that the raw rows don't travel
  // beside `list`.
  const { records = [], current: pageNum, ...page } = answer ?? {}
  const list = records.map((appointment) => ({ ...appointment, ...enjoyAppointFields(appointment) }))
  return { ...page, pageNum, pageSize: page.size, list }
}

interface EnjoyAppointmentDetail extends EnjoyAppointment {
  name?: string
  phone?: string
  businessAddress?: string
  shopPhone?: string
  reservationId?: string
  /** What the door reads. */
  exchangeCode?: string
  createTime?: string
  /** Once somebody has come. */
  orderCheckRecord?: object
  tbShop?: { shopName?: string; serviceMobile?: string }
  carryLst?: { carryName?: string; phone?: string; carryCertificateCode?: string }[]
}

export async function queryEnjoyAppointDetail(id: string) {
  // `carryLst` is split off because `orderPersonList` replaces it below under other names.
  const { carryLst, ...appointment } = await askEncrypted<EnjoyAppointmentDetail>(
    '/smart-travel/reservation/appointDetailEncrypt',
    { id },
    quiet,
  )
  // Masked texts get a `__` prefix and stand beside the full values, so a page has to pick the
  // masked one for display. `orderPersonList` stays undefined when the answer has no `carryLst`;
  // it is not turned into an empty list.
  return {
    ...appointment,
    ...enjoyAppointFields(appointment),
    purchaserName: appointment.name,
    purchaserPhone: appointment.phone,
    __purchaserPhone: maskOrderPhone(appointment.phone),
    shopAddress: appointment.businessAddress,
    orderPersonList: carryLst?.map(({ carryName: name, phone, carryCertificateCode: cardNo }) => ({
      name,
      phone,
      cardNo,
      __phone: maskOrderPhone(phone),
      __cardNo: maskCardNo(cardNo),
    })),
  }
}

interface AsyncOrderAnswer {
  cvo?: { cashStageUrl?: string }
  flag?: number
  message?: string
}

interface AsyncOrderQuery {
  orderId: string
  subjectId?: string
  goodsId?: string
  /** What is to be paid, in fen: an order that costs nothing never gets a cashier. */
  sum?: number
}

/** How far an activity order is that is placed in the background. */
export async function queryEnjoyAsyncOrder({ orderId, subjectId, goodsId, sum }: AsyncOrderQuery) {
  // The success address wraps the address of the order's detail page, so it has to be built before
  // the query that carries it.
  const callbackUrl = paySuccessUrl({
    orderId,
    url: pageUrl('/sub/enjoy/pages/order/g-activity/detail', { id: orderId }),
    businessType: BusinessType.Entertainment,
    type: EnjoyProductType.Activity,
    goodsId,
    subjectId,
  })
  const query = { callbackUrl, orderId, paymentResource: 0 }
  const answer = await askEncrypted<AsyncOrderAnswer | undefined>('/order/client/pay/queryAsyncOrderEncrypt', query)
  const { cvo, flag, message } = answer ?? {}
  // `noPayment` needs a sum of exactly 0 and no cashier address. A sum of 0 without an address
  // gives true; a sum of 1500 gives false even while the address is still missing, and so does an
  // unknown sum.
  return { ...cvo, flag, message, noPayment: sum === 0 && !cvo?.cashStageUrl }
}
