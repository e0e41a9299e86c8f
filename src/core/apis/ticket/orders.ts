import { specialDocumentNames } from '@/core/enums/special-certificate'
import { ownList, type PagedRecords } from '../answers'
import { placing, quiet } from '../calls'
import { ask, send, type Id } from './call'
import type { ScenicOrderDetail } from './order-record'

export type { ScenicOrderAttribute, ScenicOrderDetail, ScenicOrderItem, ScenicTicketCode } from './order-record'

const path = '/order/client/scenic/order'

/** What the pay page orders. */
export interface ScenicPlaceOrderBody {
  productId: string
  saleMerchantId?: string
  businessTypeId: number
  quantity: number
  /** The chosen session; empty for tickets of a day. */
  periodId: string
  periodStartTime: string
  periodEndTime: string
  /** "YYYY-MM-DD 00:00:00". */
  useStartTime: string
  useEndTime: string
  purchaserOpenId: string
  purchaserName?: string
  purchaserPhone?: string
  purchaserCardNo?: string
  purchaserIdentifyType?: string
  payMethod: number
  orderPersonList: { name?: string; cardId?: string }[]
  receiptInfo: object
  originChannel: string
  couponInfos: { couponId?: string; userCouponId?: string; discountAmount?: number }[]
  subAppId?: string
  travelAgencyId?: Id
  couponCode?: string | null
  enableCoupon?: number
  couponType?: number
}

/** The answer's data is the id of the new order. */
export const placeScenicOrder = (order: ScenicPlaceOrderBody) => send<string>(`${path}/placeOrder`, order, placing)

/** How far an order is that is placed in the background. */
export interface ScenicAsynOrderAnswer {
  /** An `AsyncOrderFlag`; any other value: not ready, ask again. */
  flag?: number
  cashStageResultVO?: { cashStageUrl?: string }
  noPayment?: boolean
  /** For the user. */
  message?: string
  /** An `AppealRedirectType`. */
  redirectType?: string
  certificateInfoListDTO?: { travelAgencyId?: string; type?: string; cardNo?: string; name?: string }
  /** A `NextStepMethod`. */
  nextStepMethod?: string
  activityPermissionUseDTO?: {
    activityInfo?: { activityUrl?: string; activityName?: string }
    result?: { ownerName?: string; failReasons?: { code?: string | number }[] }[]
  }
}

/** `callbackUrl` is where the cashier sends the user once he has paid: a `paySuccessUrl`. */
export const queryScenicAsynOrder = (query: { orderId: Id; callbackUrl: string }) =>
  send<ScenicAsynOrderAnswer>(`${path}/queryAsynOrder`, query)

export const cancelScenicOrder = (orderId: Id) => send(`${path}/cancelOrder`, { orderId })

export const queryScenicOrderDetail = (orderId: Id) =>
  ask<ScenicOrderDetail>(`${path}/queryOrderForClient`, { orderId }, quiet)

export interface OrderCheckStatus {
  isAllChecked?: boolean
  pageUrl?: string
}

/** Whether everybody is through the gate, and what follows then. */
export const queryOrderCheckStatusInfo = (orderId: Id) =>
  ask<OrderCheckStatus>(`${path}/getOrderCheckStatusInfo`, { orderId })

/** A discount certificate that a ticket was bought with. */
export interface OrderSpecialDocument {
  orderItemId?: string
  /** A `SpecialDocumentType`. */
  type: string
  name?: string
  cardNo?: string
  serialNo?: string
  address?: string
  validFrom?: string
  validTo?: string
  imageList?: string[]
}

export const listOrderSpecialDocuments = async (orderItemId: Id) =>
  (
    (await ask<OrderSpecialDocument[]>(`${path}/listOrderSpecialDocumentsByParam`, { orderItemId })) ?? []
  ).map((document) => ({ ...document, __type: specialDocumentNames[document.type] }))

/** The spot of a paid order, and what its ticket is. */
export interface OrderScenicInfo {
  scenicId?: string
  reservationId?: string
  isOld?: string | number
  productId?: string
  /** Goods of the spot's own are recommended. */
  isEnableSideLabel?: boolean | number
  marketingActivityProductType?: number
  specialDocumentFlag?: number
  hmtAndOtherFlag?: number
  visitorRequiredFlag?: number
}

export const queryOrderScenicInfo = async (orderId: Id): Promise<OrderScenicInfo | undefined> =>
  (await send<OrderScenicInfo>(`${path}/scenicInfo`, { orderId })).data

/** An order as the order lists show it. */
const orderRow = (order: ScenicOrderDetail) => ({
  ...order,
  id: order.orderId,
  storeName: order.belongSubMerchantName,
  initStatus: order.status,
  url: order.orderProductAttribute?.productCoverUrl,
  playTime: order.useStartTime,
  num: order.quantity,
  price: order.currentPrice,
  refundCount: order.refundApplyList?.length ?? 0,
})

export type ScenicOrderRow = ReturnType<typeof orderRow>

export async function queryScenicOrderList(query: object): Promise<PagedRecords<ScenicOrderRow>> {
  const { records, total } = await send<{ list?: ScenicOrderDetail[]; total?: number }>(`${path}/queryOrderListForClient`, query).then(ownList)
  return { records: records.map(orderRow), total }
}

/** The newest orders of any state, without their people. Rejects when the service can't say. */
export const queryNewestScenicOrders = async (): Promise<ScenicOrderDetail[]> =>
  (await ask<{ list?: ScenicOrderDetail[] }>(`${path}/queryOrderListForClient`, { pageNo: 1, pageSize: 10, orderBy: 'order_time desc' }, quiet))?.list ?? []
