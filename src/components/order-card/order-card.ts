import { type OpenOptions, openPage, type PageAddress, type QueryValue } from '@/platform/pages'

/** How a status looks: something is to come, nothing more is, or something went wrong. */
export type OrderTone = 'active' | 'over' | 'failed'

/** A button of an order card. */
export interface OrderAction {
  text: string
  /** Shown unless false. */
  when?: boolean
  isMain?: boolean
  /** A slot of the card that draws it in place of the text. */
  face?: 'pay'
  /** The card's buttons rest until it has settled. Answers false when nothing was started. */
  run: () => unknown
}

/** What a card tells its list: reload now, in so many milliseconds, or (true) when the list is next shown. */
export type RefreshTime = boolean | number | undefined

/** Opens a page that belongs to an order, which tells by `events` what it changed. */
export const openOrderPage = (page: PageAddress, query: Record<string, QueryValue> = {}, events?: OpenOptions['events']) =>
  openPage(page, query, { events })
