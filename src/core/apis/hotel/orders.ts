import { showToast } from '@/platform/feedback'
import { apiPrefixes } from '@/core/config'
import { ResponseCode } from '@/core/enums/response-code'
import { convertField } from '@/core/utils/records'
import type { Answer } from '../answers'
import { placing, quiet } from '../calls'
import type { RequestOptions } from '../request'
import { generateWriteOffQr } from '../write-off-code'
import { ask, askForm, get, send, type Id } from './call'
import type { SupplierRoomDetail } from './supplier'

/**
 * Orders of the three hotel systems. Packages go by their `orderNo`, rooms of suppliers and of houses
 * that sell their own by their `orderId`. Money is fen.
 */

/** "YYYY-MM-DD HH:mm:ss"; nothing when the service can't say. */
export const getHotelServerTime = (): Promise<string | undefined> =>
  get<string>('/time/getCurrentTime', undefined, quiet).catch(() => undefined)

/** Minutes that a hot-sale package waits to be paid; 0 when the service can't say. */
export const getHotPayTime = (): Promise<number> =>
  get<{ validPayPeriod?: Id } | undefined>('/platformConfig/getTimeRangeConfig', undefined, quiet)
    .then((config) => Number(config?.validPayPeriod) || 0)
    .catch(() => 0)

/** Somebody whom the user has booked for before. */
export interface HotelTraveller {
  id: string
  /** In the address book. */
  contactId?: string
  name: string
  phone: string
  /** A `CertificateType`. */
  cardType: string
  cardId: string
  /** 1: is known to be who he says. */
  isVerify?: number
}

export const getContractUserList = () => get<HotelTraveller[] | undefined>('/common/contract/getUserList').then((list = []) => list)

export interface PaidCoupon {
  userCouponId?: string
  couponId?: string
  couponAmount?: number
}

/** What every order says of its money. */
export interface HotelOrderMoney {
  /** What is left to pay, as text. */
  itemMoney: string
  couponAmount: number
  userCouponList: PaidCoupon[]
}

export interface PackageOrderBody extends HotelOrderMoney {
  name: string
  phone: string
  platformId: number
  stamp: string
  itemNum: number
  commodityId: Id
  commodityItemId?: Id
  lvVodType?: string
  lvId?: string
}

export interface RoomOrderBody extends HotelOrderMoney {
  hotelId?: Id
  goodsId: Id
  /** A `HotelDataSource`. */
  dataSource: number
  roomId?: Id
  quantity: number
  useStartTime: string
  useEndTime: string
  selectArriveTimeStr?: string
  remark: string
  contactName: string
  contactPhone: string
  persons: { name?: string; cardNo?: string }[]
  userId?: string
}

/** For an order placer, which tells refusals itself. */
export const submitHotelOrder = (order: PackageOrderBody) => send<string>('/order/submit', order, placing)
export const thirdPlaceOrder = (order: RoomOrderBody): Promise<Answer<string>> =>
  send<{ orderId?: string }>('/thirdMallOrder/thirdPlaceOrder', order, placing).then((answer) => ({ ...answer, data: answer.data?.orderId }))

/** Without an `orderNo` as long as the order is being made. `type` is that of the page where it is paid. */
export const queryHotOrderForPay = (orderNo: string, type?: string) =>
  send<{ orderNo?: string; totalPrice?: number; orderTime?: string } | undefined>('/order/getOrderDetailForPay', { orderNo, type }, { method: 'GET', ...quiet })

export interface UsedCoupon {
  /** "0": the platform. */
  subjectId?: string
  subjectName?: string
  couponName?: string
}

/** Stars from 0 to 5, also halves. */
export interface HotelScores {
  facilityScore: number
  serviceScore: number
  figureScore: number
  roomScore: number
  environmentScore: number
}

export interface HotelComment extends Partial<HotelScores> {
  /** A `HotelCommentStatus`. */
  status?: number
  comment?: string
  commentImagesUrls?: { pictureUrl: string }[]
}

export interface ThirdMallOrderDetail {
  orderId: string
  /** A `ThirdMallOrderStatus`. */
  orderStatus: number
  orderTime?: string
  paidAmount?: number
  shouldRefundAmount?: number
  fcOderCouponDetailVO?: { orderCouponDetailList?: UsedCoupon[] }
  nightInfoList?: { nightDate?: string; mealInfo?: string; sellPrice?: number; quantity?: number }[]
  hotelId?: Id
  hotelName?: string
  roomId?: Id
  roomName?: string
  /** Until when it can be canceled, in words. */
  cancelTime?: string
  attribute?: Partial<SupplierRoomDetail> & {
    maxGuest?: number
    window?: string
    internetWay?: string
    mealInfo?: string
    /** Joined by ",". */
    roomBedName?: string
    useableArea?: string
    /** JSON of a list of `PmsFacility`. */
    facility?: string
    /** JSON of `PmsCancelRules`. */
    refundPolicy?: string
  }
  persons?: { name?: string }[]
  contactName?: string
  contactPhone?: string
  quantity?: number
  useNight?: number
  arriveTime?: string
  useStartTime?: string
  useEndTime?: string
  refundPolicyCheckResultVO?: { refundPolicyType?: string; penaltyAmount?: number }
  commentVO?: HotelComment
}

/** Without an `orderId` as long as the order is being made. */
export const queryThirdOrderDetail = (id: string) => ask<ThirdMallOrderDetail | undefined>('/thirdMallOrder/thirdQueryForDetail', { id }, quiet)

/** What was bought with one package, and how its stay is arranged. */
export interface HotOrderItemInfo {
  orderNo?: string
  sellerName?: string
  itemName?: string
  /** A `HotOrderStatus`. */
  orderStatus?: number
  actualPaymentPrice?: number
  orderRefundInfo?: { status?: number; applyTime?: string; refundItemPrice?: number }
  hotOrderAppintInfoDTO?: {
    /** An `AppointmentMethod`. */
    appointFlag?: number
    appointStatus?: number
    appointRefuseReason?: string
    appointStartTime?: string
    appointEndTime?: string
    appintRemark?: string
    servicePhone?: string
  }
  orderVerificationCode?: { verifyTime?: string }
}

export interface HotOrderDetail {
  orderNo: string
  itemId?: Id
  itemName?: string
  /** A `HotOrderStatus`. */
  orderStatus: number
  refundOrderDetail?: { status?: number; sellerRefuseReason?: string }
  orderTime?: string
  useStartTime?: string
  useEndTime?: string
  /** A `PayChannel`; nothing before it is paid. */
  paymentType?: Id
  actualPaymentPrice?: number
  itemPrice?: number
  itemNum?: number
  orderItem?: { itemPrice?: number; itemNum?: number }
  orderCouponDetailList?: UsedCoupon[]
  orderCouponDetail?: { couponType?: Id; couponAmount?: Id; couponMax?: Id }
  sellerRefuseReason?: string
  guestPhone?: string
  servicePhone?: string
  verificationCode?: string
  /** 2: used, 3: void. */
  codeStatus?: number
  hotOrderItemInfos?: HotOrderItemInfo[]
  commentVO?: HotelComment
}

export const getHotOrderDetail = (orderNo: string) =>
  ask<HotOrderDetail | undefined>(`/order/orderList/${encodeURIComponent(orderNo)}`, { orderNo }, { method: 'GET', ...quiet })

export const cancelHotOrder = (orderNo: string, options?: RequestOptions) => get('/order/cancelOrder', { orderNo }, options)
export const cancelThirdOrder = (id: string, options?: RequestOptions) => ask('/thirdMallOrder/thirdCancelOrder', { id }, options)
export const deleteHotOrder = (orderNo: string) => askForm('/order/deleteUserOrder', { orderNo })

interface HotelOrderQuery {
  pageNum: number
  pageSize: number
  keyword?: string
  /** A tab of the list; nothing for all. */
  searchOrderStatus?: number
}

/** The type of a row may come as text. */
export async function searchMyHotelOrders<Row extends { orderType?: number }>(query: HotelOrderQuery, options?: RequestOptions) {
  const page = await ask<{ list?: Row[]; total?: Id; hasNextPage?: boolean } | undefined>('/es/searchMyOrders', query, options)
  return page && { ...page, list: page.list?.map((row) => convertField(row, 'orderType', Number)) }
}

/** The picture of a write-off code, for an `img`. */
export async function generateHotelWriteOffQr(writeOffCode: string): Promise<string | undefined> {
  const picture = await generateWriteOffQr(writeOffCode).catch(() => undefined)
  return picture && `data:image/jpg;base64,${picture}`
}

interface PreOrder {
  orderNo: string
  /** A `HotelPayOrderType`. */
  orderType: number
  amount: number
  openId: string
  /** Where the cashier sends the user once the order is paid. */
  callbackUrl: string
}

export const hotelCashDeskPreOrder = (order: PreOrder) =>
  ask<{ cashStageSessionId?: string; cashStageUrl?: string } | undefined>('/pay/cashDeskPreOrderKx', { payPlatform: 3, paymentResource: 0, ...order })

/** Why a house takes no refund now, to be read before anything else; other refusals are shown in passing. */
export async function preCheckThirdRefund(id: string): Promise<string | undefined> {
  const answer = await send('/thirdMallOrder/thirdUserRefundPreCheck', { id }, quiet)
  if (answer.code === ResponseCode.userRefundPreCheckFail) return answer.msg
  if (answer.code !== ResponseCode.success && answer.msg) showToast(answer.msg)
  return undefined
}

export interface ThirdRefundBody {
  orderId: string
  reason: string
  orderStatus?: number
  /** Fen, as text. */
  penaltyAmount: string
}

/** For an order placer: rooms have one refund, known by their order. */
export const applyThirdOrderRefund = (refund: ThirdRefundBody): Promise<Answer<string>> =>
  send('/thirdMallOrder/thirdRefundApply', refund, placing).then((answer) => ({ ...answer, data: refund.orderId }))

export interface ThirdRefundRecord {
  refundId: string
  orderId: string
  hotelName?: string
  /** A `HotelRefundInitiator`. */
  initiateRefundType?: number
  /** A `HotelRefundRecordStatus`. */
  status?: number
  statusName?: string
  reason?: string
  shouldRefundAmount?: number
  refundAmount?: number
  createTime?: string
}

export const getThirdRefundRecords = (orderId: string) =>
  askForm<ThirdRefundRecord[] | undefined>('/thirdMallOrder/thirdGetRefundRecordListByOrderId', { orderId }).then((records = []) => records)

export interface ThirdRefundStep {
  /** A `HotelRefundRecordStatus`. */
  status?: number
  statusName?: string
  reason?: string
  refuseDesc?: string
  operateTime?: string
}

export const getThirdRefundDealHistory = (refundId: string) =>
  askForm<ThirdRefundStep[] | undefined>('/thirdMallOrder/getFcOrderRefundDealHistoryList', { refundId }).then((steps = []) => steps)

export interface HotelCommentBody extends HotelScores {
  comment: string
  commentPicUrls: string[]
  userId?: string
  userName?: string
  userHeadUrl?: string
  commentType: number
  status: number
  positionStatus: number
  /** A `HotelPayOrderType`. */
  itemType: number
  itemId?: Id
  itemName?: string
  orderNo: string
  sellerId?: Id
}

export const submitHotelComment = (comment: HotelCommentBody) => ask('/commentCenter/comment', comment)

/** Takes the pictures of a review. */
export const hotelUploadUrl = `${apiPrefixes.hotel}/obs/singleFile`

/** One room of a package whose nights are still to be chosen; it goes back with all that came. */
export interface AppointmentRow {
  itemName?: string
  /** "YYYY-MM-DD HH:mm:ss" */
  roomTime?: string
  leaveTime?: string
  guestName?: string
  guestPhone?: string
  remark?: string
}

export const getHotAppointData = (orderNo: string) => get<AppointmentRow[] | undefined>('/order/getAppointData', { orderNo }).then((rows = []) => rows)
export const submitHotAppointInfo = (rows: AppointmentRow[]) => ask('/order/submitAppointInfo', rows)
