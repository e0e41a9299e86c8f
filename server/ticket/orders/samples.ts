/*
 * Turns two short tables into sample ticket orders for two fixed users of a given world. A row
 * names its product, quantity, state and two day offsets; the user's contact book supplies the
 * buyer and visitors. Each result pairs a `start` part, with goods, owner, number and state, with
 * an `own` part, whose tickets are derived from a request shaped like a real purchase.
 */
import { TicketFlag } from '../../../src/core/enums/scenic'
import { bookOf } from '../../contacts/records'
import { dateTime, dayFromToday, timeOf } from '../../lib/dates'
import type { World } from '../../lib/world'
import { personById } from '../../people'
import { sessionsOf } from '../calendar'
import { findProduct } from '../products.data'
import { goodsOf, ticketsOf } from './pieces'
import type { PlaceOrder } from './request'

/** Days count from today. */
type Row = [productId: string, quantity: number, state: string, placed: number, visit: number]

/** The member has been around: one order in each state that lasts. */
const memberRows: Row[] = [
  ['100601', 2, 'payable', 0, 3],
  ['100201', 2, 'toBeChecked', -1, 1],
  ['100503', 1, 'toBeChecked', -2, 0],
  ['100301', 1, 'used', -6, -4],
  ['100801', 3, 'refunded', -12, -8],
  ['100901', 1, 'completed', -33, -30],
  ['101001', 1, 'canceled', -40, -38],
  ['100701', 2, 'expired', -52, -50],
  ['101615', 3, 'toBeChecked', -3, 4],
]

/** An employee of a partner company, whom his relatives can join. */
const employeeRows: Row[] = [['100115', 1, 'toBeChecked', -1, 3]]

export const sampleOrders = (world: World) => [
  ...ordersOf(world, '2013800000001', memberRows),
  ...ordersOf(world, '2013800000014', employeeRows),
]

function ordersOf(world: World, userId: string, rows: Row[]) {
  const { travellers } = bookOf(world, personById(world, userId))
  return rows.map(([productId, quantity, state, placed, visit], at) => {
    // An id that is missing from the catalogue throws here, so the rows must follow the numbering
    // in products.data.ts.
    const product = findProduct(productId)
    const day = dayFromToday(visit)
    const [buyer] = travellers
    // An offset of 0 means placed right now. Otherwise the row index becomes the last digit of the
    // minute, so row 1 with offset -1 was placed yesterday at 10:21:00; a table can therefore hold
    // ten rows at most.
    const placedAt = placed ? timeOf(`${dayFromToday(placed)} 10:2${at}:00`) : Date.now()
    const request: PlaceOrder = {
      productId,
      quantity,
      useStartTime: `${day} 00:00:00`,
      periodId: '',
      purchaserName: buyer?.name ?? '',
      purchaserPhone: buyer?.phone ?? '',
      purchaserCardNo: buyer?.cardId ?? '',
      purchaserIdentifyType: buyer?.cardType ?? '',
      orderPersonList: product.visitorRequiredFlag === TicketFlag.no ? travellers.slice(0, quantity) : [],
      couponInfos: [],
    }
    const orderId = `${dateTime(placedAt).replace(/\D/g, '')}0000${at + 1}`
    return {
      start: { ...goodsOf(product, quantity), userId, orderId, placedAt, state },
      own: { product, day, session: sessionsOf(product, day)[0], request, people: ticketsOf(request) },
    }
  })
}
