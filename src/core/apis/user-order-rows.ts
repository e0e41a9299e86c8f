/*
 * Turns a record of the common order list into the row that the card of its business reads.
 * `userOrderRow` picks a mapper by `businessType` and lays the mapper's fields over the record, so
 * a field of the same name is replaced and the others stay. Hotels and homestays share one base
 * and then set their own order number, names and refund state. A business without a mapper keeps
 * its record as it came.
 */
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { HotelOrderType, HotelSource } from '@/core/enums/hotel'
import { buyRefundStatusOptions } from '@/core/enums/shopping'
import { readRecord } from '@/core/utils/json'
import { convertField } from '@/core/utils/records'
import { enjoyRow, type EnjoyOrderRow } from './enjoy/order-rows'

/** An order as the common list tells it; what a field holds depends on the business. Money is fen unless a card says otherwise. */
export interface UserOrderRecord {
  businessType: number
  id?: string
  orderId?: string
  orderNo?: string
  productId?: string
  /** The kind within its business. */
  type?: string
  name?: string
  storeName?: string
  merchantId?: string
  productName?: string
  /** Pictures, the first before a ",". */
  url?: string
  price?: number
  num?: number
  /** The code of the business itself. */
  initStatus?: number
  status?: number
  refundStatus?: number
  refundId?: string
  /** An appointment without payment. */
  isReserve?: boolean | number
  orderTime?: string
  /** When the list was read. */
  systemDate?: string
  playTime?: string
  checkinTime?: string
  checkinEndTime?: string
  startTime?: string
  endTime?: string
  /** JSON texts. */
  orderInfo?: string
  extendInfo?: string
  orderProducts?: ShoppingOrderProduct[]
  /**
   * Lets the mappers read fields that are not declared here, such as `quantity`, `refundstatus` or
   * `resourcesSkuId`.
   */
  [field: string]: unknown
}

export interface ShoppingOrderProduct {
  url?: string
  productName?: string
  num?: number
  refundId?: string
  refundStatus?: number
  /**
   * The label of the status, or the bare number where the options have none for it.
   */
  refundStatusText?: string | number
}

/** The record with what the card of its business reads. */
export type UserOrderRow = UserOrderRecord & Partial<EnjoyOrderRow>

/**
 * What the JSON text says comes first; the record's own field steps in just where the text leaves
 * one undefined. A text of "{" thus still gives the record's `resourcesSkuId` of "1".
 */
function scenicRow(row: UserOrderRecord) {
  const info = readRecord<{ resourcesSkuId: unknown; ticketPlatform: unknown }>(row.orderInfo)
  const { resourcesSkuId = row.resourcesSkuId, ticketPlatform = row.ticketPlatform } = info
  return { resourcesSkuId, ticketPlatform }
}

const hotelOrderTypes: Readonly<Record<string, number | undefined>> = {
  [HotelSource.hotel]: HotelOrderType.TXFC,
  [HotelSource.pms]: HotelOrderType.PMS_DINGDANLL,
}

/**
 * The price stays in fen here, unlike that of a meal. A missing or unlisted `type` falls to `HOT`.
 */
const stayRow = (row: UserOrderRecord) => ({
  orderType: hotelOrderTypes[row.type ?? ''] ?? HotelOrderType.HOT,
  orderStatus: row.initStatus,
  useStartTime: row.checkinTime,
  useEndTime: row.checkinEndTime,
  picUrl: row.url,
  actualPaymentPrice: row.price,
  quantity: row.quantity ?? row.num,
})

/**
 * The spread has to come first if a field is ever added to both. The refund state is taken from
 * `status`, and the order's id takes the place of its number.
 */
const hotelRow = (row: UserOrderRecord) => ({
  ...stayRow(row),
  refundStatus: row.status,
  orderNo: row.orderId,
  hotelName: row.name,
  itemName: row.productName,
})

/**
 * With `type` "" or missing, an order numbered "a" with the id "b" keeps "a"; with a type it goes
 * by "b". The refund state is read in either spelling.
 */
const homestayRow = (row: UserOrderRecord) => ({
  ...stayRow(row),
  refundStatus: row.refundStatus ?? row.refundstatus,
  orderNo: row.type ? row.orderId : row.orderNo,
  itemName: row.name || row.productName,
})

/**
 * 1990 fen become 19.9 yuan, while a price of 0 or none passes undivided. `Number(type) || ''`
 * turns "0", a missing type and unreadable text alike into "". Of "/a.jpg,/b.jpg" the card gets
 * "/a.jpg" behind the prefix.
 */
const foodRow = ({ merchantId, storeName, price, initStatus, orderNo, type, productName, url = '' }: UserOrderRecord) => ({
  id: orderNo,
  sellerId: merchantId,
  sellerName: storeName,
  paymentPrice: price && price / 100,
  orderStatus: initStatus,
  takeoutType: Number(type) || '',
  items: [{ itemName: productName, skuName: productName, orderCoverUrl: apiPrefixes.foodObsUrl + url.split(',')[0] }],
})

const labelOfRefund = (status?: number) => buyRefundStatusOptions.find(({ value }) => value === status)?.label ?? status

/**
 * Just products with a `refundId` are copied and labelled; the others go on as the same objects.
 */
const shoppingRow = ({ orderProducts }: UserOrderRecord) => ({
  orderProducts: orderProducts?.map((product) =>
    product.refundId ? { ...product, refundStatusText: labelOfRefund(product.refundStatus) } : product,
  ),
})

const rows: Readonly<Record<number, ((row: UserOrderRecord, orderStatus?: number) => object) | undefined>> = {
  [BusinessType.Scenic]: scenicRow,
  [BusinessType.Hotel]: hotelRow,
  [BusinessType.Homestay]: homestayRow,
  [BusinessType.Foods]: foodRow,
  [BusinessType.Buy]: shoppingRow,
  [BusinessType.Bazmoqu]: shoppingRow,
  [BusinessType.Entertainment]: enjoyRow,
}

/** Adds the field names of the business's own lists. */
export function userOrderRow(record: UserOrderRecord, orderStatus?: number): UserOrderRow {
  const row = convertField(record, 'businessType', Number)
  // Spreading undefined adds nothing, which is how a business without a mapper gets through. The
  // mapper's fields come last and win.
  return { ...row, ...rows[row.businessType]?.(row, orderStatus) }
}
