import { eventDictionary, loadEventDictionary } from './event-dictionaries'
import { setBurialPointData } from './use-burial-point'

export const payEventDictionary = eventDictionary('pay')

/** Loads it again; rejects when it can't be had. */
export const loadPayEventDictionary = () => loadEventDictionary('pay')

/** The same, unless it is there. */
export async function loadPayEventsOnce(): Promise<void> {
  if (Object.keys(payEventDictionary).length === 0) await loadPayEventDictionary()
}

export const trackPayClick = (orderId?: string): void =>
  setBurialPointData({ $sendMode: true, ...payEventDictionary['点击-去支付'] }, { order_id: orderId ?? '' })
