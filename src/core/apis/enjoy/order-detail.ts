/*
 * Reads one show order, or one refund of it, and shapes the answer for display. Both queries go
 * through `read`, which asks with encryption and hands the answer and its kind to
 * `normalizeEnjoyOrderDetail`. That takes the state flags from `enjoyOrderFlags`, which the order
 * lists use too, and adds texts, masked numbers and the usable codes.
 */
import { EnjoyOrderStatus, enjoyOrderStatusOptions, enjoyOrderStatusText, EnjoyOrderType } from '@/core/enums/enjoy-order'
import { formatYmd } from '@/core/utils/date'
import { maskCardNo, maskOrderPhone } from '@/core/utils/mask'
import { quiet } from '../calls'
import { askEncrypted } from './call'
import { enjoyOrderFlags } from './order-rows'

/** An order of a show as its page and its refund read it. Money is fen. */
interface OrderAnswer {
  /** The service's clock. */
  systemTime?: string
  orderBasicInfo?: {
    orderId?: string
    orderNo?: string
    orderTime?: string
    status?: number
    /** A `PayStatus`. */
    payStatus?: number
    payTime?: string
    payNo?: string
    productId?: string
    productName?: string
    productTicketName?: string
    productUrl?: string
    quantity?: number
    saleUnitPrice?: number
    currentPrice?: number
    paidPrice?: number
    checkTime?: string
    checkLocation?: string
    /** Viewers can give their tickets back one by one. */
    isPartialRefund?: boolean
    /** The step of the refund rule that holds now. */
    ruleModelDetailId?: string | number
  }
  orderProductAttribute?: {
    validityStartTime?: string
    periodStartTime?: string
    periodEndTime?: string
    costDescription?: string
    productCoverUrl?: string
  }
  orderPurchaseInfo?: { purchaserName?: string; purchaserPhone?: string }
  orderMerchantInfo?: { belongMerchantId?: string }
  productLocationInfo?: { longitude?: number; latitude?: number; areaAddress?: string }
  tbShop?: { shopName?: string; serviceMobile?: string }
  orderCouponDetails?: { subjectId?: string; subjectName?: string; actualDiscountAmount?: number }[]
  orderCodeList?: { orderItemId?: string; status?: number; name?: string; cardNo?: string; base64ImageCode?: string; assistCode?: string }[]
  orderItemList?: { orderItemId: string; name?: string; status?: number; seatName?: string; phone?: string; cardNo?: string; paidPrice?: number }[]
  /** All refunds of the order; the one that is shown in the answer about a refund. */
  refundApplyEntityList?: unknown
}

const { ToBeUsed, Ended, Expired, Refunding, ToBeRefund, Refunded, RefundFail } = EnjoyOrderStatus
/**
 * The element type admits undefined only so that `includes` accepts an optional status; undefined
 * is not in the list, so an item without a status gets no tag.
 */
const taggedStates: (number | undefined)[] = [ToBeUsed, Ended, Expired, Refunding, ToBeRefund, Refunded, RefundFail]

const tagOf = (status?: number) =>
  taggedStates.includes(status) ? enjoyOrderStatusOptions.find(({ value }) => value === status)?.label : undefined

/**
 * Codes with another status are left out of the detail.
 */
const unusedCode = 1

/**
 * Times are joined uncut: "19:30" and "21:00" give the day and then "19:30 ~ 21:00". If either is
 * missing, the day stands alone. The default lets an order without attributes through.
 */
function useTimeOf({ validityStartTime, periodStartTime, periodEndTime }: OrderAnswer['orderProductAttribute'] = {}): string {
  const day = formatYmd(validityStartTime)
  return periodStartTime && periodEndTime ? `${day} ${periodStartTime} ~ ${periodEndTime}` : day
}

/**
 * Derived from the function, so a change to the object it returns changes this type as well.
 */
export type EnjoyOrderDetail = ReturnType<typeof normalizeEnjoyOrderDetail>

/** The flags follow the order, the text follows what is shown: the order, or a refund of it. */
export function normalizeEnjoyOrderDetail(answer: OrderAnswer, kind: EnjoyOrderType) {
  const { orderBasicInfo = {}, orderPurchaseInfo = {}, orderCodeList = [], orderItemList = [], systemTime } = answer
  const { status, orderTime } = orderBasicInfo
  const isRefund = kind === EnjoyOrderType.Refund
  // The cast holds for a refund's answer alone, where the field is a single object, so the kind is
  // checked before `status` is read from it.
  const shown = isRefund ? (answer.refundApplyEntityList as { status?: number } | undefined)?.status : status
  // The kind is Activity even for a refund: with Refund, `enjoyOrderFlags` would look for a
  // `refundStatus` that isn't passed here, and its countdown would be 0.
  const flags = enjoyOrderFlags(EnjoyOrderType.Activity, { status, orderTime, systemDate: systemTime })
  // Only these are picked. The rest of `flags` was worked out from three fields, so its shop and
  // person fields are undefined and would hide real data if all were spread.
  const { isToBePay, isActivityToBeUse, isActivityEnded, isPayExpired, isPayCanceled, __countDown } = flags
  // The answer is spread first so that later keys win: the filtered code list replaces the raw
  // one, for example. In each code the bare base64 text gives way to `code`, a data address that
  // an image can show.
  return {
    ...answer,
    orderBasicInfo,
    isRefund,
    isToBePay,
    isActivityToBeUse,
    isActivityEnded,
    isPayExpired,
    isPayCanceled,
    isToBeDrawn: status === EnjoyOrderStatus.ToBeDrawn,
    /** Milliseconds left to pay, by the service's clock. */
    __countDown,
    __statusText: shown === undefined ? '' : enjoyOrderStatusText(kind, shown),
    __useTime: useTimeOf(answer.orderProductAttribute),
    purchaserName: orderPurchaseInfo.purchaserName,
    purchaserPhone: orderPurchaseInfo.purchaserPhone,
    __purchaserPhone: maskOrderPhone(orderPurchaseInfo.purchaserPhone),
    orderCodeList: orderCodeList
      .filter((code) => code.status === unusedCode)
      .map(({ base64ImageCode: image, ...code }) => ({
        ...code,
        code: image && `data:image/png;base64,${image}`,
        __cardNo: maskCardNo(code.cardNo),
      })),
    orderItemList: orderItemList.map((item) => ({
      ...item,
      __phone: maskOrderPhone(item.phone),
      __cardNo: maskCardNo(item.cardNo),
      __tag: tagOf(item.status),
    })),
  }
}

/**
 * The kind must fit the path, because it decides where the shown status is read and which texts
 * name it.
 */
const read = (path: string, query: object, kind: EnjoyOrderType) =>
  askEncrypted<OrderAnswer>(`/order/client${path}`, query, quiet).then((answer) => normalizeEnjoyOrderDetail(answer, kind))

export const queryEnjoyOrderDetail = (orderId: string) => read('/order/queryOrderDetailEncrypt', { orderId }, EnjoyOrderType.Activity)

export const queryEnjoyRefundDetail = (refund: { orderId: string; refundId: string }) =>
  read('/refund/queryRefundDetailEncrypt', refund, EnjoyOrderType.Refund)
