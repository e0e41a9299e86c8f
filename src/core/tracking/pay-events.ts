import { eventDictionary, loadEventDictionary } from './event-dictionaries'
import { setBurialPointData } from './use-burial-point'

export const payEventDictionary = eventDictionary('pay')

/** Loads it again; rejects when it can't be had. */
export const loadPayEventDictionary = () => loadEventDictionary('pay')

export const trackPayClick = (orderId?: string): void =>
  setBurialPointData({ $sendMode: true, ...payEventDictionary['点击-去支付'] }, { order_id: orderId ?? '' })
