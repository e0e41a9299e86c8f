import { computed, watch } from 'vue'
import { onShow, usePage, usePageTimeout } from '@/platform/pages'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { usePagedList, type PageAnswer, type PageRequest } from '@/core/composables/use-paged-list'
import { orderChanges, takeOrderListsStale } from '@/core/orders/order-lists'
import { useOrderActions } from '@/core/orders/use-order-actions'
import { isLoggedIn } from '@/core/service/auth/auth'
import { refreshUserInfo, useUser } from '@/core/service/auth/session'

/** The services need a moment until their lists show what was done with an order. */
const settling = 3000

/**
 * The user's orders in pages, and who acts on them. An order that has changed, here or on another page, is
 * read again in its place: the others stay where they are.
 */
export function useOrderList<Row extends { uniqueId: string }>(loader: (request: PageRequest) => Promise<PageAnswer<Row>>, defaultSize = 10) {
  /** Rows that the service has dropped too, so that those of the next pages have moved up. */
  let removed = 0
  /** The page on which each order came. */
  const pages = new Map<string, number>()

  const list = usePagedList<Row>(load, { accumulate: true, defaultSize })
  const { dataSource: orders } = list

  /** Orders that came or went since the last page have moved the others: none shall be missing or stand twice. */
  async function load(request: PageRequest): Promise<PageAnswer<Row>> {
    const isNext = request.page > 1
    const before = isNext && removed ? await loader({ ...request, page: request.page - 1 }) : undefined
    const answer = await loader(request)
    removed = 0
    const known = new Set(isNext ? orders.value.map(({ uniqueId }) => uniqueId) : [])
    const records = [...(before?.records ?? []), ...(answer.records ?? [])]
    return { ...answer, records: records.filter(({ uniqueId }) => !known.has(uniqueId) && known.add(uniqueId) && pages.set(uniqueId, request.page)) }
  }

  function gone(key: string) {
    orders.value = orders.value.filter(({ uniqueId }) => uniqueId !== key)
    removed++
  }

  /** Puts a page that was read again where its orders stood. */
  function place(page: number, records: Row[]) {
    const fresh = new Set(records.map(({ uniqueId }) => uniqueId))
    // Its first row may still stand where the page before has put it.
    const known = orders.value.findIndex(({ uniqueId }) => fresh.has(uniqueId))
    const at = known < 0 ? orders.value.findIndex(({ uniqueId }) => pages.get(uniqueId) === page) : known
    const isOther = ({ uniqueId }: Row) => !fresh.has(uniqueId)
    const start = page === 1 ? 0 : at < 0 ? orders.value.length : at
    orders.value = [...orders.value.slice(0, start), ...records, ...orders.value.slice(start).filter(isOther)]
    for (const key of fresh) pages.set(key, page)
  }

  /** Counts the lists: an answer for the tab before is dropped. */
  let choice = 0

  async function read(key: string): Promise<void> {
    if (!orders.value.some(({ uniqueId }) => uniqueId === key)) return
    const mine = choice
    const page = pages.get(key) ?? 1
    const isLast = page === list.page.value && !list.hasMore.value
    let isEnd = false
    // Others that came or went may have moved it to the page after or before.
    for (const asked of [page, page + 1, page - 1]) {
      if (asked < 1 || (asked > page && isEnd)) continue
      const records = (await loader({ page: asked, size: list.size.value })).records ?? []
      if (mine !== choice) return
      place(asked, records)
      if (records.some(({ uniqueId }) => uniqueId === key)) return
      isEnd = isLast && records.length < list.size.value
    }
    gone(key)
  }

  /** What can't be read now stays as it is. */
  const readQuietly = (key: string) => read(key).catch(() => undefined)

  const later = usePageTimeout()
  async function again(key: string, reread = readQuietly) {
    await reread(key)
    later(() => void reread(key), settling)
  }

  /** With what was ordered meanwhile, which stands on the first page. */
  async function readWithNewest(key: string): Promise<void> {
    const isOnFirst = orders.value.some(({ uniqueId }) => uniqueId === key) && pages.get(key) === 1
    await readQuietly(key)
    // After a change of tab there is nothing to follow.
    if (isOnFirst || !touched.value) return
    const mine = choice
    const answer = await loader({ page: 1, size: list.size.value }).catch(() => undefined)
    if (answer && mine === choice) place(1, answer.records ?? [])
  }

  function reload() {
    choice++
    touched.value = undefined
    pages.clear()
    return list.reload()
  }

  const { touched } = useOrderActions({ again, gone })

  /** Somebody has changed an order: the one that was opened or acted on, if there is one. */
  const follow = () => void (touched.value ? again(touched.value, readWithNewest) : reload())

  const { userInfo } = useUser()
  const whenShown = useLateNavigation()
  /** The token is there before the user's record. The sign-in page reads that before it closes, though it may fail to. */
  async function userId() {
    if (!userInfo.value) await whenShown(() => userInfo.value ?? refreshUserInfo())
    return userInfo.value?.userId
  }

  watch(isLoggedIn, (isSignedIn) => (isSignedIn ? void reload() : list.clear()))
  let isFirst = true
  onShow(() => {
    const isMarked = takeOrderListsStale()
    if (!isLoggedIn()) return
    if (isFirst || isMarked) follow()
    else if (touched.value) void readQuietly(touched.value)
    isFirst = false
  })

  const page = usePage()
  /** The user had left the page of the order before the service was done. */
  watch(orderChanges, () => page.shown && takeOrderListsStale() && follow())

  const view = computed(() => ({ ...list.view.value, signedOut: !isLoggedIn() }))
  return { orders, view, userId, reload }
}
