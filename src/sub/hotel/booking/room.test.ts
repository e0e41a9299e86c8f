/*
 * Covers the two room makers: `ownRoom` for its refusal of stays with unpriced or absent nights,
 * `supplierRoom` for the `latest` time that `isInTime` then judges.
 */
import { expect, it } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { isInTime } from '../rooms/latest-booking'
import { ownRoom, stayPrice, supplierRoom } from './room'

const nights = (...prices: (number | undefined)[]) => prices.map((price) => ({ price })) as { price: number }[]

it('sells no night without a price, and no stay that lacks one of its nights', () => {
  // The stay runs from 1 to 3 May, so two priced nights are needed.
  const roomOf = (...prices: (number | undefined)[]) => ownRoom({ id: '1', priceDetailList: nights(...prices) }, ['2999-05-01', '2999-05-03'])
  expect(stayPrice(roomOf(30_000, 32_000))).toBe(62_000)
  // One entry has no price, then one of two nights is absent, then both are.
  for (const prices of [[30_000, undefined], [30_000], []]) expect(() => roomOf(...prices)).toThrow('暂不可预订')
})

it.each([
  [true, '2025-05-02 00:30', true],
  [true, '2025-05-02 06:01', false],
  [false, '2025-05-01 23:59', true],
  [false, '2025-05-02 00:00', false],
  [undefined, '2025-05-02 00:00', false],
])("a supplier's room that says %s to bookings before dawn can be had at %s for the night of 1 May: %s", (dayBreakBooking, now, inTime) => {
  // Only a true flag leaves `latest` unset; false and undefined both give 23:59, so midnight is
  // too late.
  const room = supplierRoom({ id: '1', hotelId: '2', roomId: '3', priceDetailList: [{ price: 30_000 }], bookingRule: { dayBreakBooking } }, ['2025-05-01', '2025-05-02'])
  expect(isInTime(room.latest, '2025-05-01', provinceTime(now))).toBe(inTime)
})
