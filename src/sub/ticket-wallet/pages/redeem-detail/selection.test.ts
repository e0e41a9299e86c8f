/*
 * Follows a selection from everything chosen, through one toggle, to what is submitted and which
 * licences are asked for. The offer holds the awkward cases: one activity under two stubs, a stub
 * without activities and a repeated entry in the licence list.
 */
import { expect, test } from 'vitest'
import type { ExchangeListResult } from '@/core/apis/ticket-wallet'
import { choiceKey, everything, licensedOf, submissionOf, toggled } from './selection'

const [stay, drive] = [{ id: 'stay' }, { id: 'drive' }]
const [first, second] = [
  { orderNumber: '1', exchangeableActivities: [stay, drive] },
  { orderNumber: '2', exchangeableActivities: [stay] },
]
const offer: ExchangeListResult = {
  sessionId: 's',
  exchanges: [first, second, { orderNumber: '3' }],
  collectionMethodTypeActivityList: { 1: [drive, drive, { id: 'other' }] },
}

test('everything is chosen at first; a stub without a choice is not sent', () => {
  const all = everything(offer.exchanges!)
  expect(submissionOf(offer, all).ticketRootList).toEqual([
    { orderNumber: '1', activityIds: ['stay', 'drive'] },
    { orderNumber: '2', activityIds: ['stay'] },
  ])
  // 'stay' was the second stub's only choice, so the whole stub goes; the first stub keeps its own
  // 'stay'.
  const without = toggled(all, choiceKey(second, stay))
  expect(submissionOf(offer, without)).toEqual({ sessionId: 's', ticketRootList: [{ orderNumber: '1', activityIds: ['stay', 'drive'] }] })
})

test('the licence is asked for once, and only where a chosen activity needs it', () => {
  const all = everything(offer.exchanges!)
  expect(licensedOf(offer, all)).toEqual([drive])
  // 'stay' is still chosen in both stubs, but the licence list doesn't name it.
  expect(licensedOf(offer, toggled(all, choiceKey(first, drive)))).toEqual([])
})
