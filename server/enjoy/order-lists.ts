/*
 * Serves three paged lists, show orders, show refunds and museum visits, from the common order
 * rows. Each handler fetches the rows of its line, maps them into the field names its page
 * expects, and passes them to pageAsked, which filters by status and cuts out the page. Mapping
 * has to come before filtering because the filter reads the mapped status, which means the order's
 * state in one list and the refund's in another.
 */
import { misspoken, okErrorCode, pageOf } from '../lib/answers'
import { dayFromToday } from '../lib/dates'
import { bodyOf, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { numberAs } from '../user-orders/numbers'
import type { Line } from '../user-orders/order'
import type { OrderRow } from '../user-orders/row'
import { rowsOfLine } from '../user-orders/store'
import { museum, show } from './lines'

/** The orders, visits and refunds of a user as this service lists them itself. */
export const orderLists = service()

/**
 * extendInfo must hold JSON text: undefined becomes the word "undefined" here and makes the parse
 * throw.
 */
const extensionOf = ({ extendInfo }: OrderRow) => JSON.parse(String(extendInfo)) as object

/**
 * The extension is spread first, so the fields named below win over equal keys in it.
 */
const showRow = (row: OrderRow) => ({
  ...extensionOf(row),
  id: numberAs('id', row.orderId),
  orderId: row.orderId,
  status: row.initStatus,
  productId: row.productId,
  productTicketName: row.productName,
  productUrl: row.url,
  saleSubMerchantName: row.storeName,
  paidPrice: row.price,
  quantity: row.num,
  orderTime: row.orderTime,
  systemDate: row.systemDate,
  completeTime: row.completeTime,
  orderProductAttribute: { validityStartTime: row.checkinTime, periodStartTime: row.startTime, periodEndTime: row.endTime },
})

/**
 * Builds on showRow and then overrides id and status, which would otherwise be those of the order.
 * The refunded money is the row's price, the same value that appears as paidPrice.
 */
const refund = (row: OrderRow) => ({
  ...showRow(row),
  id: row.refundId,
  refundId: row.refundId,
  status: row.refundStatus,
  belongMerchantName: row.storeName,
  refundQuantity: row.num,
  refundMoney: row.price,
  refundApplyTime: row.refundApplyTime,
})

/**
 * Times are cut to hours and minutes, 09:00:00 becoming 09:00. The reservation code is numbered
 * under the orderNo key, as the order number on the detail pages is.
 */
const visit = (row: OrderRow) => ({
  id: row.id,
  status: row.initStatus,
  scenicId: row.productId,
  scenicName: row.productName,
  shopName: row.storeName,
  coverPathEs: row.url,
  reservationNum: row.num,
  reservationCode: numberAs('orderNo', row.orderId),
  reservationDate: row.checkinTime,
  beginTime: String(row.startTime).slice(0, 5),
  endTime: String(row.endTime).slice(0, 5),
  type: row.type,
  isEvaluate: row.isEvaluate,
  // Whoever has come did so today, as the page of a visit says.
  consumerDateTime: `${dayFromToday()} 00:00:00`,
  systemDate: row.systemDate,
})

interface ListQuery {
  pageNo: number
  pageSize: number
  statusArray: number[]
  refundStatusArray: number[]
  complexStatus: number[]
  orderType: unknown
}

/**
 * The first of the three status lists that is present is used, even if it is empty, and an empty
 * one lets every row through. Filtering precedes paging, so pages are cut from matching rows only.
 * A request that carries orderType at all is rejected.
 */
async function pageAsked<Row extends { status: unknown }>(call: Call, rows: Row[]) {
  const { pageNo, pageSize, statusArray, refundStatusArray, complexStatus, orderType } = await bodyOf<ListQuery>(call)
  if (orderType !== undefined) throw misspoken('请求参数错误：列表不按订单类型查询')
  const wanted = statusArray ?? refundStatusArray ?? complexStatus ?? []
  const own = rows.filter(({ status }) => !wanted.length || wanted.includes(Number(status)))
  return pageOf(own, pageNo, pageSize)
}

const rowsOf = (call: Call, line: Line) => rowsOfLine(call.var.world, call.var.person, line)

orderLists.post('/order/client/order/queryOrderList', signedIn, async (call) => {
  // Renames two fields of the page for this list; the visits further down keep the names pageOf
  // gives them.
  const { records: list, current: pageNum, ...page } = await pageAsked(call, rowsOf(call, show).map(showRow))
  return okErrorCode(call, withAddresses(call, { ...page, pageNum, list }))
})

orderLists.post('/order/client/refund/queryRefundList', signedIn, async (call) => {
  // Compares with undefined so that a refund whose status is 0 stays in the list.
  const refunds = rowsOf(call, show).filter(({ refundStatus }) => refundStatus !== undefined)
  const { records: list, current: pageNum, ...page } = await pageAsked(call, refunds.map(refund))
  return okErrorCode(call, withAddresses(call, { ...page, pageNum, list }))
})

orderLists.post('/smart-travel/reservation/userAppointList', signedIn, async (call) =>
  okErrorCode(call, withAddresses(call, await pageAsked(call, rowsOf(call, museum).map(visit)))),
)
