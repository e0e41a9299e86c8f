import type { OrderTone } from '@/components/orders/order-card/order-card'

/** How an order stands. */
export interface OrderHead {
  status?: string
  tone?: OrderTone
  /** What that means for the user. */
  hint?: string
  /** Fen. */
  amount?: number
  /** Milliseconds left to pay, where something is to be paid. */
  payTime?: number
}

/** What opens the gate for somebody, or one place of several. */
export interface OrderCode {
  /** The address of the picture. */
  picture?: string
  /** The person whom it is for. */
  name?: string
  lines?: (string | undefined)[]
  /** What can be typed in. */
  numbers: { label: string; value?: string }[]
}

/** The codes of an order; people are masked in them. */
export interface OrderCodes {
  /** The address of the order's page by its own number: some lists open it by another one. */
  page?: string
  /** What they open, and when. */
  title?: string
  time?: string
  hint?: string
  /** One without a title, unless they open several places. */
  groups: { title?: string; codes: OrderCode[] }[]
  /** The pictures are on their way: their room is kept. */
  isDrawing?: boolean
  /** They have done their service: a picture on them, one in their place, or nothing says how. */
  over?: { stamp?: string; picture?: string }
  /** Asks again for a picture that didn't come; the numbers stand meanwhile. */
  retry?: () => void
}

export interface OrderSeller {
  name?: string
  address?: string
  phones?: readonly string[]
  /** Asks once more, where the seller didn't come. */
  retry?: () => void
}
