// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import type { RouteProductDetail } from '@/core/apis/road/products'
import { provinceClock } from '@/core/utils/date'
import { tripDays } from '../../trip-days'
import { dayOfTrip, obstacleTo, tripCommodities, tripCosts, tripOrderBody, type TripChoice, type TripGuest } from './trip-order'

/**
 * Makes an eighteen-digit identity number whose birth date is counted from today, so the ages hold
 * whenever the tests run. Years are taken off before days are added: (12, 1) is born twelve years
 * ago tomorrow and is still eleven.
 */
const bornYearsAgo = (years: number, days = 0) => `520102${provinceClock().subtract(years, 'year').add(days, 'day').format('YYYYMMDD')}0011`

/**
 * Complete enough to pass every check of a traveller: card kind 1 and verified. A test spoils one
 * field through `more`. The name serves as id too.
 */
const guest = (name: string, cardId: string, more: Partial<TripGuest> = {}): TripGuest => ({
  id: name,
  name,
  cardId,
  phone: '13800000001',
  cardType: '1',
  isVerify: true,
  ...more,
})

const mother = guest('杨秀英', bornYearsAgo(38))
const child = guest('杨小满', bornYearsAgo(8))
/**
 * The route's own prices of 1 differ from those of the day, so a sum taken from the wrong place
 * shows.
 */
const route: RouteProductDetail = { id: '1', needUseDate: 1, currentPrice: 1, currentSecondPrice: 1 }
const day = { canUseDate: '2026-05-01', currentPrice: 10_000, currentSecondPrice: 6000 }
/**
 * Can be booked as it stands. `more` is spread last, so a key given as undefined takes the default
 * away.
 */
const choice = (more: Partial<TripChoice>): TripChoice => ({ product: route, day, booker: mother, travellers: [mother], ...more })

// The birthday itself already counts as adult. The old number has a two-digit year, here 15, and a
// passport tells no age; both must come out as adults.
it.each([
  ['twelve today', guest('a', bornYearsAgo(12)), 1],
  ['twelve tomorrow', guest('a', bornYearsAgo(12, 1)), 0],
  ['an identity number of the old kind', guest('a', '520102150501001'), 1],
  ['a passport', guest('a', 'E12345678', { cardType: '3' }), 1],
])('counts as an adult or not: %s', (_, traveller, adults) => {
  expect(tripCosts(choice({ travellers: [traveller] })).adults).toBe(adults)
})

// Two adults at 10,000 and one child at 6,000 make 26,000 fen.
it('asks the price of the day, for adults and children', () => {
  const family = choice({ travellers: [mother, child, guest('龙建国', bornYearsAgo(40))] })
  expect(tripCosts(family)).toMatchObject({ adults: 2, children: 1, total: 26_000 })
  expect(tripCommodities(family)).toMatchObject([
    { price: 10_000, number: 2 },
    { price: 6000, number: 1 },
  ])
  // The array must match in length too, so this also proves that a line for nobody is left out.
  expect(tripCommodities(choice({ travellers: [child] }))).toMatchObject([{ price: 6000, number: 1 }])
  // A day is still chosen here, but without `needUseDate` the route's own 900 counts.
  expect(tripCosts(choice({ product: { ...route, needUseDate: 0, currentPrice: 900 } })).total).toBe(900)
})

// The first day has no price and is passed over, while the second costs 0 and is still on sale.
it('proposes the next day on sale, but no other one for a day that has sold out since', () => {
  const days = [{ canUseDate: '2026-04-30' }, { ...day, currentPrice: 0 }, { ...day, canUseDate: '2026-05-02' }]
  expect(dayOfTrip(days)).toBe('2026-05-01')
  expect(dayOfTrip(days, '2026-05-02')).toBe('2026-05-02')
  expect(dayOfTrip(days, '2026-04-30')).toBe('')
})

/**
 * Obstacles come as plain text or as an object to be confirmed; either way this gives the words.
 */
function said(more: Partial<TripChoice>): string | undefined {
  const obstacle = obstacleTo(choice(more))
  return typeof obstacle === 'object' ? obstacle.content : obstacle
}

const stranger = guest('杨志强', bornYearsAgo(30), { isVerify: false })

// Each of the first four rows lacks later things as well, which fixes the order of the checks. In
// the fourth the kind of document is named before the missing verification; in the last only the
// two unverified names are listed.
it.each<[string, Partial<TripChoice>]>([
  ['请选择预订人', { booker: undefined, travellers: [], day: undefined }],
  ['请至少选择一位出行人', { travellers: [], day: undefined }],
  ['请选择使用日期', { day: undefined }],
  ['【身份证】', { travellers: [stranger, guest('周明远', 'E12345678', { cardType: '3' })] }],
  ['杨志强、石榴游客未做实名认证', { travellers: [stranger, mother, { ...stranger, name: '石榴' }] }],
])('says first: %s', (text, missing) => {
  expect(said(missing)).toContain(text)
  // A booker need not be verified; only travellers are asked for it.
  expect(said({ booker: stranger })).toBeUndefined()
})

it('holds an order to the limits that the route names, and sells nothing without a price', () => {
  const limited = { ...route, businessTypeId: '1', purchaseQuantiyAtMost: 1 }
  expect(said({ product: limited, travellers: [mother, child] })).toBe('每单限购1份')
  expect(said({ product: { ...route, purchaseQuantiyAtLeast: 2 } })).toBe('2份起购')
  // The adult price is known, but the child has none, so there is no total.
  expect(said({ day: { ...day, currentSecondPrice: undefined }, travellers: [mother, child] })).toContain('暂无报价')
  expect(said({ product: { ...route, needUseDate: 0 }, day: undefined })).toBeUndefined()
})

// The time is cut off before midnight is appended, else it would stand there twice. An empty card
// kind becomes 0 as a number and must then be left undefined.
it('orders the day alone, however it is written, and for a booker without a document none of kind 0', () => {
  const body = tripOrderBody(choice({ day: { ...day, canUseDate: '2026-05-01 00:00:00' }, booker: guest('龙建国', '', { cardType: '' }) }), [])
  expect(body).toMatchObject({ useStartTime: '2026-05-01 00:00:00', purchaserIdentifyType: undefined })
})

// The day of departure counts as the first: 30 April, 1 May, 2 May. No days at all still end on
// the day of departure.
it('comes back on the last of its days', () => {
  expect(tripDays('2026-04-30', 3).back).toBe('2026-05-02')
  expect(tripDays('2026-04-30', 0).back).toBe('2026-04-30')
})
