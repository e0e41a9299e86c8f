/*
 * Turns raw orders, visits and refunds into the flags, texts and masked numbers that cards and
 * pages read. `enjoyRow` finds the kind of a row from the mixed list, copies its fields to the
 * names of `EnjoyOrderRecord`, and lays the results of `enjoyOrderFlags` over them, then
 * `refundFields` for refunds. Flags come from `flagsOf`, which looks up the tab that a status
 * belongs to. Free visits take a shorter way through `enjoyAppointFields`.
 */
import dayjs from 'dayjs'
import {
  EnjoyOrderStatus,
  enjoyOrderStatusText,
  EnjoyOrderTab,
  enjoyOrderTabs,
  EnjoyOrderType,
} from '@/core/enums/enjoy-order'
import { EnjoyProductType, enjoyProductTypeOptions } from '@/core/enums/enjoy'
import { payTimeLeft, payWindows } from '@/core/orders/pay-time'
import { formatYmd } from '@/core/utils/date'
import { readRecord } from '@/core/utils/json'
import { maskCardNo, maskOrderPhone } from '@/core/utils/mask'

/** An order, appointment or refund as the entertainment service tells it. Money is fen. */
export interface EnjoyOrderRecord {
  id?: string
  orderId?: string
  productId?: string
  productTicketId?: string
  quantity?: number
  status?: number
  refundStatus?: number
  orderTime?: string
  /** When the list was read. */
  systemDate?: string
  belongSubMerchantName?: string
  saleSubMerchantName?: string
  belongSubMerchantPhone?: string
  merchantAddress?: string
  purchaserPhone?: string
  orderPersonList?: { name?: string; phone?: string; cardNo?: string }[]
  orderProductAttribute?: {
    validityStartTime?: string
    periodStartTime?: string
    periodEndTime?: string
    returnableStartTime?: string
    returnableEndTime?: string
  }
  [field: string]: unknown
}

/** In which tab an order stands, by kind; what stands in none has no flag. */
const activityFlags = {
  isToBePay: EnjoyOrderTab.ActivityToBePay,
  isActivityToBeUse: EnjoyOrderTab.ActivityToBeUse,
  isActivityEnded: EnjoyOrderTab.ActivityEnded,
  isPayExpired: EnjoyOrderTab.ActivityExpired,
  isPayCanceled: EnjoyOrderTab.ActivityCanceled,
} as const
/**
 * No flag name occurs in two of these tables, so their results can be spread into one object
 * without hiding each other.
 */
const venueFlags = {
  isAppoToBeUse: EnjoyOrderTab.VenueToBeUse,
  isAppoEnded: EnjoyOrderTab.VenueEnded,
  isAppoExpired: EnjoyOrderTab.VenueExpired,
  isAppoCanceled: EnjoyOrderTab.VenueCanceled,
} as const
const refundFlags = {
  isRefunding: EnjoyOrderTab.RefundRefunding,
  isRefunded: EnjoyOrderTab.RefundRefunded,
  isRejected: EnjoyOrderTab.RefundRejected,
  isRefundCanceled: EnjoyOrderTab.RefundCanceled,
} as const

/**
 * Follows the keys of a table, so a flag added there reaches the types of the rows by itself.
 */
type Flags<Tabs> = { [Flag in keyof Tabs]: boolean }

/**
 * Finds the tab of this kind whose `comboStatus` holds the status, then compares its key with each
 * key in the table. `enjoyOrderFlags` passes the activity and venue tables with the same kind,
 * which relies on the tabs of different kinds having different keys.
 */
function flagsOf<Tabs extends Record<string, EnjoyOrderTab>>(tabs: Tabs, kind: EnjoyOrderType, status?: number): Flags<Tabs> {
  // NaN stands in for a missing status because it equals no ordinary number, so no tab is found.
  const tab = enjoyOrderTabs[kind]?.find(({ comboStatus }) => comboStatus.includes(status ?? NaN))
  // Without a tab, `tab?.key` is undefined and the flags come out false. A status from the ended
  // tab sets `isActivityEnded` and leaves the other four activity flags false.
  return Object.fromEntries(Object.entries(tabs).map(([flag, key]) => [flag, key === tab?.key])) as Flags<Tabs>
}

export const enjoyRefundFlags = (refundStatus?: number) => flagsOf(refundFlags, EnjoyOrderType.Refund, refundStatus)

/** Refund applications are settled within this time. */
const refundWindow = 3 * 86_400_000
/**
 * Uses the payment countdown with a window of 259,200,000 milliseconds, three days, counted from
 * the application.
 */
export const enjoyRefundTimeLeft = (appliedAt?: string, now?: string) => payTimeLeft(appliedAt, now, refundWindow)

function useTimeOf({ orderProductAttribute }: EnjoyOrderRecord): string {
  const { validityStartTime, periodStartTime, periodEndTime } = orderProductAttribute ?? {}
  const day = formatYmd(validityStartTime)
  // Seconds are cut off: "09:00:00" and "11:30:00" give the day and then "09:00-11:30". The empty
  // strings that `enjoyRow` sets for missing times count as missing here, which leaves the day
  // alone.
  return periodStartTime && periodEndTime ? `${day} ${periodStartTime.slice(0, 5)}-${periodEndTime.slice(0, 5)}` : day
}

/** What the cards and pages of entertainment orders read beside the record. */
export function enjoyOrderFlags(kind: EnjoyOrderType, order: EnjoyOrderRecord) {
  // A refund is judged by its own status, so a record passed with that kind needs `refundStatus`.
  const status = kind === EnjoyOrderType.Refund ? order.refundStatus : order.status
  return {
    ...flagsOf(activityFlags, kind, status),
    ...flagsOf(venueFlags, kind, status),
    /** Milliseconds left to pay. */
    __countDown: kind === EnjoyOrderType.Activity ? payTimeLeft(order.orderTime, order.systemDate, payWindows.activity) : 0,
    shopName: order.belongSubMerchantName || order.saleSubMerchantName,
    shopAddress: order.merchantAddress,
    shopPhone: order.belongSubMerchantPhone,
    __purchaserPhone: maskOrderPhone(order.purchaserPhone),
    orderPersonList: order.orderPersonList?.map((person) => ({
      ...person,
      __phone: maskOrderPhone(person.phone),
      __cardNo: maskCardNo(person.cardNo),
    })),
    isPqmRefunding: status === EnjoyOrderStatus.Refunding,
    __statusText: status === undefined ? '' : enjoyOrderStatusText(kind, status),
    __useTime: useTimeOf(order),
  }
}

/**
 * The refund flags are optional because `enjoyRow` adds them to refunds alone.
 */
export type EnjoyOrderRow = EnjoyOrderRecord &
  ReturnType<typeof enjoyOrderFlags> &
  Partial<ReturnType<typeof enjoyRefundFlags>> & {
    /** An `EnjoyOrderType`; nothing for kinds that the app doesn't know. */
    orderType?: number
    __price?: number
    quantity?: number
  }

/** A free visit as its list tells it. */
export interface EnjoyAppointment {
  id?: string
  status?: number
  scenicId?: string
  scenicName?: string
  reservationNum?: number
  reservationCode?: string
  /** 1: has its review. */
  isEvaluate?: number
  reservationDate?: string
  beginTime?: string
  endTime?: string
  [field: string]: unknown
}

export const enjoyAppointFields = (appointment: EnjoyAppointment) => {
  const { id, status = NaN, scenicName, reservationNum, reservationCode, reservationDate, beginTime, endTime } = appointment
  // A missing status becomes NaN, which gives four false flags. The time of "2024-05-01", "09:00"
  // and "11:00" reads "2024-05-01 09:00~11:00"; if one end is missing, `filter` drops the empty
  // part and no stray space follows the date.
  return {
    orderId: id,
    productName: scenicName,
    quantity: reservationNum,
    orderNo: reservationCode,
    ...flagsOf(venueFlags, EnjoyOrderType.Venue, status),
    __statusText: enjoyOrderStatusText(EnjoyOrderType.Venue, status),
    __useTime: [reservationDate, beginTime && endTime && `${beginTime}~${endTime}`].filter(Boolean).join(' '),
  }
}

/** An entertainment order in the list of all businesses. */
interface CommonRecord {
  id?: string
  type?: string
  isReserve?: boolean | number
  price?: number
  num?: number
  storeName?: string
  url?: string
  productId?: string
  productName?: string
  initStatus?: number
  status?: number
  refundStatus?: number
  checkinTime?: string
  startTime?: string
  endTime?: string
  systemDate?: string
  extendInfo?: string
  [field: string]: unknown
}

/**
 * Compared with the `orderStatus` that the caller asks for, not with a field of the row.
 */
const afterSalesTab = 4
const finished = 3

/**
 * The order of the tests matters: in the after-sales tab a row is a refund whatever its type, and
 * an activity stays one even if `isReserve` is set.
 */
function kindOf({ type, isReserve }: CommonRecord, orderStatus?: number): EnjoyOrderType | undefined {
  if (orderStatus === afterSalesTab) return EnjoyOrderType.Refund
  if (type === EnjoyProductType.Activity) return EnjoyOrderType.Activity
  return type === EnjoyProductType.Museums || type === EnjoyProductType.Exhibitions || isReserve ? EnjoyOrderType.Venue : undefined
}

/** For a reservation whose visit is over: what its review needs. */
const visitFields = ({ productId, type, systemDate, isEvaluate = 0 }: CommonRecord) => ({
  isEvaluate,
  consumerDateTime: dayjs(systemDate).startOf('day').format('YYYY-MM-DD HH:mm:ss'),
  scenicId: productId,
  type: enjoyProductTypeOptions.find(({ code }) => code === type)?.value ?? type,
})

/** Films, and kinds that the app doesn't know, stay as they are. */
export function enjoyRow(row: CommonRecord, orderStatus?: number) {
  // Films are sorted out before `kindOf`, which would otherwise call them refunds in the
  // after-sales tab.
  const kind = row.type === EnjoyProductType.Movie ? undefined : kindOf(row, orderStatus)
  // An empty object adds nothing when it is spread over a row.
  if (!kind) return {}
  const extension = readRecord<{ productName4Order: string; returnSet: number; productTicketId: string }>(row.extendInfo)
  // Keys after the spread replace the row's own. The row's `productName` moves to
  // `productTicketName`, and the title comes from `extendInfo`. `status` now holds `initStatus`,
  // which the flags are read from.
  const common: EnjoyOrderRecord = {
    ...row,
    orderId: row.id,
    __price: row.price,
    quantity: row.num,
    belongSubMerchantName: row.storeName,
    saleSubMerchantName: row.storeName,
    productUrl: row.url,
    productName: extension.productName4Order,
    productTicketName: row.productName,
    returnSet: extension.returnSet,
    productTicketId: extension.productTicketId,
    orderProductAttribute: {
      validityStartTime: row.checkinTime,
      periodStartTime: row.startTime?.slice(0, 5) ?? '',
      periodEndTime: row.endTime?.slice(0, 5) ?? '',
      returnableStartTime: row.returnableStartTime as string,
      returnableEndTime: row.returnableEndTime as string,
    },
    status: row.initStatus,
    orderType: kind,
  }
  // `row.status` is tested here because `common.status` has been overwritten. The refund fields
  // must come last: they replace the countdown, which is 0 for refunds until then, and the status
  // text.
  return {
    ...common,
    ...(row.isReserve && row.status === finished ? visitFields(row) : {}),
    ...enjoyOrderFlags(kind, common),
    ...(kind === EnjoyOrderType.Refund ? refundFields(row) : {}),
  }
}

/**
 * The flags speak of the refund, but the text and `isPqmRefunding` follow the order's
 * `initStatus`, which is why the text is looked up as an activity's.
 */
const refundFields = ({ initStatus = NaN, refundStatus, refundApplyTime, systemDate }: CommonRecord) => ({
  ...enjoyRefundFlags(refundStatus),
  __countDown: enjoyRefundTimeLeft(refundApplyTime as string, systemDate),
  __statusText: enjoyOrderStatusText(EnjoyOrderType.Activity, initStatus),
  isPqmRefunding: initStatus === EnjoyOrderStatus.Refunding,
  refundApplyEntityList: { refundApplyTime },
})
