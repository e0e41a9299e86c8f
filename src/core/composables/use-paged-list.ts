import { computed, onScopeDispose, ref, type Ref } from 'vue'
import { useNewest } from './use-latest'

export interface PageRequest {
  page: number
  size: number
}

/** What services say of a page; where the list ends stands in one of three forms. */
export interface PageAnswer<T> {
  records?: T[] | null
  total?: number | null
  hasNextPage?: boolean
  pages?: number
  current?: number
}

export interface PagedListOptions<P> {
  /** Next pages are appended, as lists that grow while they are scrolled need it. */
  accumulate?: boolean
  defaultSize?: number
  defaultParams?: P
}

/**
 * A list that comes in pages. The newest choice wins: loading page 1 or `clear` drops whatever is
 * under way. `page` counts on arrival, and while a load runs no next page is asked for.
 */
export function usePagedList<T, P extends object = object>(
  loader: (request: P & PageRequest) => Promise<PageAnswer<T> | null | undefined>,
  { accumulate = false, defaultSize = 10, defaultParams }: PagedListOptions<P> = {},
) {
  const { loading, failed, refusal, run, drop } = useNewest()
  const dataSource: Ref<T[]> = ref([])
  const total = ref(0)
  const page = ref(1)
  const size = ref(defaultSize)
  const hasMore = ref(true)

  let running = Promise.resolve()
  const asked = ref<PageRequest>()
  /** The rows belong to an older choice, as long as page 1 of the newest hasn't arrived. */
  let outdated = false
  /** Whether `total` tells where the list ends. */
  let counted = true
  /** What is under way, as long as nobody has chosen anew. */
  let wanted: PageRequest | undefined
  // Closed, it passes over no more pages: a refusal would be told on the next page.
  onScopeDispose(() => (wanted = undefined), true)

  /** Rejects with the loader, unless a newer choice has been made meanwhile. */
  function loadDataSource(nextPage = 1, nextSize = size.value): Promise<void> {
    const isNext = accumulate && nextPage > 1
    if (isNext && loading.value) return running
    const appends = isNext && !outdated
    if (appends && (!hasMore.value || (counted && total.value <= (nextPage - 1) * nextSize))) {
      hasMore.value = false
      return Promise.resolve()
    }
    const request = { page: isNext && outdated ? 1 : nextPage, size: nextSize }
    asked.value = request
    wanted = request
    outdated = !appends
    running = run(
      () => pageFrom(request),
      ({ answer, at }) => arrive(answer, at, appends),
    )
    return running
  }

  const isMoreAfter = (answer: PageAnswer<T>, { page, size }: PageRequest) =>
    cursorOf(answer, page) ?? (answer.total ?? total.value) > page * size

  /** One page, or all up to `last`. One without records doesn't end a list that grows: a later one may have some. */
  async function pageFrom(first: PageRequest, last = first.page) {
    const records: T[] = []
    for (let { page } = first; ; page++) {
      const at = { ...first, page }
      const answer = await loader({ ...(defaultParams as P), ...at })
      records.push(...(answer?.records ?? []))
      const goesOn = accumulate && answer && (page < last || !records.length) && isMoreAfter(answer, at)
      if (!goesOn || wanted !== first || page === last + mostBarren) return answer && { answer: { ...answer, records }, at }
    }
  }

  function arrive(answer: PageAnswer<T>, request: PageRequest, appends: boolean) {
    const records = answer.records ?? []
    dataSource.value = appends ? [...dataSource.value, ...records] : records
    total.value = answer.total ?? total.value
    page.value = request.page
    size.value = request.size
    counted = cursorOf(answer, request.page) === undefined
    hasMore.value = (!accumulate || records.length > 0) && isMoreAfter(answer, request)
    outdated = false
  }

  function clear() {
    drop()
    wanted = undefined
    dataSource.value = []
    total.value = 0
    page.value = 1
    hasMore.value = false
    outdated = false
    counted = true
  }

  function changeSize(newSize: number) {
    size.value = newSize
    clear()
    return loadDataSource()
  }

  /** For edited rows: a list of another length is refused. */
  function mutate(rows: T[]) {
    if (rows.length === dataSource.value.length) dataSource.value = rows
  }

  const loadMore = () => loadDataSource(page.value + 1)
  /** Asks once more for what was asked last. */
  const retry = () => loadDataSource(asked.value?.page, asked.value?.size)

  /** For a new choice: nothing of the old one stays. Never rejects; `failed` tells. */
  function reload() {
    clear()
    return showing(loadDataSource())
  }

  /** Begins anew while the rows still stand. Never rejects either. */
  const refresh = () => showing(loadDataSource())

  /** Reads all pages that stand again and puts them in place together, so that the user stays where he is. What can't be read now stays. */
  async function renew() {
    const request = { page: 1, size: size.value }
    asked.value = request
    wanted = request
    running = run(
      () => pageFrom(request, page.value),
      ({ answer, at }) => arrive(answer, at, false),
    )
    await showing(running)
    if (wanted === request && dataSource.value.length) drop()
  }

  /** For `<u-pagination-view v-bind="view">`, which then needs nothing else but the rows. */
  const view = computed(() => ({
    loading: loading.value || !asked.value,
    hasMore: hasMore.value,
    isEmpty: !dataSource.value.length,
    failed: failed.value,
    refusal: refusal.value,
    onReachBottom: () => showing(loadMore()),
    onRetry: () => showing(retry()),
    onRefresh: (done: () => void) => refresh().then(done),
  }))

  return {
    dataSource,
    loading,
    failed,
    hasMore,
    total,
    page,
    size,
    loadDataSource,
    loadMore,
    reload,
    refresh,
    renew,
    retry,
    changeSize,
    clear,
    mutate,
    view,
  }
}

/** Pages without records that are passed over: some services always say that there is more. */
const mostBarren = 10

/** The view itself says that it failed. */
const showing = (load: Promise<void>) => load.catch(() => undefined)

/** Whether a page follows; nothing where only `total` can tell. */
const cursorOf = ({ hasNextPage, total, pages, current }: PageAnswer<unknown>, page: number) =>
  hasNextPage ?? (pages === undefined || typeof total === 'number' ? undefined : (current ?? page) < pages)
