// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import type { RoomOrderBody } from '@/core/apis/hotel/orders'
import { roomSubject } from './order-subjects'

const persons = [{ name: '龙建国' }]
const stay = { hotelId: 2001, roomId: 20011, quantity: 1, useStartTime: '2026-05-01', useEndTime: '2026-05-03', persons }
/**
 * The price before coupons is 80000 + 2000 = 82000 fen, which equals the two nights at 41000 in
 * `order`.
 */
const body = { ...stay, goodsId: 200112, itemMoney: '80000', couponAmount: 2000 } as RoomOrderBody
const nights = (sellPrice: number) => [1, 2].map(() => ({ sellPrice, quantity: 1 }))
const room = { hotelName: '黄果树观瀑酒店', name: '观景大床房' }
/**
 * Matches `body` in the form an order may have: the house number is a text and the dates carry a
 * time. Each case below changes it in one or two fields.
 */
const order = { orderId: '1', orderStatus: 10, ...stay, hotelId: '2001', hotelName: room.hotelName, roomName: room.name, useStartTime: '2026-05-01 00:00:00', nightInfoList: nights(41_000) }

// Changed numbers are forgiven while the names agree, and a changed house name while its number
// agrees. The refusals mostly isolate one check: with two rooms or a night less, `nightInfoList`
// still adds up to 82000, so only the quantity or the end date differs. At 36000 a night the sum
// is 72000, and the price alone tells the orders apart.
it.each([
  ['the same stay, whatever its coupons', {}, true],
  ['the same stay, under other numbers of house and room', { hotelId: '52001', roomId: '720011' }, true],
  ['the same stay, where the house has another name there', { hotelName: '观瀑酒店' }, true],
  ['the same room, where the house writes its own name before it', { roomId: '720011', roomName: '黄果树观瀑酒店 观景大床房' }, true],
  ['another room of the house at the same price', { roomId: '720012', roomName: '舒适双床房' }, false],
  ['another house at the same price', { hotelId: '52115', hotelName: '红花岗驿路酒店' }, false],
  ['two rooms', { quantity: 2 }, false],
  ['the same room on other terms, at another price', { nightInfoList: nights(36_000) }, false],
  ['a night less', { useEndTime: '2026-05-02 00:00:00' }, false],
  ['somebody else', { persons: [{ name: '杨秀英' }] }, false],
])('an order for %s', (_, change, isSame) => {
  expect(roomSubject(() => room).isIt({ ...order, ...change }, body)).toBe(isSame)
})

// Two missing room numbers mustn't count as equal: `isIt` compares them only when the body has
// one, so here the name decides.
it('knows another room by its name where rooms have no numbers', () => {
  const unnumbered = { roomId: undefined }
  expect(roomSubject(() => room).isIt({ ...order, ...unnumbered, roomName: '舒适双床房' }, { ...body, ...unnumbered })).toBe(false)
})
