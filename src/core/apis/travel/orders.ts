import { pageUrl } from '@/platform/pages'
import { BusinessType } from '@/core/enums/business-type'
import { TravelOrderType } from '@/core/enums/travel-order'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { paySuccessUrl } from '@/core/service/links/app-pages'
import { areasOf } from '@/core/utils/areas'
import { readRecord } from '@/core/utils/json'
import { isCharter } from '@/core/utils/ride'
import { ownList, type Answer } from '../answers'
import { placing, quiet } from '../calls'
import { getDictAreaTree, type AreaTreeNode } from '../contacts'
import type { RequestOptions } from '../request'
import type { UserOrderRecord } from '../user-order-rows'
import { ask, get, send } from './call'
import { endsOf, type CharterProductRecord, type TransferProductRecord, type TransferQuery } from './products'

/** Chartered cars, transfers and what a supplier adds to them. Money is yuan. */
export interface TravelOrderRecord {
  id?: string
  orderNo?: string
  /** A `TravelOrderSource`. */
  orderSrc?: string
  /** A `TravelOrderType`, or the supplier's `SwOrderType`. */
  orderType?: number
  /** An `FcxClientStatus`, or one of the supplier's `swClientStatusLabels`. */
  clientStatus?: number
  shopName?: string
  productName?: string
  orderNum?: number
  orderRealAmount?: number
  createTime?: string
  /** The service's time when the order was read. */
  currentDateTime?: string
  travelTimeStart?: string
  travelTimeEnd?: string
  originDetail?: string
  destDetail?: string
}

type End = 'origin' | 'dest'
export type AreaCodes = Partial<Record<`${End}${'Province' | 'City' | 'County'}Code`, string>>

/** An order with all that was asked for. */
export interface TravelOrderDetail extends TravelOrderRecord, AreaCodes {
  totalAmount?: number
  travelerNum?: number
  contactsName?: string
  contactsPhone?: string
  remark?: string
  /** A charter's route with the type of car that was chosen, a transfer's vehicle with the services. */
  product: Partial<CharterProductRecord & TransferProductRecord>
  /** Of the train or the flight. */
  transferNo?: string
  /** With the names of their areas. */
  origin: string
  dest: string
}

/** An order of the common list as the travel service has it; nothing for one that doesn't say which it is. */
export function travelOrderFromRow(row: UserOrderRecord): TravelOrderRecord | undefined {
  const { orderId: id, orderSrc, productName } = readRecord<{ orderId: string; orderSrc: string; productName: string }>(row.extendInfo)
  if (!id && !orderSrc) return undefined
  return {
    id,
    orderSrc,
    productName,
    orderNo: row.orderNo,
    orderType: Number(row.type),
    clientStatus: row.initStatus,
    shopName: row.storeName,
    orderNum: row.num,
    orderRealAmount: row.price && row.price / 100,
    createTime: row.orderTime,
    currentDateTime: row.systemDate,
    travelTimeStart: row.startTime,
    travelTimeEnd: row.endTime,
    originDetail: row.origin as string,
    destDetail: row.dest as string,
  }
}

function placeOf(tree: AreaTreeNode[], order: TravelOrderRecord & AreaCodes, end: End): string {
  const areas = areasOf(tree, [order[`${end}ProvinceCode`], order[`${end}CityCode`], order[`${end}CountyCode`]].map(String))
  return [...(areas.length === 3 ? areas : []).map(({ name }) => name), order[`${end}Detail`]].join('')
}

export async function queryTravelOrder(orderNo: string): Promise<TravelOrderDetail> {
  const [order, tree] = await Promise.all([
    get<TravelOrderDetail & { productInfo?: string; otherInfo?: string }>('order/orderDetail', { orderNo }, quiet),
    getDictAreaTree(),
  ])
  return {
    ...order,
    orderRealAmount: order.orderRealAmount ?? order.totalAmount,
    product: readRecord<CharterProductRecord & TransferProductRecord>(order.productInfo),
    transferNo: readRecord<{ transferNo: string }>(order.otherInfo).transferNo,
    origin: placeOf(tree, order, 'origin'),
    dest: placeOf(tree, order, 'dest'),
  }
}

/** What both kinds of order say. */
interface RideOrderBody {
  orderNum: number
  travelerNum: number
  contactsIdCard?: string
  contactsName: string
  contactsPhone: string
  remark?: string
  /** "YYYY-MM-DD HH:mm:ss". */
  travelTimeStart: string
  totalAmount: number
}

export interface CharterOrderBody extends RideOrderBody, AreaCodes {
  originDetail: string
  destDetail: string
  /** With the chosen type of car alone. */
  charterProduct: CharterProductRecord
}

/** With the chosen services alone. */
export interface TransferOrderQuery extends TransferQuery {
  transferProduct: TransferProductRecord
}

export type TransferOrderBody = RideOrderBody & TransferOrderQuery

/** The two numbers of a new order. */
interface NewOrder {
  orderId: string
  orderNo: string
}

export const createCharterOrder = (body: CharterOrderBody): Promise<Answer<NewOrder>> =>
  send('order/createCharterOrder', { ...body, orderType: TravelOrderType.Charter }, placing)

export const createTransferOrder = ({ origin, dest, ...body }: TransferOrderBody): Promise<Answer<NewOrder>> =>
  send('order/createTransferOrder', { ...body, ...endsOf({ origin, dest }) }, placing)

/** `orderStatus` is a tab of the list; absent for all. */
export const queryTravelOrderList = (query: { pageNo: number; pageSize: number; orderStatus?: number }, options?: RequestOptions) =>
  send<{ list?: TravelOrderRecord[]; total?: number }>('order/list', query, options).then(ownList)

export const cancelTravelOrder = (orderId: string) => ask('order/cancelOrder', { orderId })

export const travelOrderUrl = (order: TravelOrderRecord) =>
  pageUrl(`/sub/travel/pages/order/${isCharter(order) ? 'charter' : 'transfer'}/detail`, { orderNo: order.orderNo })

interface UnpaidTravelOrder {
  orderId: string
  orderNo?: string
  /** Yuan. */
  amount?: number
  /** The order's page. */
  url: string
}

/** Where an order is paid. */
export async function travelCashDeskPreOrder({ orderId, orderNo, amount, url }: UnpaidTravelOrder) {
  const callbackUrl = paySuccessUrl({ orderId, url, businessType: BusinessType.Travel })
  const openId = await getAlipayUserId()
  return ask<{ cashStageUrl?: string }>('order/cashDeskPreOrderKx', { callbackUrl, amount, openId, orderNo })
}
