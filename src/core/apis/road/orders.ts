import { apiPrefixes } from '@/core/config'
import { encrypted, placing, quiet } from '../calls'
import type { RequestOptions } from '../request'
import { ask, askEncrypted, askList, askPage, send, type Id } from './call'

/** Where the pages of route refunds and evaluations upload pictures. */
export const roadUploadUrl = `${apiPrefixes.road}/fundamental/common/obs/upload`

/** An order of a route as the route service lists it. Money is fen. */
export interface RouteOrderRow {
  orderId?: string
  productId?: string
  productName?: string
  saleSubMerchantName?: string
  /** A `RouteOrderStatus`. */
  status?: number
  /** What moved the order last; see `routeOrderOperationLabels`. */
  triggerOperation?: number
  orderProductAttribute?: { productCoverUrl?: string }
  currentPrice?: number | string
  quantity?: number
  refundable?: boolean | number
  refundApplyList?: object[]
  refundCount?: number
  /** An `OrderVersionFlag`. */
  oldFlag?: number
  [field: string]: unknown
}

export const queryRouteOrderList = (query: { pageNo: number; pageSize: number; statusArray: number[] }, options?: RequestOptions) =>
  askPage<RouteOrderRow>('/order/client/route/order/v2/queryOrderListForClient', query, { ...encrypted, ...options })

/** What the order form orders. Money is fen. */
export interface RoutePlaceOrderBody {
  productId: string
  saleMerchantId?: string
  quantity: number
  purchaserOpenId: string
  purchaserName?: string
  purchaserPhone?: string
  purchaserCardNo?: string
  purchaserIdentifyType?: number
  /** "YYYY-MM-DD 00:00:00". */
  useStartTime: string
  orderPersonList: { name?: string; cardNo?: string; cardType?: number; specialDocumentType: string; [field: string]: unknown }[]
  /** Of the product, also where the day has prices of its own. */
  currentSecondPrice?: number
  /** Children. */
  currentSecondPriceQuantity: number
  couponInfos: { couponId?: string; userCouponId?: string; discountAmount?: number }[]
}

/** The answer's data is the id of the new order. Its refusals, and those of refunds, are the page's to tell. */
export const placeRouteOrder = (order: RoutePlaceOrderBody) =>
  send<string>('/order/client/route/order/v2/placeOrder', order, { ...encrypted, ...placing })

/** How far a route order is that is placed in the background. */
export interface RouteAsynOrderAnswer {
  /** An `AsyncOrderFlag`; any other value: not ready, ask again. */
  flag?: number
  message?: string
  noPayment?: boolean
  cashStageResultVO?: { cashStageUrl?: string }
}

/** Never rejects: a lost answer counts as not ready. */
export const queryRouteAsynOrder = (query: { orderId: string; callbackUrl: string }, options?: RequestOptions): Promise<RouteAsynOrderAnswer | undefined> =>
  ask<RouteAsynOrderAnswer>('/order/client/route/order/queryAsynOrder', query, options).catch(() => undefined)

export const cancelRouteOrder = (orderId: string) => ask('/order/order/cancelOrder', { orderId })

export const queryOrderSubMerchantPhone = (orderId: string): Promise<string | undefined> =>
  ask<string>('/order/query/queryOrderSubMerchantPhone', { orderId }).catch(() => undefined)

export interface RouteOrderItem {
  orderItemId: string
  name?: string
  cardNo?: string
  phone?: string
  /** A `RouteOrderStatus`. */
  status?: number
  orderStatusName?: string
  /** A `RouteTicketType`. */
  orderType?: number
  currentPrice?: number
  paidPrice?: number
}

/** An order as its own page reads it. Money is fen. */
export interface RouteOrderDetail {
  orderId: string
  productId?: string
  productName?: string
  /** A `RouteOrderStatus`. */
  status?: number
  orderStatusName?: string
  /** An `OrderVersionFlag`. */
  oldFlag?: number
  /** A `RouteOrderCreateType`. */
  createType?: number
  orderTime?: string
  useStartTime?: string
  currentPrice?: number
  paidPrice?: number
  saleUnitPrice?: number
  discountPrice?: number
  purchaserId?: string
  purchaserName?: string
  purchaserPhone?: string
  userAvatar?: string
  payNo?: string
  payTime?: string
  completeTime?: string
  returnSet?: number
  refundable?: boolean | number
  isPartialRefund?: boolean | number
  belongSubMerchantName?: string
  saleSubMerchantId?: string
  orderProductAttribute?: { productCoverUrl?: string; travelDays?: number; returnableEndTime?: string; costDescription?: string }
  /** `needUseDate` is a `NeedUseDateFlag`. */
  productVO?: { currentPrice?: number; currentSecondPrice?: number; needUseDate?: number }
  orderItemList?: RouteOrderItem[]
  orderPersonList?: { cardId?: string; cardType?: number }[]
  orderCouponDetailList?: { subjectId?: Id; subjectName?: string; actualDiscountAmount?: number }[]
  refundApplyList?: object[]
  refundApply?: { refundApplyTime?: string; imageUrls?: string[] }
  ticketCode?: { assistCode?: string; code?: string; name?: string; cardNo?: string }[]
}

export const getRouteOrderDetail = (orderId: Id, options: RequestOptions = quiet) =>
  askEncrypted<RouteOrderDetail>('/order/client/route/order/v2/queryOrderForClient', { orderId }, options)

/** Somebody who has travelled before. */
export interface RouteContractUser {
  id: string
  name?: string
  cardId?: string
  /** A `CertificateType`. */
  cardType?: number
  phone?: string
  /** Is known to be who he says. */
  isVerify?: boolean
}

export const getRouteContractUsers = () => askList<RouteContractUser>('/fundamental/common/contract/getUserList')

export interface RefundDealStep {
  title?: string
  content?: string
  operateTime?: string
}

export const queryRefundApplyHistory = (refundId: Id) => askList<RefundDealStep>('/order/refund/queryRefundApplyHistory', { refundId })

export interface RouteRefundRecord {
  orderId?: string
  refundId: string
  /** The side that asked for it. */
  sourceName?: string
  refundMoney?: number
  reason?: string
  newStatus?: number
  newStatusName?: string
  refundApplyTime?: string
}

export const queryRefundApplyByOrderId = (orderId: Id) =>
  askList<RouteRefundRecord>('/order/client/route/order/refund/queryRefundApplyByOrderId', { orderId })

export interface RouteRefundInfo {
  orderId?: string
  refundApply?: {
    newStatus?: number
    newStatusName?: string
    refundMoney?: number
    quantity?: number
    refundApplyTime?: string
    /** A `CustomizedRefundFlag`. */
    customizedRefundFlag?: number
    oldFlag?: number
  }
  productVO?: { subMchName?: string; name?: string; productCoverUrl?: string }
  orderRefundApplyItemList?: { name?: string; cardNo?: string }[]
  orderRefundDealHistoryList?: RefundDealStep[]
}

export const getRouteRefundInfo = (refund: { orderId: Id; refundId: Id }) =>
  askEncrypted<RouteRefundInfo>('/order/client/route/order/refund/v2/info', refund)

/** An order of the first version, which goes back as a whole. */
export interface RouteRefundOld {
  orderId: string
  reason: string
  imageUrls: string[]
  resList: { type: number; url: string }[]
}

/** The answer's data is the id of the refund, here and below. */
export const applyRouteRefundOld = (application: RouteRefundOld) => send<string>('/order/refund/orderRefundApply', application, placing)

export interface RouteRefund {
  orderId: string
  /** With "," between them; none for the whole order. */
  orderItemIdStr: string
  /** A `RefundReason`. */
  reasonType: string
}

export const applyRouteRefund = (application: RouteRefund) =>
  send<string>('/order/client/route/order/refund/v2/orderRefundApply', application, { ...encrypted, ...placing })
