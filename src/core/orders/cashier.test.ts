// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { parsePageUrl } from '@/platform/pages/query'
import { apiPrefixes } from '@/core/config'
import { getStorage, StorageKey } from '@/core/storage'
import { handlePayResult, openCashier } from './cashier'
import type { WaitingOrder } from './waiting-order'

/**
 * The vi.mock factories below are moved above the imports, so what they write to must be hoisted
 * too, or it would not exist yet when they run.
 */
const phone = vi.hoisted(() => ({ moves: [] as string[], asked: '' }))

vi.mock('@/platform/pages', async (original) => ({
  ...(await original<object>()),
  behindNativeSurface: (surface: Promise<unknown>) => surface,
  // "over" marks a page laid on top and "instead" one that replaces the current page, so a single
  // string checks both the address and the kind of move.
  navigateTo: async (url: string) => void phone.moves.push(`over ${url}`),
  redirectTo: async (url: string) => void phone.moves.push(`instead ${url}`),
  openAddress: (url: string, { replace }: { replace?: boolean } = {}) => void phone.moves.push(`${replace ? 'instead' : 'over'} ${url}`),
  navigateBack: async () => void phone.moves.push('back'),
}))

vi.mock('@/platform/device/phone', () => ({
  isApp: () => true,
  nativePhone: () => ({
    info: { platform: 'android' },
    openCashier: ({ json }: { json: string }) => {
      phone.asked = json
      // The promise stays pending, so openCashier never reaches handlePayResult or the removal of
      // the stored order here. Moves come from the tests' own calls, and the order stays readable
      // in storage.
      return new Promise(() => undefined)
    },
  }),
}))

vi.mock('@/core/tracking/pay-events', () => ({ loadPayEventsOnce: async () => undefined, trackPayClick: () => undefined }))

const cashier = apiPrefixes.pqmDomain
const { origin } = new URL(cashier)

// The second row holds quotes that would end a string in hand-built JSON. JSON.stringify escapes
// them, so the parsed text still has one cashdeskUrl with the whole address in it.
test.each([
  [`${cashier}/cashier?bill=1`, true],
  [`${cashier}/cashier?bill=1","cashdeskUrl":"https://evil.example`, true],
  [`https://evil.example/?to=${cashier}/cashier`, undefined],
  [`${cashier}.evil.example/cashier`, undefined],
  [`${cashier}-other/cashier`, undefined],
  [`${cashier}/../account/cashier`, undefined],
  [`${origin}@evil.example/-/cashier/pqmv2/`, undefined],
  ['javascript:alert(1)', undefined],
  ['', undefined],
])('takes %s to the cashier only if it is the payment platform', async (url, opens) => {
  phone.asked = ''
  expect(await openCashier(url)).toBe(opens)
  // Where no cashier opens, asked is still '' and the && stops there; JSON.parse('') would throw.
  expect(phone.asked && JSON.parse(phone.asked)).toEqual(opens ? { cashdeskUrl: `${url}&applicationTypeCode=android` } : '')
})

const paid = '/pages/pay-success/index?url=a&orderId=1'

interface Ending {
  status: string
  msg?: string
  redirectUrl?: string
}

// Without a result, JSON.stringify drops the undefined field and leaves '{}', so handlePayResult
// returns before it moves or says anything.
test.each<[string, Ending | undefined, boolean, string[]]>([
  ['the user left', { status: 'back' }, false, ['back']],
  ['the user left, the page stays', { status: 'back' }, true, []],
  ['the payment failed', { status: 'fail', msg: '余额不足' }, false, ['back']],
  ['paid', { status: 'success', redirectUrl: paid }, false, [`instead ${paid}`]],
  ['paid, the page stays', { status: 'success', redirectUrl: paid }, true, [`over ${paid}`]],
  ['no result', undefined, false, []],
])('moves on: %s', (_, payResult, isNavigateTo, moves) => {
  phone.moves = []
  // The notice is shared by all rows; one left from the failed payment would break the rows that
  // expect none.
  feedback.notice = undefined
  handlePayResult(JSON.stringify({ payResult }), isNavigateTo)
  expect(phone.moves).toEqual(moves)
  expect(feedback.notice).toEqual(payResult?.msg ? expect.objectContaining({ title: payResult.msg }) : undefined)
})

// An empty redirectUrl falls back to the order's url, then to the list of orders, and that last
// step is taken only when the calling page doesn't stay.
test.each([
  ['the order', false, { url: '/pages/mine/index?orderId=1' }, ['instead /pages/mine/index?orderId=1']],
  ['all orders, from a partner’s site', false, undefined, ['instead /sub/mine/pages/order/index']],
  ['nowhere from the order’s own page', true, undefined, []],
])('leads to %s where the payment names no page', (_, isNavigateTo, order, moves) => {
  phone.moves = []
  handlePayResult({ payResult: { status: 'success', redirectUrl: '' } }, isNavigateTo, order)
  expect(phone.moves).toEqual(moves)
})

test('remembers no order for longer than it waits, also where it names no end', async () => {
  const order = { url: '/pages/mine/index', until: undefined }
  await openCashier(`${cashier}/cashier?bill=1`, '1', { order })
  // Infinity stands in when nothing was stored, so a missing order fails the check instead of
  // passing it.
  const { until = Infinity } = getStorage<WaitingOrder>(StorageKey.orderAtCashier) ?? {}
  expect(until).toBeLessThanOrEqual(Date.now() + 30 * 60_000)
})

test('shows the site that the payment names', () => {
  phone.moves = []
  handlePayResult({ payResult: { status: 'success', redirectUrl: 'https://shop.example/done?a=1&b=2' } })
  // The inner address must be encoded as one value; otherwise b=2 would end up as a second field
  // of the page's own query.
  expect(parsePageUrl(phone.moves[0])).toEqual({
    path: 'instead /pages/web-view/index',
    query: { url: 'https://shop.example/done?a=1&b=2' },
  })
})

test('says why an order wasn’t paid, and not that it still waits: it may be canceled', async () => {
  handlePayResult({ payResult: { status: 'fail', msg: '订单已支付或已取消' } }, false, { url: '/pages/mine/index' })
  // The reminder follows the promise of navigateBack, so it isn't there yet when handlePayResult
  // returns.
  await vi.waitFor(() => expect(feedback.modals).toHaveLength(1))
  expect(feedback.modals[0]).toMatchObject({ title: '没有付款成功', content: expect.stringContaining('订单已支付或已取消') })
})
