// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp, ref } from 'vue'
import { feedback, showModal } from '@/platform/feedback'
import { navigateBack, navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { ServerError } from '@/core/apis/answers'
import { routes } from '@/core/config/routes'
import type { Submission } from '@/core/orders/use-order-submission'
import { passOnMessage } from '@/core/service/server-message'
import { beginSession } from '@/core/session-token'
import { useOrderForm, type OrderForm } from './use-order-form'

// Vitest runs this before the imports, so whatever loads the auth module finds an isLoggedIn that
// is true throughout.
vi.mock('@/core/service/auth/auth', () => ({ isLoggedIn: () => true }))

/** A room whose price and number the service tells; each order takes one. */
const service = { price: 100, left: 1, orders: [] as number[] }
beforeEach(() => {
  localStorage.clear()
  beginSession(`token ${Math.random()}`)
  // Changes the one object that openForm's callbacks read, with a new array so that no order of
  // the last test stays. Two rooms let a form that is opened after one order pass obstacleTo; with
  // one, left would be 0 by then.
  Object.assign(service, { price: 100, left: 2, orders: [] })
})

/**
 * Mounts a bare component, since the composables need a running setup, and provides the page that
 * the page hooks look for. mount runs setup at once, so form is set when it is returned. `more` is
 * spread last and replaces the defaults.
 */
async function openForm(next: () => Promise<'open'>, more?: Partial<OrderForm<typeof service, { price: number }>>) {
  const stack = startPages({ routes })
  await navigateTo('/sub/ticket/pages/pay/index')
  const page = stack.top.value!
  page.load()
  page.show()
  // A copy: the form goes on showing the old price after a test has changed service, until
  // readAgain copies it anew.
  const room = ref({ ...service })
  let form!: ReturnType<typeof useOrderForm>
  const setup = () => {
    form = useOrderForm<typeof room.value, { price: number }>({
      choice: () => room.value,
      obstacleTo: ({ left }) => (left ? undefined : '已售罄'),
      price: ({ price }) => price,
      readAgain: async () => (room.value = { ...service }),
      requestOf: ({ price }) => ({ price }),
      async send({ price }) {
        service.left--
        // push answers the new length, so the first order gets the number '1' and the second '2'.
        return { errorCode: '00000', data: String(service.orders.push(price)) }
      },
      keyOf: () => 'room',
      find: async () => (service.orders.length ? '1' : undefined),
      next,
      ...more,
    })
    return () => null
  }
  createApp({ setup }).provide(pageKey, page).mount(document.createElement('div'))
  return form
}

// The form shows 100 while the service asks 120. current() reads again, finds the difference and
// tells it before send is reached; the second tap starts from 120, finds 120 and sends it.
it('orders nothing at a price that the user has not seen', async () => {
  const { submit, bar } = await openForm(async () => 'open')
  service.price = 120
  const tapped = submit()
  await vi.waitFor(() => expect(feedback.modals[0]?.content).toContain('价格刚刚有变动'))
  feedback.modals[0]!.answer(true)
  await tapped
  expect(service.orders).toEqual([])
  expect(bar.value).toMatchObject({ amount: 120, busy: false })
  await submit()
  expect(service.orders).toEqual([120])
})

// send succeeds and only next fails, so the second tap must call next again without sending: two
// calls, one order.
it('goes on with the order that took the last room', async () => {
  const next = vi.fn<() => Promise<'open'>>().mockRejectedValueOnce(new ServerError('当前访问人数较多')).mockResolvedValue('open')
  const { submit } = await openForm(next)
  await submit()
  await submit()
  expect(next).toHaveBeenCalledTimes(2)
  expect(service.orders).toHaveLength(1)
})

it('says once why prices can’t be read, though the call has said it on its way', async () => {
  const refusal = '该房型已停止销售'
  const tell = (content: string) => void showModal({ content, showCancel: false })
  const readAgain = vi.fn(async () => {
    passOnMessage(refusal)
    throw new ServerError(refusal)
  })
  const { submit } = await openForm(async () => 'open', { tell, readAgain })
  await submit()
  expect([feedback.notice, ...feedback.modals.map(({ content }) => content)]).toEqual([undefined, refusal])
  // onRefused would read once more, so a count of one also shows that a failed reading isn't taken
  // for a refused order.
  expect(readAgain).toHaveBeenCalledTimes(1)
  feedback.modals[0]!.answer(true)
})

/** Looks for as long as an order would take. */
const expectNoOrder = () => expect(vi.waitFor(() => expect(service.orders).not.toEqual([]), { timeout: 300, interval: 10 })).rejects.toThrow()

it.each([
  ['prices', { readAgain: () => navigateBack() }],
  ['the orders from before', { earlier: () => navigateBack().then(() => []) }],
])('orders nothing when the user has left while %s were read', async (_, more) => {
  const { submit } = await openForm(async () => 'open', more)
  void submit()
  // Passing means running out of time: the inner waitFor looks every 10 ms for an order and must
  // reject after 300.
  await expectNoOrder()
})

/** An order was left at the cashier, by another form. */
async function leaveOrder(more: Partial<Submission<{ price: number }>> = {}) {
  // Both forms share it, so its calls include the one for the order that the first form places.
  const next = vi.fn<() => Promise<'open'>>().mockResolvedValue('open')
  const service = { line: 'room', standingOf: async () => 'unpaid' as const, ...more }
  const first = await openForm(next, service)
  await first.submit()
  return { ...(await openForm(next, service)), next }
}

// After the title come the answer to the sheet, the calls of next with the first form's counted
// in, and the prices ordered. Answer 0 adds a call but no order; -1 adds neither.
it.each([
  ['pays the order that was left unpaid in place of another', 0, 2, [100]],
  ['places another when the user wants one', 1, 2, [100, 100]],
  ['does neither when the user closes the question', -1, 1, [100]],
])('%s', async (_, answer, calls, orders) => {
  const { submit, next } = await leaveOrder()
  const tapped = submit()
  await vi.waitFor(() => expect(feedback.sheet?.title).toContain('还未支付，与现在填写的相同'))
  feedback.sheet!.answer(answer)
  await tapped
  expect(next).toHaveBeenCalledTimes(calls)
  expect(service.orders).toEqual(orders)
})

it('says how the order that was placed already differs, and cancels it when the user wants what the form shows', async () => {
  const cancel = vi.fn(async () => undefined)
  let booker = '龙建国'
  const { submit } = await leaveOrder({ cancel, pointsOf: () => ({ 预订人: booker }) })
  // pointsOf reads the variable when it is called, so the order left behind has the first name and
  // this form the second.
  booker = '杨秀英'
  const tapped = submit()
  await vi.waitFor(() => expect(feedback.sheet?.title).toContain('预订人：原来龙建国，现在杨秀英'))
  feedback.sheet!.answer(1)
  await tapped
  expect(cancel).toHaveBeenCalledWith('1')
  // The mock takes nothing out of service.orders, so the canceled order still counts beside the
  // new one.
  expect(service.orders).toHaveLength(2)
})

it('takes a paid order for the same, though the form has no coupon any more and comes to another sum', async () => {
  await leaveOrder()
  service.price = 120
  const form = await openForm(async () => 'open', { line: 'room', standingOf: async () => 'done' })
  const tapped = form.submit()
  // The $ matters: no remark on 100 against 120 may follow the words that both are the same.
  await vi.waitFor(() => expect(feedback.sheet?.title).toMatch(/已下单成功，与现在填写的相同$/))
  feedback.sheet!.answer(-1)
  await tapped
})

it('orders nothing new, and repeats no word of the refusal, when the order from before can’t be canceled', async () => {
  const tell = vi.fn()
  const cancel = () => Promise.reject(new ServerError('订单已支付'))
  let booker = '龙建国'
  const { submit, busy } = await leaveOrder({ cancel, tell, pointsOf: () => ({ 预订人: booker }) })
  booker = '杨秀英'
  const tapped = submit()
  await vi.waitFor(() => expect(feedback.sheet).toBeDefined())
  feedback.sheet!.answer(1)
  await tapped
  expect(tell).not.toHaveBeenCalled()
  expect(service.orders).toHaveLength(1)
  expect(busy.value).toBe(false)
})
