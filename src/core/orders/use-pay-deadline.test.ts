// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { createApp, ref } from 'vue'
import { navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { routes } from '@/core/config/routes'
import { usePayDeadline } from './use-pay-deadline'

// With 2 s of settling and 3 s for each answer, a countdown that finishes at 1000 asks at 3000, is
// answered at 6000 and would end the order at 9000; the absences from 4000 and from 7000 fall into
// those two waits.
it.each([
  { order: 'that was late before anybody looked', atFirst: 0, ends: 0 },
  { order: 'whose countdown runs out here', atFirst: 1000, ends: 1 },
  { order: 'whose countdown runs out behind a cashier', atFirst: 1000, away: { from: 500, to: 5000 }, ends: 0 },
  { order: 'that is paid while a weak line keeps its old state', atFirst: 1000, away: { from: 4000, to: 5000 }, ends: 0 },
  { order: 'that is paid while a weak line keeps the time', atFirst: 1000, away: { from: 7000, to: 8000 }, ends: 0 },
])('asks what has become of an order $order, and ends it $ends times though the service refuses', async ({ atFirst, away, ends }) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const stack = startPages({ routes })
  await navigateTo('/sub/hotel/pages/order/index')
  const page = stack.top.value!
  const left = ref(atFirst)
  const line = () => new Promise((resolve) => setTimeout(resolve, 3000))
  // The answer leaves the order at 0, so where the user was away, that alone has to prevent the
  // ending.
  const ask = vi.fn(() => line().then(() => (left.value = 0)))
  const end = vi.fn(() => Promise.reject(new Error('refused')))
  // `stays` is called after the wait, so leaving during these 3 s still keeps the order.
  const expire = (stays: () => boolean) => line().then(() => stays() && end())
  let finish = () => {}
  const setup = () => {
    finish = usePayDeadline({ left: () => left.value, ask, expire })
    return () => null
  }
  createApp({ setup }).provide(pageKey, page).mount(document.createElement('div'))
  page.load()
  page.becomeReady(true)

  // Acts as the countdown: `left` is still 1000 here and turns 0 once `ask` has answered.
  if (atFirst) setTimeout(finish, atFirst)
  if (away) {
    setTimeout(() => page.hide(), away.from)
    setTimeout(() => page.show(), away.to)
  }
  await vi.advanceTimersByTimeAsync(20_000)
  expect(ask).toHaveBeenCalled()
  expect(end).toHaveBeenCalledTimes(ends)
  vi.useRealTimers()
})
