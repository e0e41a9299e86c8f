// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { createApp } from 'vue'
import { feedback } from '@/platform/feedback'
import { navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { routes } from '@/core/config/routes'
import { phoneNotes } from '@/core/orders/sent-orders'
import { beginSession } from '@/core/session-token'
import { setStorage, StorageKey } from '@/core/storage'
import { keepCodes, keptCodes } from '../order-page/kept-codes'
import type { RefundCase, RefundDesk } from './refund-desk'
import { useRefundForm } from './use-refund-form'

// Vitest lifts this call above the imports, so every module loaded here already sees a user who is
// logged in.
vi.mock('@/core/service/auth/auth', () => ({ isLoggedIn: () => true }))

/**
 * Two people whose tickets can go back, told apart by `id`: one window can choose the one and
 * another window the other.
 */
const order: RefundCase = {
  orderId: '1',
  people: { title: '', list: [{ id: '龙建国' }, { id: '杨小满' }], none: '', missing: '' },
  // No sums at all is a valid answer, as each of them is optional.
  reckon: () => ({ sums: {} }),
  reasons: { groups: [], missing: '' },
  // The order has no `isRefusal` of its own, so the form takes an answer with an `errorCode` for a
  // refusal: it shows the message and reloads the order.
  send: () => Promise.resolve({ errorCode: '1', message: '请稍后再试' }),
  find: () => Promise.resolve(undefined),
  done: { text: '' },
}

/** Each is a window of the same user. */
async function openForm(open: RefundDesk['open']) {
  const stack = startPages({ routes })
  await navigateTo('/sub/ticket/pages/refund/index')
  const page = stack.top.value!
  page.load()
  page.show()
  // Set inside `setup`, because the composable injects the page that the app provides.
  let form!: ReturnType<typeof useRefundForm>
  const setup = () => {
    form = useRefundForm({ open, list: () => Promise.resolve([]), progress: () => Promise.resolve(undefined) })
    return () => null
  }
  createApp({ setup }).provide(pageKey, page).mount(document.createElement('div'))
  // The first load restores the draft and filters the chosen items; whatever a test chose before
  // that could be overwritten.
  await vi.waitFor(() => expect(form.source.data.value).toBeDefined())
  return form
}

it('keeps what was chosen when the service refuses, though another window has chosen somebody else', async () => {
  beginSession('token')
  // Each load gives a new object, by which the test can tell below that the reload has come
  // through.
  const { form, source, apply } = await openForm(() => Promise.resolve({ ...order }))
  const before = source.data.value
  form.items = ['龙建国']
  const other = await openForm(() => Promise.resolve(order))
  other.form.items = ['杨小满']
  // The draft is stored a little later, so new windows are opened until one starts with the second
  // choice.
  await vi.waitFor(async () => expect((await openForm(() => Promise.resolve(order))).form.items).toEqual(['杨小满']))

  await apply()
  expect(feedback.modals[0]?.content).toBe('请稍后再试')
  // Without this wait the last check would run before the reload had its chance to bring back the
  // other window's choice.
  await vi.waitFor(() => expect(source.data.value).not.toBe(before))
  expect(form.items).toEqual(['龙建国'])
})

// Two of two people going back leaves nobody who needs a code; with one of two the other still
// does.
it.each([
  ['forgets the codes of an order and that it was sent once all of it goes back', ['龙建国', '杨小满'], false],
  ['keeps them for who goes all the same', ['杨小满'], true],
])('%s', async (_, items, isKept) => {
  beginSession('token')
  setStorage(StorageKey.userInfo, { userId: '1' })
  const page = '/sub/ticket/pages/order-detail/index?orderId=1'
  await keepCodes(page, {}, { groups: [{ codes: [{ numbers: [] }] }] }, '1')
  await phoneNotes.write({ key: 'visit', at: Date.now(), id: '1' })
  const done = { text: '已提交申请' }
  const { form, apply } = await openForm(() => Promise.resolve({ ...order, send: () => Promise.resolve({ errorCode: '00000', data: '9' }), done }))
  form.items = items
  // Not awaited, since the form pauses for two seconds after its toast, and what is checked here
  // has begun before that.
  void apply()
  await vi.waitFor(() => expect(feedback.notice?.title).toBe(done.text))
  // The form doesn't wait for the sent order to be forgotten, hence the polling.
  await vi.waitFor(async () => expect([Boolean(keptCodes(page)), (await phoneNotes.read()).length > 0]).toEqual([isKept, isKept]))
})
