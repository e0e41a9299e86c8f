// @vitest-environment happy-dom
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { createApp, ref } from 'vue'
import { feedback } from '@/platform/feedback'
import { navigateBack, navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { ServerError } from '@/core/apis/answers'
import { routes } from '@/core/config/routes'
import { lostOrder } from '@/core/orders/lost-order'
import type { OrderService } from '@/core/orders/order-placer'
import { useOrderForm } from './use-order-form'

vi.mock('@/core/service/auth/auth', () => ({ isLoggedIn: () => true }))

/** A room whose price and number the service tells; each order takes one. */
const service = { price: 100, left: 1, orders: [] as number[] }
beforeEach(() => void Object.assign(service, { price: 100, left: 1, orders: [] }))

async function openForm(next: () => Promise<'open'>, traces?: Partial<OrderService<{ price: number }>>) {
  const stack = startPages({ routes })
  await navigateTo('/sub/ticket/pages/pay/index')
  const page = stack.top.value!
  page.load()
  page.show()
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
        return { errorCode: '00000', data: String(service.orders.push(price)) }
      },
      keyOf: () => 'room',
      find: async () => (service.orders.length ? '1' : undefined),
      next,
      ...traces,
    })
    return () => null
  }
  createApp({ setup }).provide(pageKey, page).mount(document.createElement('div'))
  return form
}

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

it('goes on with the order that took the last room', async () => {
  const next = vi.fn<() => Promise<'open'>>().mockRejectedValueOnce(new ServerError('当前访问人数较多')).mockResolvedValue('open')
  const { submit } = await openForm(next)
  await submit()
  await submit()
  expect(next).toHaveBeenCalledTimes(2)
  expect(service.orders).toHaveLength(1)
})

it('orders nothing for who has left while prices were read', async () => {
  const { submit } = await openForm(async () => 'open')
  void submit()
  await navigateBack()
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(service.orders).toEqual([])
})

/** An order for this price was left at the cashier before the form was opened. */
const left = (newest: () => Promise<{ id: string; price: number }[]>) =>
  lostOrder({
    newest,
    idOf: ({ id }) => id,
    sumOf: ({ price }) => price,
    mayBe: ({ price }, request: { price: number }) => price === request.price,
    isIt: async () => true,
  })

it.each([
  ['pays the order that was left unpaid in place of another', 0, 'left', []],
  ['places another for who wants one', 1, '1', [100]],
  ['does neither for who closes the question, and asks him again', -1, undefined, []],
])('%s', async (_, answer, paid, orders) => {
  const next = vi.fn<(id?: string) => Promise<'open'>>().mockResolvedValue('open')
  const { submit } = await openForm(next, left(async () => [{ id: 'left', price: 100 }]))
  const tapped = submit()
  await vi.waitFor(() => expect(feedback.sheet?.title).toContain('待付款（¥1.00）'))
  feedback.sheet!.answer(answer)
  await tapped
  expect(next.mock.calls[0]?.[0]).toBe(paid)
  expect(service.orders).toEqual(orders)
  void submit()
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(Boolean(feedback.sheet)).toBe(answer < 0)
  feedback.sheet?.answer(-1)
})

it('asks and orders nothing for who has left while the orders from before were read', async () => {
  let reads = 0
  const newest = async () => {
    if (reads++) await navigateBack()
    return [{ id: 'left', price: 100 }]
  }
  const { submit } = await openForm(async () => 'open', left(newest))
  void submit()
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(reads).toBe(2)
  expect(feedback.sheet).toBeUndefined()
  expect(service.orders).toEqual([])
})

it('orders at once where the order from before is about something else', async () => {
  const { submit } = await openForm(async () => 'open', left(async () => [{ id: 'left', price: 80 }]))
  await submit()
  expect(service.orders).toEqual([100])
})

it.each([
  ['do not come', () => Promise.reject(new Error('offline'))],
  ['take too long', () => new Promise<never>((_, reject) => setTimeout(reject, 9000, new Error('timeout')))],
])('leaves it to the user whether he orders when his orders from before %s', async (_, newest) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { submit } = await openForm(async () => 'open', left(newest))
  for (const [isWanted, orders] of [[false, []], [true, [100]]] as const) {
    const tapped = submit()
    await vi.advanceTimersByTimeAsync(5000)
    expect(service.orders).toEqual([])
    feedback.modals[0]!.answer(isWanted)
    await vi.runAllTimersAsync()
    await tapped
    expect(service.orders).toEqual(orders)
  }
})
