/*
 * Checks the rules for booking rides: which times can be ordered, what stops a charter form, how
 * costs add up in fen, what becomes of choices that are gone, and how a remark and an order's key
 * are made. Timers are faked before each test and restored after it, because the time windows and
 * the form's validation depend on the current time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { transferCosts, withServices } from '../products/texts'
import { chosenCar, newCharterForm, validateCharterForm } from '../pages/charter/charter-form'
import { rideOf, rideOfOrder } from './ride'
import { stripEmoji } from './strip-emoji'
import { charterDateWindow, isWithin, transferTimeWindow } from './time-window'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

// The window opens 121 minutes from now, cut to the minute: at 10:15:30 that is 12:16, so 12:15 is
// too soon. It closes at 23:59 on the day two months later. The cases at 22:30 cross midnight.
test.each([
  ['2026-03-02 10:15:30', '2026-03-02 12:15', false],
  ['2026-03-02 10:15:30', '2026-03-02 12:16', true],
  ['2026-03-02 10:15:30', '2026-05-02 23:59', true],
  ['2026-03-02 10:15:30', '2026-05-03 00:00', false],
  ['2026-03-02 22:30:00', '2026-03-03 00:30', false],
  ['2026-03-02 22:30:00', '2026-03-03 00:31', true],
])('at %s a transfer at %s can be ordered: %s', (now, time, isPossible) => {
  vi.setSystemTime(provinceTime(now))
  expect(isWithin(time, transferTimeWindow())).toBe(isPossible)
})

test('the first time that is offered can still be ordered a minute later', () => {
  vi.setSystemTime(provinceTime('2026-03-02 10:15:30'))
  const [first] = transferTimeWindow()
  vi.setSystemTime(provinceTime('2026-03-02 10:16:30'))
  // 12:16 was offered at 10:15:30. A minute later the window for a chosen time, with 120 minutes
  // instead of 121, opens at 12:16 again, so the time still fits.
  expect(isWithin(first, transferTimeWindow(true))).toBe(true)
})

// Until 20:59:59 the first day is tomorrow, from 21:00 on it is the day after. The end moves
// along: a window from 4 March closes on 4 May.
test.each([
  ['2026-03-02 20:59:59', '2026-03-03 00:00', true],
  ['2026-03-02 21:00:00', '2026-03-03 23:59', false],
  ['2026-03-02 21:00:00', '2026-03-04 00:00', true],
  ['2026-03-02 21:00:00', '2026-05-04 23:59', true],
  ['2026-03-02 21:00:00', '2026-05-05 00:00', false],
])('at %s a car can be chartered for %s: %s', (now, time, isPossible) => {
  vi.setSystemTime(provinceTime(now))
  expect(isWithin(time, charterDateWindow())).toBe(isPossible)
})

const car = { vehicleType: '轿车', passengerNum: 4, price: 580 }
/**
 * This has no fault as it stands, as the first case shows, so a case is stopped by what it
 * changes.
 */
const complete = { ...newCharterForm(), origin: ['520000'], originDetail: '北站', dest: ['520000'], destDetail: '瀑布', travelTimeStart: '2026-03-05 09:00' }

// Seats count over all cars: two cars for 4 take 8 travelers but not 9, and a car for 0 takes
// nobody. Two cars also need at least two travelers. A missing contact is told before a missing
// time.
test.each([
  [{}, car, true, undefined],
  [{ orderNum: 2, travelerNum: 2 }, car, true, undefined],
  [{ orderNum: 2, travelerNum: 1 }, car, true, '用车数量需小于乘车人数'],
  [{ orderNum: 2, travelerNum: 8 }, car, true, undefined],
  [{ orderNum: 2, travelerNum: 9 }, car, true, '乘客人数超过车辆可载客人数'],
  [{ orderNum: 2, travelerNum: 10 }, { ...car, passengerNum: 6 }, true, undefined],
  [{ orderNum: 1, travelerNum: 2 }, { ...car, passengerNum: 0 }, true, '乘客人数超过车辆可载客人数'],
  [{}, undefined, true, '请选择服务车型'],
  [{}, { ...car, price: undefined }, true, '暂无报价，请重新选择'],
  [{ travelTimeStart: '' }, car, false, '请选择联系人'],
  [{ originDetail: '  ' }, car, true, '请输入上车点详细地址'],
  [{ travelTimeStart: '2026-03-02 09:00' }, car, true, '该时间已不可预订，请重新选择'],
])('a charter with %j and the car %j, a contact: %s, is stopped by %s', (change, carType, hasContact, fault) => {
  vi.setSystemTime('2026-03-02 10:00:00')
  expect(Object.values(validateCharterForm({ ...complete, ...change }, carType, hasContact))[0]).toBe(fault)
})

// Prices come in yuan and the costs leave in fen. In floating point 10.2 + 0.7 falls just short of
// 10.9, so multiplying that sum by 100 without rounding would miss 1090.
test.each([
  [[10.2, 0.7], { fare: 10_010, services: 1090, total: 11_100 }],
  [[], { fare: 10_010, services: 0, total: 10_010 }],
])('a car for 100.1 yuan with services for %j comes to whole fen', (prices, costs) => {
  const addedServices = prices.map((price) => ({ id: String(price), name: '', price }))
  expect(transferCosts({ price: 100.1, addedServices })).toEqual(costs)
})

test('no other car or service takes the place of a chosen one that is gone', () => {
  const bus = { vehicleType: '中巴', passengerNum: 19, price: 580 }
  // The choice is held as a label of type and seats, so it is found again although another car now
  // stands first.
  expect(chosenCar([bus, car], '轿车（载客4人）')).toBe(car)
  expect(chosenCar([bus], '轿车（载客4人）')).toBeUndefined()

  const seat = { id: 'seat', name: '儿童座椅', price: 0 }
  const transfer = { ...car, vehicleTypeId: '1', addedServices: [seat, { id: 'sign', name: '举牌', price: 20 }] }
  expect(withServices([transfer], '1', ['seat'])?.addedServices).toEqual([seat])
  // A missing service makes the whole choice undefined; the car isn't offered quietly without it.
  expect(withServices([{ ...transfer, addedServices: [] }], '1', ['seat'])).toBeUndefined()
})

test('a remark keeps its words, letters and signs, and loses its pictures', () => {
  // Signs like ★, → and ① go as well, and a keycap takes its digit along, while the 2 of B2 stays.
  // Both spaces around the keycap remain.
  expect(stripEmoji('两位老人👵🏻，带★行李→B2口①，a-1❤️ 5️⃣ 谢谢！')).toBe('两位老人，带行李B2口，a-1  谢谢！')
})

test('an order is found again by the ride that was asked for, and by no other', () => {
  const asked = {
    orderNum: 1,
    travelerNum: 3,
    travelTimeStart: '2026-03-05 09:00:00',
    contactsName: '杨秀英',
    contactsPhone: '13800000001',
    originCountyCode: '520115',
    originDetail: '中山路1号',
    destCountyCode: '520423',
    destDetail: '瀑布',
    remark: '',
    totalAmount: 580,
    charterProduct: { routeId: '5001', carTypes: [car] },
  }
  // An order has its product under another name than a charter body; the other fields serve for
  // both.
  const { charterProduct: product, ...kept } = asked
  const order = rideOfOrder({ ...kept, product })
  expect(rideOf(asked)).toBe(order)
  // The key keeps the first ten characters of the time, so another hour on 5 March is still the
  // same ride.
  expect(rideOf({ ...asked, travelTimeStart: '2026-03-05 15:30:00' })).toBe(order)
  for (const change of [{ originCountyCode: '520402' }, { travelerNum: 4 }, { travelTimeStart: '2026-03-06 09:00:00' }]) expect(rideOf({ ...asked, ...change })).not.toBe(order)
})
