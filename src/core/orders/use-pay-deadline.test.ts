// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { createApp, ref } from 'vue'
import { navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { routes } from '@/core/config/routes'
import { usePayDeadline } from './use-pay-deadline'

it.each([
  { order: 'that was late before anybody looked', atFirst: 0, ends: 0 },
  { order: 'whose countdown runs out here', atFirst: 1000, ends: 1 },
  { order: 'whose countdown runs out behind a cashier', atFirst: 1000, isCovered: true, ends: 0 },
])('asks what has become of an order $order, and ends it $ends times though the service refuses', async ({ atFirst, isCovered, ends }) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const stack = startPages({ routes })
  await navigateTo('/sub/hotel/pages/order/index')
  const page = stack.top.value!
  const left = ref(atFirst)
  const ask = vi.fn(() => (left.value = 0))
  const expire = vi.fn(() => Promise.reject(new Error('refused')))
  let finish = () => {}
  const setup = () => {
    finish = usePayDeadline({ left: () => left.value, ask, expire })
    return () => null
  }
  createApp({ setup }).provide(pageKey, page).mount(document.createElement('div'))
  page.load()
  page.becomeReady(true)

  if (isCovered) page.hide()
  if (atFirst) finish()
  await vi.advanceTimersByTimeAsync(5000)
  if (isCovered) page.show()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(ask).toHaveBeenCalled()
  expect(expire).toHaveBeenCalledTimes(ends)
  vi.useRealTimers()
})
