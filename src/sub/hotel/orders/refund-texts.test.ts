/*
 * Sends one record per case through the four text functions and compares initiator, step, state
 * and amounts for both kinds of order.
 */
import { expect, it } from 'vitest'
import { amountRows, initiatorText, recordStatusText, statusText } from './refund-texts'

const [TXFC, PMS] = [2, 10]
const [USER, OPERATOR, MERCHANT] = [1, 2, 3]

it.each([
  [TXFC, OPERATOR, 0, '平台', '平台发起退款', '平台发起退款', '退款金额 ¥123.45'],
  [TXFC, USER, 12, '用户', '退款成功', '退款成功', '退款金额 ¥123.45'],
  [PMS, USER, 0, '用户', '用户申请退款', '服务端状态', '应退金额 ¥200.00, 实退金额  - '],
  [PMS, USER, 10, '用户', '服务端状态', '服务端状态', '应退金额 ¥200.00, 实退金额 ¥123.45'],
  [PMS, OPERATOR, 0, '系统', '系统自动退款', '服务端状态', '退款金额 ¥123.45'],
  [PMS, MERCHANT, 0, '商家', '商家发起退款', '服务端状态', '退款金额 ¥123.45'],
])('a refund of type %i that %i began, in state %i', (type, initiateRefundType, status, initiator, step, state, amounts) => {
  // Sums are in fen, so 12345 reads ¥123.45. `statusName` is like no label of the app, which shows
  // where the service's own word is used.
  const record = { refundId: '1', orderId: '2', initiateRefundType, status, statusName: '服务端状态', shouldRefundAmount: 20_000, refundAmount: 12_345 }
  expect(initiatorText(type, record)).toBe(initiator)
  expect(statusText(type, record, record)).toBe(step)
  expect(recordStatusText(type, record)).toBe(state)
  expect(amountRows(type, record).map(({ label, text }) => `${label} ${text}`).join(', ')).toBe(amounts)
})
