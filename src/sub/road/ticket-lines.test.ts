/*
 * Checks both ways of counting: by order items where there are some, otherwise by the travellers'
 * cards.
 */
import dayjs from 'dayjs'
import { expect, it } from 'vitest'
import { ticketLines } from './ticket-lines'

it('counts tickets, or travellers of orders without them', () => {
  // Two adult items, 10000 and then 12000, give one line with count 2 and the later price.
  const orderItemList = [
    { orderItemId: '1', orderType: 1, currentPrice: 10_000 },
    { orderItemId: '2', orderType: 2, currentPrice: 5000 },
    { orderItemId: '3', orderType: 1, currentPrice: 12_000 },
  ]
  expect(ticketLines({ orderId: '1', orderItemList })).toEqual([
    { kind: '成人票', price: 12_000, count: 2 },
    { kind: '儿童票', price: 5000, count: 1 },
  ])
  // The birth date is reckoned from today, so this traveller stays eight years old whenever the
  // test runs.
  const child = { cardType: 1, cardId: `520102${dayjs().subtract(8, 'year').format('YYYYMMDD')}0011` }
  const order = { orderId: '1', productVO: { currentPrice: 900, currentSecondPrice: 500 } }
  expect(ticketLines({ ...order, orderPersonList: [child, { cardType: 3, cardId: 'E12345678' }] })).toEqual([
    { kind: '成人票', price: 900, count: 1 },
    { kind: '儿童票', price: 500, count: 1 },
  ])
  expect(ticketLines({ ...order, orderPersonList: [child] })).toHaveLength(1)
})
