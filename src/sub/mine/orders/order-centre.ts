import { markRaw, type Component } from 'vue'
import type { PageAnswer, PageRequest } from '@/core/composables/use-paged-list'

/** An order with the card that shows it. */
export interface CentreOrder {
  uniqueId: string
  card: Component
  props: object
}

export type CentreLoader = (request: PageRequest) => Promise<PageAnswer<CentreOrder>>

/** One business of an order centre: its own tabs, each with a list of its own. */
export interface OrderFamily {
  title: string
  /** Orders a page. */
  size?: number
  tabs: { title: string; load: CentreLoader }[]
}

export const centreOrder = (card: Component, uniqueId: string | undefined, props: object): CentreOrder => ({
  uniqueId: uniqueId ?? '',
  card: markRaw(card),
  props,
})
