import type { Component } from 'vue'
import type { PageQuery } from '@/platform/pages'
import type { Facts, FactsOfPeople } from '@/components/facts/fact-list/facts'
import type { Answer, ServerError } from '@/core/apis/answers'
import type { MediaUpload } from '@/core/apis/uploads'
import type { Options } from '@/core/enums/tables'

/**
 * How one business gives money back: what it reads, reckons, sends and says. The pages are the same for all:
 * `refund-form`, `refund-list` and `refund-progress-page`. Money is fen.
 */
export interface RefundDesk {
  /** An order that may go back, with what can be chosen of it. */
  open: (query: PageQuery) => Promise<RefundCase | undefined>
  /** Every refund of an order, the newest first. */
  list: (query: PageQuery) => Promise<RefundRecord[]>
  /** How far one refund is. */
  progress: (query: PageQuery) => Promise<RefundProgress | undefined>
  /** Opens the page of one refund; without it the list shows that in a sheet. */
  openProgress?: (refund: RefundId) => void
  /** What the button in the list says. */
  progressText?: string
  /** Says what the seller keeps, and when. Its props are what `rules` of a fee has read. */
  rules?: Component
}

export interface RefundId {
  orderId: string
  refundId: string
}

export interface RefundMoney {
  sums: { paid?: number; applied?: number; fee?: number; returned?: number }
  /** Why there is a fee; nothing where no rule holds. */
  fee?: {
    /** Per cent. */
    rate?: number
    /** The rule holds, but nothing is kept this time. */
    isFree?: boolean
    /** What the desk's `rules` shows; read when the user asks. */
    rules: () => object | Promise<object>
    /** Other words for the way to them. */
    rulesText?: string
  }
  /** Other words for what is kept and for what comes back. */
  feeLabel?: string
  returnedLabel?: string
  /** The seller may still keep some of it. */
  isExpected?: boolean
}

export interface RefundGoods {
  /** The address of the business's own mark. */
  icon?: string
  shop?: string
  picture?: string
  name?: string
  hint?: string
  /** In yuan, with its sign. */
  price?: string
  count?: number
}

/** What the user has filled in. */
export interface RefundWish {
  orderId: string
  /** The tickets that go back; none for a whole order. */
  items: string[]
  reason?: string | number
  words: string
  /** Addresses of pictures. */
  pictures: string[]
}

export interface RefundCase {
  orderId: string
  goods?: RefundGoods
  facts?: Facts
  /** The people whose tickets can go back, each by itself. Without it the order goes back as a whole. */
  people?: {
    title: string
    list: { id: string; name?: string; hint?: string }[]
    /** Said when nobody is left, and when nobody is chosen. */
    none: string
    missing: string
    /** Their system takes back one at a time. */
    isSingle?: boolean
  }
  /** Why there is nothing to choose. */
  note?: string
  /** What comes back for the chosen tickets, or for the whole order. */
  reckon: (items: string[]) => RefundMoney
  /** Without groups the reason is told in words. */
  reasons: {
    groups: { title?: string; options: Options<string | number> }[]
    /** The reason that has to be told in words. */
    typed?: string | number
    missing: string
    missingWords?: string
    /** Stands in the empty field. */
    hint?: string
  }
  upload?: MediaUpload
  /** Small print below everything else. */
  hints?: string[]
  /** The answer's data is the number of the refund. */
  send: (wish: RefundWish) => Promise<Answer<string>>
  isRefusal?: (answer: Answer<string>) => boolean
  /** The refund that a wish has led to though its answer never came: one that is about the same tickets. */
  find: (wish: RefundWish) => Promise<string | undefined>
  done: {
    text: string
    /** The user confirms that he has read it. */
    isRead?: boolean
    /** Opens in place of the form; without it the form closes. */
    next?: (refund: RefundId) => void
  }
  /** Refusals that need more than their message. */
  explain?: (refusal: ServerError) => { view?: Component; props?: object; leaves?: boolean } | undefined
}

/** What a refund says of itself: around its money. */
export interface RefundRecord extends RefundId {
  head: Facts
  money?: RefundMoney
  facts: Facts
}

export interface RefundProgress extends Omit<RefundRecord, keyof RefundId> {
  /** `isOpen`: the services are still at it. */
  state?: { text?: string; dot?: string; isFailed?: boolean; isOpen?: boolean }
  goods?: RefundGoods
  /** The people whose tickets go back: the lines of each, masked or plain. */
  people?: { title: string; lines: FactsOfPeople }
  steps: readonly { title?: string; lines?: readonly (string | undefined)[]; time?: string }[]
}
