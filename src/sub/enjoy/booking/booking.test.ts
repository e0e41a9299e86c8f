/*
 * Checks the rules for choosing and buying show tickets, together with the texts of refund fees
 * and the seals of the wallet. Where a rule takes the time as an argument, it gets one fixed
 * moment, so these results don't depend on the day of the run. Most tables start from a plain
 * ticket or choice and change only the fields that matter to the case.
 */
import dayjs from 'dayjs'
import { expect, it } from 'vitest'
import { canShowExclusiveCoupon, walletSealNumber } from '../wallet/seals'
import { feeRows } from '../refunds/fee-texts'
import { obstacleTo } from './show-order'
import { isOnSale, maxTicketQuantity, sessionOf, sessionOptions, ticketOf } from './tickets'

/**
 * Half past six in the evening: sessions that end at 18:00 are over, and one from 18:00 to 19:00
 * is running.
 */
const now = dayjs('2026-05-01 18:30:00')
const ticket = { id: '1', isResidualInventory: true }

it('offers the sessions of a day before its whole-day tickets, none without tickets, and closes what is over', () => {
  const productTickets = [ticket]
  const sessions = [
    { sessionId: 7, noSession: true, productTickets },
    { sessionId: 8, beginTime: '17:00:00', endTime: '18:00:00', productTickets },
    { sessionId: 9, beginTime: '18:00:00', endTime: '19:00:00', productTickets: [] },
    { sessionId: 9, beginTime: '20:00:00', endTime: '21:00:00', productTickets },
  ]
  // The first session 9 has no tickets and drops out. The time within the value tells apart
  // sessions that share an id, as the two with 9 do.
  expect(sessionOptions(sessions, '2026-05-01', now).map(({ value, label, disabled }) => [value, label, disabled])).toEqual([
    ['8 17:00:00', '17:00~18:00', true],
    ['9 20:00:00', '20:00~21:00', false],
    ['7', '全天', false],
  ])
})

it('proposes what can still be seen, and nothing in place of a choice that is gone', () => {
  const day = '2026-05-01'
  const at = (beginTime: string, endTime: string) => ({ sessionId: 7, beginTime, endTime, productTickets: [ticket] })
  const [early, running, late, last] = [at('14:00:00', '15:00:00'), at('18:00:00', '19:00:00'), at('19:30:00', '20:30:00'), at('21:30:00', '22:30:00')]
  const pick = (sessions: (typeof early)[], chosen?: string) => sessionOf(sessionOptions(sessions, day, now), day, chosen, now)?.beginTime
  // The early one is over and the running one has begun, so the next to begin is proposed.
  expect(pick([early, running, late, last])).toBe('19:30:00')
  // The running session is still open to a deliberate choice, but is never proposed.
  expect(pick([early, running])).toBeUndefined()
  expect(pick([late, last], '7 21:30:00')).toBe('21:30:00')
  expect(pick([running, last], '7 21:30:00')).toBe('21:30:00')
  // The chosen 21:30 is no longer offered; the late session must not slip into its place.
  expect(pick([running, late], '7 21:30:00')).toBeUndefined()

  // These tickets have no time limits, which matters because `ticketOf` reads the real clock and
  // not the fixed one.
  const [front, back] = ['front', 'back'].map((id) => ({ id, currentPrice: 100, isResidualInventory: true }))
  expect(ticketOf([front!, back!])).toBe(front)
  expect(ticketOf([front!, { ...back!, isResidualInventory: false }], 'back')).toBeUndefined()
  expect(ticketOf([{ ...front!, currentPrice: undefined }])).toBeUndefined()
})

// Measured at 18:30: daily hours up to 18:00 are over, those up to 22:00 are not. The last two
// rows share an end date that has passed, and it counts only under validity type 0.
it.each([
  [{}, true],
  [{ saltBeginTime: '2026-05-01 19:00:00' }, false],
  [{ payBeginTime: '09:00:00', payEndTime: '18:00:00' }, false],
  [{ payBeginTime: '18:00:00', payEndTime: '22:00:00' }, true],
  [{ validityType: 0, validityEndTime: '2026-04-30 00:00:00' }, false],
  [{ validityType: 1, validityEndTime: '2026-04-30 00:00:00' }, true],
])('sells %o: %s', (limits, sells) => expect(isOnSale({ ...ticket, ...limits }, now)).toBe(sells))

// The smallest limit wins: of 5 per purchase and 4 - 1 = 3 left for the person, 3 remain. One
// allowed and two bought gives 0, not -1. Type 1 goes by the total of 9, while under type 3 the 2
// of the day bind.
it.each([
  [{}, Infinity],
  [{ purchaseQuantiyAtMost: 5, limitIdNum: 4, idSaleNumber: 1 }, 3],
  [{ limitIdNum: 1, idSaleNumber: 2 }, 0],
  [{ repertoryType: 3, productTotal: 9, stockDayNum: 2 }, 2],
  [{ repertoryType: 1, productTotal: 9, stockDayNum: 2 }, 9],
])('lets %o be bought %s times', (limits, most) => expect(maxTicketQuantity({ ...ticket, ...limits })).toBe(most))

/**
 * Three viewers with different card numbers fit three tickets, so the unchanged choice meets no
 * obstacle.
 */
const people = ['a', 'b', 'c'].map((cardId) => ({ id: cardId, name: cardId, phone: '', cardType: '1', cardId }))
const choice = { productId: '1', date: '2026-05-01', ticket, quantity: 3, viewers: people }
it.each([
  [{}, undefined],
  [{ ticket: { ...ticket, sessionConsume: 1 } }, '请选择游玩时间'],
  [{ viewers: [] }, '请选择观演人信息'],
  [{ ticket: { ...ticket, purchaseQuantiyAtLeast: 4 } }, '至少购买4张票'],
  [{ ticket: { ...ticket, ticketType: 2, peopleNum: 2 }, quantity: 2 }, '已选2张票，需选择4位实名观演人'],
  [{ viewers: [people[0]!, { ...people[1]!, cardId: 'a' }, people[2]!] }, '观演人证件号相同，请修改'],
])('finds what is missing in %o', (more, missing) => expect(obstacleTo({ ...choice, ...more })).toBe(missing))

it('tells when a ticket can go back and what for', () => {
  // Minutes become the largest fitting words: 4321 is 3 days (4320) and 1 minute, 2880 is 48 hours
  // and 1500 is 25 hours.
  const stepRules = [{ endMinutes: 4321, feeType: 0 as const }, { startMinutes: 2880, endMinutes: 1440, feeType: 1 as const, feeValue: 20 }, { startMinutes: 1500, feeType: 2 as const }]
  expect(feeRows({ stepType: 0, stepRules })).toEqual([
    { time: '退票时间≥3天1分钟', fee: '无' },
    { time: '48小时＞退票时间≥24小时', fee: '20%' },
    { time: '退票时间＜25小时', fee: '不允许退票' },
  ])
  expect(feeRows({ stepType: 1, stepRules: [{ endTime: '2026-05-01', feeType: 0 }] })[0]?.time).toBe('退票时间 早于2026-05-01（含）')
})

// Each row gives the order, the number of its seal, undefined for none, and whether exclusive
// coupons show. The same status 23 gets seal 3 or 2 depending on the type.
it.each([
  [{ businessType: 1, isReserve: false, initStatus: 0 }, 6, false],
  [{ businessType: 1, initStatus: 19 }, 7, false],
  [{ businessType: 1, initStatus: 12 }, 12, true],
  [{ businessType: 8, type: '1', initStatus: 2 }, undefined, false],
  [{ businessType: 8, type: '3', initStatus: 23 }, 3, true],
  [{ businessType: 8, type: '4', initStatus: 23 }, 2, true],
  [{ businessType: 5, initStatus: 1 }, undefined, true],
])('stamps %o in the wallet', (row, seal, hasCoupons) => {
  expect(walletSealNumber(row)).toBe(seal)
  expect(canShowExclusiveCoupon(row)).toBe(hasCoupons)
})
