import { computed, watch } from 'vue'
import { showLoading, showToast } from '@/platform/feedback'
import { onHide, onShow, usePage, usePageTimeout } from '@/platform/pages'
import type { RefreshTime } from '@/components/order-card/order-card'
import { usePagedList, type PageAnswer, type PageRequest } from '@/core/composables/use-paged-list'
import { isLoggedIn } from '@/core/service/auth/auth'
import { useUser } from '@/core/service/auth/session'
import { orderChanges, takeOrderListsStale } from '@/core/service/order-lists'

/** The services need a moment until an order shows what was done with it. */
const settling = 3000

/** The user's orders in pages. They load again when one has changed, here or on another page. */
export function useOrderList<Row extends { uniqueId: string }>(loader: (request: PageRequest) => Promise<PageAnswer<Row>>, defaultSize = 10) {
  /** Milliseconds that the next load waits first. */
  let wait = 0
  /** Rows that the service has dropped too, so that those of the next pages have moved up. */
  let removed = 0

  const list = usePagedList<Row>(
    async (request) => {
      const delay = wait
      wait = 0
      if (delay) await new Promise((resolve) => setTimeout(resolve, delay))
      return load(request)
    },
    { accumulate: true, defaultSize },
  )
  const { dataSource: orders } = list

  /** Orders that came or went since the last page have moved the others: none shall be missing or stand twice. */
  async function load(request: PageRequest): Promise<PageAnswer<Row>> {
    const isNext = request.page > 1
    const before = isNext && removed ? await loader({ ...request, page: request.page - 1 }) : undefined
    const answer = await loader(request)
    removed = 0
    const known = new Set(isNext ? orders.value.map(({ uniqueId }) => uniqueId) : [])
    const records = [...(before?.records ?? []), ...(answer.records ?? [])]
    return { ...answer, records: records.filter(({ uniqueId }) => !known.has(uniqueId) && known.add(uniqueId)) }
  }

  /** A page may hold nothing that the app can show: then the next one comes by itself. */
  let held = 0
  watch(list.loading, (isLoading) => {
    const { length } = orders.value
    if (isLoading) held = length
    else if (length === held && list.hasMore.value && !list.failed.value) list.view.value.onReachBottom()
  })

  function remove({ uniqueId }: Row) {
    orders.value = orders.value.filter((order) => order.uniqueId !== uniqueId)
    removed++
  }

  let endLoading = () => {}
  async function reload(delay = 0) {
    endLoading()
    wait = delay
    const end = delay ? showLoading() : () => {}
    endLoading = end
    await list.reload()
    end()
  }
  onHide(() => endLoading())

  /** The next show loads: for the first time, or because an order has changed. */
  let due: 'first' | 'again' | undefined = 'first'

  /** What a card asks of its list. */
  function refresh(when?: RefreshTime) {
    if (when === true) due = 'again'
    else void reload(Number(when ?? 0))
  }

  const later = usePageTimeout()
  const noticeStays = 3000
  function tellCanceled() {
    showToast({ title: '已取消', icon: 'success', duration: noticeStays, mask: true })
    later(refresh, noticeStays)
  }

  const { userInfo } = useUser()
  watch(isLoggedIn, (isSignedIn) => (isSignedIn ? void reload() : list.clear()))
  onShow(() => {
    const isMarked = takeOrderListsStale()
    if (isLoggedIn() && (due || isMarked)) void reload(due === 'again' ? settling : 0)
    due = undefined
  })

  const page = usePage()
  /** The user had left the page of the order before the service was done. */
  watch(orderChanges, () => page.shown && takeOrderListsStale() && void reload())

  const view = computed(() => ({ ...list.view.value, signedOut: !isLoggedIn() }))
  return { orders, view, userInfo, refresh, remove, tellCanceled }
}
