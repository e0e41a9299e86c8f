import type { Deduction } from '../coupons/wallet'
import type { Goods } from '../decoration/goods'
import type { World } from '../lib/world'
import type { Due, Machine, Moving } from './machine'
import type { OrderRow } from './row'

/** A ticket, a room, a traveller: what can be used and given back for itself. */
export interface Piece extends Moving {
  orderItemId: string
  /** Its share of what was paid, in fen. */
  paidPrice: number
}

export interface Refund {
  refundId: string
  orderItemIds: string[]
  appliedAt: number
  /** The code of a reason, where the business has any. */
  reasonType: string
  reason: string
  imageUrls: string[]
  /** Fen: what the pieces cost, and what is kept of it at a rate in per cent. */
  money: number
  fee: number
  feeRate: number
  /** When the seller has an answer. */
  answeredAt: number
  /** Why he keeps the money: the pieces stay good. */
  refuseReason?: string
}

/** What a service says of an order when it is placed. */
export interface Placed {
  goods: Pick<Goods, 'id' | 'goodsName' | 'coverUrl'> & Partial<Goods>
  quantity: number
  /** Fen; the price of the goods without it. */
  toPay?: number
  deductions?: Deduction[]
  /** What its row in the list of all orders says otherwise than its line. */
  row?: Partial<OrderRow>
}

export interface OrderHead extends Placed {
  line: Line
  orderId: string
  userId: string
  placedAt: number
  toPay: number
  deductions: Deduction[]
  /** The newest first. */
  refunds: Refund[]
  isReviewed?: boolean
}

/** An order with what only its business knows of it, and of each of its pieces. */
export type Order<Own extends object = object, Person extends object = object> = OrderHead & Own & { items: (Piece & Person)[] }

/** What a business adds to an order; a piece is made for each of the people, who pay equal shares unless they bring a price. */
export type Added<Own extends object, Person extends object> = Own & { people?: (Person & { paidPrice?: number })[] }

/** An order from nowhere: some time ago, and in any state. */
export interface Start extends Placed {
  userId: string
  orderId?: string
  placedAt?: number
  state?: string
  since?: number
}

/** What one kind of business sells, and what becomes of its orders. */
export interface Line<out Own extends object = object, out Person extends object = object> {
  businessType: number
  /** The kind within the business, as the list of orders names it. */
  type?: string
  machine: Machine
  /** A topic of `decoration/goods.ts`: the member has an order of such goods in each state. */
  goods?: string
  /** What such an order has of its own. */
  sample?(order: OrderHead, state: string): Added<Own, Person>
  /** Or orders of one's own that are there from the start. */
  first?(world: World): { start: Start; own: Added<Own, Person> }[]
  /** Where time depends on the order. */
  clock?(order: Order<Own, Person>): Partial<Record<string, Due>>
  /** Sellers refuse a refund at once, or like these after a while. */
  refusesLater?: true
  /** What the cards of the business read beside the common fields. */
  fields?(order: Order<Own, Person>): object
}
