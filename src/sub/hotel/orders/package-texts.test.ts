/*
 * Runs `itemRows` through states of orders and appointments and finds the rows by label or text.
 * The first table is about the appointment, the test after it about a package that goes back, the
 * last table about the price. A row that was left out reads as undefined, which differs from a row
 * with an empty text.
 */
import { expect, it } from 'vitest'
import { itemRows } from './package-texts'

/**
 * Bare numbers, so a changed value in the enums that `itemRows` uses makes these cases fail.
 */
const [closed, waitingUse, complete, refund, expired] = [4, 5, 8, 9, 10]
const [phone, online] = [1, 4]

it.each([
  [waitingUse, online, 0, '点击此处前往在线预约', '用户未预约'],
  [waitingUse, online, 2, '在线预约', '预约成功'],
  [waitingUse, online, 3, '点击此处前往在线预约', '商家已拒绝'],
  [expired, online, 0, '在线预约', undefined],
  [closed, online, 0, '在线预约', undefined],
  [complete, online, 0, '在线预约', '用户未预约'],
  [waitingUse, phone, 0, '电话预约', undefined],
])('a package in state %i, appointed by %i in state %i: %s, %s', (orderStatus, appointFlag, appointStatus, method, state) => {
  // Reason and remark are given in each case, so the last check shows that state 3 alone swaps one
  // for the other.
  const rows = itemRows({ orderStatus, hotOrderAppintInfoDTO: { appointFlag, appointStatus, appointRefuseReason: '满房', appintRemark: '到店' } })
  const textOf = (label: string) => rows.find((row) => row.label === label)?.text
  expect([textOf('预约方式'), textOf('预约状态')]).toEqual([method, state])
  expect([textOf('拒绝原因'), textOf('备注')]).toEqual(appointStatus === 3 ? ['满房', undefined] : [undefined, '到店'])
})

it('keeps of a package that goes back what still matters', () => {
  const rows = itemRows({ orderStatus: refund, actualPaymentPrice: 100, orderRefundInfo: { status: 6, applyTime: '2026-05-01 10:00:00' }, hotOrderAppintInfoDTO: { appointFlag: online } }, true)
  expect(rows.map(({ label }) => label)).toEqual(['订单号', '商家名称', '商品名称', '订单状态', '实付金额', '退款时间'])
})

it.each([
  [1, '应付金额'],
  [2, undefined],
  [waitingUse, '实付金额'],
])('of an order in state %i says what it costs: %s', (orderStatus, label) => {
  // The price of 100 fen is found by its text, ¥1.00; state 2 has no such row.
  expect(itemRows({ orderStatus, actualPaymentPrice: 100 }).find(({ text }) => text === '¥1.00')?.label).toBe(label)
})
