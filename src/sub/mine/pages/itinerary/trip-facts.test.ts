/*
 * Checks the price and the facts of trips of different kinds, on whole texts as the user reads
 * them.
 */
import { expect, test } from 'vitest'
import type { MyTripItem } from '@/core/apis/itineraries'
import { BusinessType } from '@/core/enums/business-type'
import { tripKinds, tripPrice } from './trip-facts'

// Fen come as number or text. An empty text counts as 0, whereas a negative, a word or an absent
// price gives no text.
test.each([
  [1, '¥0.01'],
  ['1050', '¥10.50'],
  [0, '¥0.00'],
  ['', '¥0.00'],
  [-5, ''],
  ['面议', ''],
  [undefined, ''],
])('a price of %o fen reads "%s"', (price, text) => {
  expect(tripPrice({ businessType: BusinessType.Scenic, price })).toBe(text)
})

/**
 * A kind without an entry or without `facts` gives undefined instead of throwing.
 */
const facts = (trip: MyTripItem) => tripKinds[trip.businessType]?.facts?.(trip)

test('says when a trip is and for how many, as far as that is known', () => {
  // Without an end time the line falls back to the bare date, as the second check shows.
  const show = { businessType: BusinessType.Entertainment, checkinTime: '2026-01-03 20:00:00', checkinDate: '2026-01-03', num: 2 }
  expect(facts({ ...show, checkinEndTime: '2026-01-03 21:30:00' })).toEqual(['游玩时间：2026-01-03 20:00 - 21:30', 'X2'])
  expect(facts(show)?.[0]).toBe('游玩时间：2026-01-03')
  const visit = { businessType: BusinessType.Scenic, tripDate: '2026-01-03 00:00:00', orderTime: '2026-01-01 08:00:00' }
  // Zero visitors leave out the count, and the entry time is cut to its day.
  expect(facts({ ...visit, visitorCount: 0 })).toEqual(['入园时间：2026-01-03', '下单时间：2026-01-01 08:00:00'])
})
