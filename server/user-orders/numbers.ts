import { BusinessType } from '../../src/core/enums/business-type'
import type { OrderRow } from './row'

/** What calls and lists call the number of an order. */
export type NumberName = 'id' | 'orderId' | 'orderNo'

const leading = { id: '4', orderId: '5', orderNo: '6' }

/** A number beside the order's own one. */
export const numberAs = (name: NumberName, orderId: string) => leading[name] + orderId

/** The order's own number again; nothing for any other. */
export const ownNumber = (name: NumberName, number: unknown) => (String(number).startsWith(leading[name]) ? String(number).slice(1) : undefined)

type Row = Pick<OrderRow, 'businessType' | 'orderId'> & { type?: unknown; isReserve?: unknown }

/** Which name the order's own number has in the list of all orders, where that isn't `orderId`. */
const ownNames: Partial<Record<number, (row: Row) => NumberName | undefined>> = {
  [BusinessType.Scenic]: ({ isReserve }) => (isReserve ? 'id' : 'orderId'),
  // The calls of cars take several numbers.
  [BusinessType.Travel]: () => undefined,
  [BusinessType.Homestay]: ({ type }) => (type ? 'orderId' : 'orderNo'),
  [BusinessType.Foods]: () => 'orderNo',
  [BusinessType.Entertainment]: () => 'id',
  [BusinessType.SameCityScenic]: () => 'id',
}

/** What the list of all orders has for an order: no two are the same, so a call finds nothing by one that isn't meant for it. */
export function numbersIn(row: Row) {
  const { businessType, orderId } = row
  const nameOf = ownNames[businessType] ?? (() => 'orderId' as const)
  const others = { id: numberAs('id', orderId), orderId: numberAs('orderId', orderId), orderNo: numberAs('orderNo', orderId) }
  const name = nameOf(row)
  return name ? { ...others, [name]: orderId } : others
}
