// @vitest-environment happy-dom
import { createPinia } from 'pinia'
import { expect, it, onTestFinished, vi } from 'vitest'
import { createApp, h, nextTick } from 'vue'
import { navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { routes } from '@/core/config/routes'
import { markOrderListsStale } from '@/core/orders/order-lists'
import { useGivenOrderActions } from '@/core/orders/use-order-actions'
import { useOrderList } from './use-order-list'

vi.mock('@/core/service/auth/auth', () => ({ isLoggedIn: () => true }))

/** All orders of a service that hands out two at a time, the newest first. */
async function openList(service: string[]) {
  // Cuts its pages from the live array, so a test that changes service in place changes what the
  // next reading answers.
  const load = async ({ page, size }: { page: number; size: number }) => ({
    records: service.slice((page - 1) * size, page * size).map((uniqueId) => ({ uniqueId })),
    total: service.length,
  })
  const stack = startPages({ routes })
  await navigateTo('/sub/road/pages/order/index')
  const page = stack.top.value!
  let list!: ReturnType<typeof useOrderList<{ uniqueId: string }>>
  let actions!: ReturnType<typeof useGivenOrderActions>
  const Card = { setup: () => ((actions = useGivenOrderActions()), () => null) }
  const setup = () => ((list = useOrderList(load, 2)), () => h(Card))
  const app = createApp({ setup }).use(createPinia()).provide(pageKey, page)
  // Stops the list's watchers: one left mounted would go on following orderChanges, which the next
  // test's list watches too.
  onTestFinished(() => app.unmount())
  app.mount(document.createElement('div'))
  page.load()
  page.becomeReady(true)
  const expectAll = (length = service.length) =>
    vi.waitFor(() => expect(list.orders.value.map(({ uniqueId }) => uniqueId).join('')).toBe(service.slice(0, length).join('')))
  // Each page must have come before the next is asked for. The number of orders has to be even:
  // with five, the third page would be asked for but not awaited.
  for (let length = 2; length <= service.length; length += 2) {
    await expectAll(length)
    void list.view.value.onReachBottom()
  }
  /** The user has opened one of them, and something has changed since. */
  async function follow(opened: string) {
    // Without it follow() would reload the whole list instead of reading one order again in its
    // place.
    actions.touched.value = opened
    markOrderListsStale()
    await nextTick()
    await expectAll()
  }
  return follow
}

it('shows what was ordered meanwhile, though the order that was opened last stands further down or is gone', async () => {
  const service = ['d', 'c', 'b', 'a']
  const follow = await openList(service)
  // 'e' pushes 'a' from page 2 to page 3, where read() finds it. With 'f' it is popped, and gone()
  // drops it. In the last round it isn't listed any more, so only the reading of page 1 brings 'h'
  // and 'g'.
  for (const ordered of [['e'], ['f'], ['h', 'g']]) {
    service.unshift(...ordered)
    if (ordered[0] === 'f') service.pop()
    await follow('a')
  }
})

it('keeps those that have moved up since another was deleted, and their order', async () => {
  const service = [...'hgfedcba']
  const follow = await openList(service)
  service.splice(1, 1)
  await follow('g')
  // Without 'g', 'b' has moved from page 4 to page 3: read() meets only 'a' on page 4 and must
  // look on the page before.
  for (const opened of ['b', 'd', 'a', 'e']) await follow(opened)
})
