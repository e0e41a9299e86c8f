// @vitest-environment happy-dom
import { createPinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { createApp, h, nextTick } from 'vue'
import { navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { routes } from '@/core/config/routes'
import { markOrderListsStale } from '@/core/orders/order-lists'
import { useGivenOrderActions } from '@/core/orders/use-order-actions'
import { useOrderList } from './use-order-list'

vi.mock('@/core/service/auth/auth', () => ({ isLoggedIn: () => true }))

it('shows what was ordered meanwhile, though the order that was opened last stands further down or is gone', async () => {
  const service = ['d', 'c', 'b', 'a']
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
  createApp({ setup }).use(createPinia()).provide(pageKey, page).mount(document.createElement('div'))
  page.load()
  page.becomeReady(true)
  const shown = () => list.orders.value.map(({ uniqueId }) => uniqueId).join('')
  await vi.waitFor(() => expect(shown()).toBe('dc'))
  void list.view.value.onReachBottom()
  await vi.waitFor(() => expect(shown()).toBe('dcba'))

  actions.touched.value = 'a'
  for (const order of ['e', 'f', 'g']) {
    service.unshift(order)
    if (order === 'f') service.pop()
    markOrderListsStale()
    await nextTick()
    await vi.waitFor(() => expect(shown()).toBe(service.join('')))
  }
})
