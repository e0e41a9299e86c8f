/*
 * Describes chartered cars and transfers to the shared order modules: the states an order passes
 * through, what a sample order holds and what its row shows. A `Ride` is the request joined with
 * its product; placing stores it in the order, and the detail and refund calls read it back. The
 * other travel modules hand `car` to the shared store to name the kind of order they mean.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { FcxClientStatus, TravelOrderSource, TravelOrderType } from '../../src/core/enums/travel-order'
import { dateTime } from '../lib/dates'
import { machine, minutes, refundPause } from '../user-orders/machine'
import type { Line } from '../user-orders/order'
import { charterRoutes, transferProducts } from './products.data'

/** What was asked for, in the words of the request. */
export interface Ride {
  /**
   * A value of `TravelOrderType`. Refunds read from it how long before the start a car can still
   * go back.
   */
  orderType: number
  /** Of the product; its record goes with the order. */
  productName: string
  /**
   * When an order is placed, this is narrowed to what was chosen: one car type for a charter, the
   * picked services for a transfer.
   */
  product: object
  travelTimeStart: string
  originDetail: string
  destDetail: string
  contactsName: string
  contactsPhone: string
  travelerNum: number
  remark?: string
  transferNo?: string
  /**
   * Admits the province, city and county codes of both ends. The charter form sends them, the
   * transfer form does not.
   */
  [areaCode: `${string}Code`]: string
}

const day = 86_400_000
/**
 * Samples in these states start two days from now, the others one day after they were placed.
 */
const open = ['ToBePay', 'ToBeSent', 'ToBeReceiving']

const contact = { contactsName: '杨秀英', contactsPhone: '13800000001', travelerNum: 3 }

/**
 * `slice(1, 2)` keeps one car type, still as a list: the saloon at 420.1 yuan, which is the 42,010
 * fen per car that `sample` reckons with.
 */
const charter = (travelTimeStart: string): Ride => ({
  ...contact,
  travelTimeStart,
  orderType: TravelOrderType.Charter,
  productName: charterRoutes[0]!.name,
  product: { ...charterRoutes[0], carTypes: charterRoutes[0]!.carTypes.slice(1, 2) },
  originProvinceCode: '520000',
  originCityCode: '520100',
  originCountyCode: '520115',
  originDetail: '贵阳北站东广场',
  destProvinceCode: '520000',
  destCityCode: '520400',
  destCountyCode: '520423',
  destDetail: '黄果树瀑布游客中心',
  remark: '有一位老人，请开慢些',
})

/**
 * The product keeps both of its services, so 100.1 + 10.2 + 0.7 yuan make the 11,100 fen in
 * `sample`. The two have to change together.
 */
const transfer = (travelTimeStart: string): Ride => ({
  ...contact,
  travelTimeStart,
  orderType: TravelOrderType.PlanePick,
  productName: transferProducts[0]!.vehicleType,
  product: transferProducts[0]!,
  originDetail: '贵阳龙洞堡国际机场-T3航站楼',
  destDetail: '甲秀楼',
  transferNo: 'CZ3665',
})

/** What a sample costs follows from its car. */
const priced = (ride: Ride, quantity: number, toPay: number) => ({ ride, quantity, toPay, people: [{ paidPrice: toPay }] })

/** Chartered cars and transfers. */
export const car: Line<{ ride: Ride; quantity?: number; toPay?: number }> = {
  businessType: BusinessType.Travel,
  goods: 'route',
  machine: machine(FcxClientStatus, {
    ToBePay: { tab: 1, pay: 'ToBeSent', cancel: 'Canceled', byItself: ['cancel', minutes(15)] },
    ToBeSent: { tab: 2, refund: 'Refunding' },
    ToBeReceiving: { tab: 2, refund: 'Refunding' },
    Received: { tab: 2, use: 'Progress' },
    Progress: { tab: 2 },
    ToBeRefund: { tab: 4, repay: 'RefundSuccess' },
    Refunding: { tab: 4, repay: 'RefundSuccess', byItself: ['repay', refundPause] },
    RefundSuccess: { tab: 4 },
    PartialRefund: { tab: 4 },
    RefundFail: { tab: 4, isRefused: true },
  }),
  // Accepted cars leave the day after tomorrow and can go back; it is too late for one that a driver has taken.
  sample: ({ placedAt, quantity }, state) => {
    const start = dateTime(open.includes(state) ? Date.now() + 2 * day : placedAt + day)
    // Odd quantities turn into a transfer with one car, even ones into a charter priced per car: a
    // quantity of 2 costs 84,020 fen.
    return quantity % 2 ? priced(transfer(start), 1, 11_100) : priced(charter(start), quantity, 42_010 * quantity)
  },
  // What has no field of its own in a row is packed into `extendInfo` as JSON. `carOrderOf`
  // unpacks it and makes the type a number again.
  fields: ({ orderId, ride: { orderType, productName, travelTimeStart, originDetail, destDetail } }) => ({
    type: String(orderType),
    storeName: '黔程包车',
    origin: originDetail,
    dest: destDetail,
    startTime: travelTimeStart,
    extendInfo: JSON.stringify({ orderId, orderSrc: TravelOrderSource.FCX, productName }),
  }),
}
