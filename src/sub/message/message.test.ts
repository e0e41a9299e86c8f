// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { openMessage, openSubject, shownMessage } from './message'

const followTap = vi.hoisted(() => vi.fn())
// Only the last step is replaced: legacy paths are resolved and addresses built by the real
// modules, so the tests see the final address.
vi.mock('@/core/service/jump-page/follow-tap', () => ({ followTap }))
// Needed because the test of `openMessage` reads the first call, which would otherwise be that of
// an earlier case.
beforeEach(() => followTap.mockReset())

// "12580" is valid JSON but no object, so it is shown as plain text and the title of the record
// stays.
it.each([
  ['a plain text', '明天降温', { text: '明天降温', rows: [] }],
  ['a text in JSON', '{"content":"明天降温","title":"天气"}', { text: '明天降温', title: '天气' }],
  ['rows', '{"content":[{"itemName":"编号","itemValue":"1"}]}', { text: '', rows: [{ itemName: '编号', itemValue: '1' }] }],
  ['JSON without a text', '{"content":null}', { text: '', title: '通知' }],
  ['a number', '12580', { text: '12580', rows: [] }],
  ['nothing', undefined, { text: '', title: '通知' }],
])('shows %s', (_, content, shown) => {
  // `toMatchObject` compares just the fields named in a case.
  expect(shownMessage({ title: '通知', content })).toMatchObject(shown)
})

it.each([
  ['/packageTicket/orderDetail/index?orderId=77&from=message', '/sub/ticket/pages/order-detail/index?orderId=77'],
  ['/packageTicket/appointDetail/index?from=message&appointId=78', '/sub/ticket/pages/appoint-detail/index?appointId=78'],
  ['/sub/mine/pages/coupon/index?tab=1', '/sub/mine/pages/coupon/index?tab=1'],
  [undefined, undefined],
])('opens %s', async (target, page) => {
  await openMessage({ target })
  // Without a target, no call and a call with an empty address both pass.
  expect(followTap.mock.calls[0]?.[0] || undefined).toBe(page)
})

// A like alone would lead to the content itself; it is `ext` that says a comment was liked.
it('leads from the like of a comment to the comments', async () => {
  await openSubject({ subjectUrl: '/packageShow/details/index?id=9', module: 'like', ext: 'comment' })
  expect(followTap).toHaveBeenCalledWith('/sub/show/pages/details/index?id=9&isJumpToComment=true')
})
