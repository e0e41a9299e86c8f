// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { apiRequest } from '@/core/apis/request'
import { showRefunds } from './show-refunds'

// Each query of the order and of its rule ends in this one mocked request, so no network is
// needed.
vi.mock('@/core/apis/request')

const fee = { errorCode: '00000', data: { chargeModel: 0, unifyFeeValue: 10 } }
/**
 * Stands for an order without a rule: the cases below expect a fee of 0 from it, not a failure.
 */
const refusal = { errorCode: '10001', message: '未设置退款规则' }

/** Two tickets at 50 yuan, of which the second tells its price or not. */
function answer(mode: object, isPartialRefund: boolean, paidPrice?: number) {
  const orderItemList = [5000, paidPrice].map((price, at) => ({ orderItemId: `${at}`, name: `观演人${at}`, status: 19, paidPrice: price }))
  const data = { orderBasicInfo: { orderId: '7', paidPrice: 10_000, isPartialRefund }, orderItemList }
  // The url decides: a call with 'RefundMode' in it gets the rule, each other one gets the order.
  vi.mocked(apiRequest).mockImplementation(({ url }) => Promise.resolve(url.includes('RefundMode') ? mode : { errorCode: '00000', data }))
}

// At a rate of 10 a ticket of 5000 fen keeps 500, so two keep 1000 and 9000 of 10000 come back. In
// part, the ticket '0' alone counts: 4500 of 5000.
it.each([
  ['whole, its fee taken off', fee, false, 5000, { applied: 10_000, fee: 1000, returned: 9000 }],
  ['whole, without a rule', refusal, false, 5000, { applied: 10_000, fee: 0, returned: 10_000 }],
  ['whole without a fee, whatever a viewer has paid', refusal, false, undefined, { applied: 10_000, fee: 0, returned: 10_000 }],
  ['in part, though nobody knows what another viewer has paid', fee, true, undefined, { applied: 5000, fee: 500, returned: 4500 }],
  ['not where nobody can say what comes back', fee, false, undefined, undefined],
])('gives an order back %s', async (_, mode, isPartial, price, sums) => {
  answer(mode, isPartial, price)
  const order = await showRefunds.open({ orderId: '7' })
  // A whole order ignores the choice of '0'. Where open gives undefined, the optional call gives
  // undefined too, as the last case expects.
  expect(order?.reckon(['0']).sums).toEqual(sums)
})

it.each([
  { code: 500, msg: '当前访问人数较多，请稍后再试' },
  { errorCode: '50000', message: '系统繁忙，请稍后再试' },
])('opens no form while the service is too busy to tell the rule: %o', async (busy) => {
  answer(busy, false, 5000)
  await expect(showRefunds.open({ orderId: '7' })).rejects.toThrow('请稍后再试')
})
