// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { routes } from '@/core/config/routes'
import { provinceTime } from '@/core/utils/date'
import { onNewDay } from './on-new-day'

test('a page reads its days anew at midnight, or as soon as it is shown again, and once more where no answer came', async () => {
  // One minute before midnight in the province. Promises are not faked, so the awaits below still
  // run.
  vi.useFakeTimers({ now: provinceTime('2026-12-25 23:59'), toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  const read = vi.fn()
  const stack = startPages({ routes })
  await navigateTo('/sub/hotel/pages/index/index')
  const page = stack.top.value!
  createApp({ setup: () => (onNewDay(read), () => null) }).provide(pageKey, page).mount(document.createElement('div'))
  page.load()
  page.becomeReady(true)

  // Passes midnight and the second that the page waits beyond it.
  vi.advanceTimersByTime(2 * 60_000)
  expect(read).toHaveBeenCalledTimes(1)

  page.hide()
  // The timer fires while the page is hidden and reads nothing; the day stays unread until `show`.
  vi.advanceTimersByTime(24 * 3_600_000)
  expect(read).toHaveBeenCalledTimes(1)
  page.show()
  expect(read).toHaveBeenCalledTimes(2)

  read.mockRejectedValueOnce(new Error('offline'))
  vi.advanceTimersByTime(24 * 3_600_000)
  // Lets the rejection reach the `catch` that puts the old day back, or the events would find the
  // day already read.
  await Promise.resolve()
  // The first event makes the fourth call and notes the day before it waits, so the second adds
  // none.
  for (const _ of ['the network is back', 'and once more']) window.dispatchEvent(new Event('online'))
  expect(read).toHaveBeenCalledTimes(4)
  vi.useRealTimers()
})
