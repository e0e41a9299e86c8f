// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { travelRefunds } from './travel-refunds'

/**
 * 111 yuan each, hence 11 100 fen in the expected sums; only status 0 ends up under applied.
 */
const records = [0, 1, 3].map((refundStatus) => ({ refundOrderId: `${refundStatus}`, refundStatus, refundAmount: 111 }))
// vi.mock is hoisted above the imports, so records may only be read inside the inner function,
// which runs later.
vi.mock('@/core/apis/travel/refunds', () => ({ queryTravelRefundRecords: () => Promise.resolve(records) }))

it('promises money of refunds that are on their way or done, not of one that was refused', async () => {
  const refunds = await travelRefunds.list({ orderNo: '1' })
  expect(refunds.map(({ money }) => money?.sums)).toEqual([{ applied: 11_100 }, { returned: 11_100 }, { returned: 11_100 }])
})
