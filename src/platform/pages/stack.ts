import { computed, shallowReactive, shallowRef } from 'vue'
import { createChannel, type ChannelEnd } from './channel'
import { Page } from './page'
import { parsePageUrl, resolvePageUrl, type PageQuery } from './query'
import type { RouteRow } from './route'

export interface StackEntry {
  path: string
  query: PageQuery
}

export interface OpenOptions {
  /** Listeners for what the opened page emits. */
  events?: Record<string, (...args: never[]) => void>
}

export interface StackOptions {
  routes: RouteRow[]
  /** Told after every change, to keep the browser's history in step. */
  onChange?: () => void
}

const isSameEntry = (page: StackEntry, entry?: StackEntry) =>
  page.path === entry?.path && JSON.stringify(page.query) === JSON.stringify(entry.query)

export class UnknownPageError extends Error {
  constructor(readonly path: string) {
    super(`No page at ${path}`)
  }
}

/**
 * The stack of open pages. Every change is complete when the call returns:
 * what is drawn and the browser's history follow it, never the other way round.
 */
export function createPageStack({ routes, onChange }: StackOptions) {
  const rows = new Map(routes.map((row) => [row.path, row]))
  const entryPath = routes.find((row) => row.meta.isEntry)?.path ?? routes[0].path
  const stack = shallowRef<Page[]>([])
  /** Tab pages are created once and stay, also while another tab is shown. */
  const tabs = shallowReactive(new Map<string, Page>())

  const isTabPage = (page: Page) => tabs.get(page.path) === page
  const pages = computed(() => [...tabs.values(), ...stack.value.filter((page) => !isTabPage(page))])
  const top = computed<Page | undefined>(() => stack.value[stack.value.length - 1])

  function find(url: string) {
    const { path, query } = parsePageUrl(resolvePageUrl(url, top.value?.path ?? entryPath))
    const row = rows.get(path)
    if (!row) throw new UnknownPageError(path)
    return { row, query, isTab: row.meta.tabBarIndex !== undefined && !Object.keys(query).length }
  }

  function commit(next: Page[]) {
    stack.value = next
    const page = next[next.length - 1]
    page.view.awake = true
    if (page.ready) page.show()
    onChange?.()
  }

  function close(closing: Page[]) {
    for (const page of [...closing].reverse()) page.unload()
  }

  function showTab(row: RouteRow) {
    if (top.value && top.value === tabs.get(row.path)) return
    top.value?.hide()
    close(stack.value.filter((page) => !isTabPage(page)))
    const page = tabs.get(row.path) ?? new Page(row, {}, true)
    tabs.set(row.path, page)
    commit([page])
  }

  /** A page that takes the place of what was open: nobody talks to it through a channel. */
  const succeed = ({ row, query, isTab }: ReturnType<typeof find>) => new Page(row, isTab ? {} : query, isTab)

  /** Turns what a synchronous change throws into a rejection. */
  const attempt =
    <A extends unknown[], R>(change: (...args: A) => R) =>
    (...args: A): Promise<R> => {
      try {
        return Promise.resolve(change(...args))
      } catch (error) {
        return Promise.reject(error)
      }
    }

  const navigateTo = attempt((url: string, options?: OpenOptions): { channel: ChannelEnd } => {
    const { row, query, isTab } = find(url)
    const { opener, opened } = createChannel()
    for (const [name, listener] of Object.entries(options?.events ?? {})) opener.on(name, listener)
    if (isTab) showTab(row)
    else {
      top.value?.hide()
      commit([...stack.value, new Page(row, query, false, opened)])
    }
    return { channel: opener }
  })

  const redirectTo = attempt((url: string) => {
    const target = find(url)
    const replaced = top.value
    const renewsTab = replaced && isTabPage(replaced) && replaced.path === target.row.path
    if (target.isTab && !renewsTab) return showTab(target.row)
    replaced?.hide()
    replaced?.unload()
    if (replaced && isTabPage(replaced)) tabs.delete(replaced.path)
    const page = succeed(target)
    if (target.isTab) tabs.set(page.path, page)
    commit([...stack.value.slice(0, -1), page])
  })

  const switchTab = attempt((url: string) => {
    const { row } = find(url)
    if (row.meta.tabBarIndex === undefined) throw new UnknownPageError(row.path)
    showTab(row)
  })

  const reLaunch = attempt((url: string) => {
    const target = find(url)
    top.value?.hide()
    close(pages.value)
    tabs.clear()
    const page = succeed(target)
    if (target.isTab) tabs.set(page.path, page)
    commit([page])
  })

  /** Where nothing lies below, as for a page opened by a link, the way back leads to the entry page. */
  const navigateBack = attempt((delta?: number) => {
    const left = stack.value.length - Math.max(0, Math.trunc(delta ?? 1))
    if (left < 1 && !isTabPage(stack.value[0])) return showTab(rows.get(entryPath)!)
    const keep = Math.max(1, left)
    const closing = stack.value.slice(keep)
    if (!closing.length) return
    close(closing)
    commit(stack.value.slice(0, keep))
  })

  /** The page now shows something else than it was opened for. */
  function changeQuery(page: Page, change: PageQuery) {
    if (Object.entries(change).every(([key, value]) => value === (page.query[key] ?? ''))) return
    Object.assign(page.query, change)
    onChange?.()
  }

  /** Brings back a stack that was written down. Pages that are still open stay; of the others only the top one starts at once. */
  function restore(entries: StackEntry[]): boolean {
    const known = entries.filter(({ path }) => rows.has(path))
    if (!known.length) return false
    const changed = stack.value.findIndex((page, index) => !isSameEntry(page, known[index]))
    const kept = changed < 0 ? stack.value : stack.value.slice(0, changed)
    top.value?.hide()
    close(kept.length ? stack.value.slice(kept.length) : pages.value)
    if (!kept.length) tabs.clear()
    const opened = known.slice(kept.length).map(({ path, query }, index) => {
      const row = rows.get(path)!
      const isTab = kept.length + index === 0 && row.meta.tabBarIndex !== undefined && !Object.keys(query).length
      const page = new Page(row, query, isTab)
      page.view.awake = false
      page.restored = true
      if (isTab) tabs.set(path, page)
      return page
    })
    commit([...kept, ...opened])
    return true
  }

  return {
    /** Everything alive, in the order of drawing. */
    pages,
    /** The open pages, the visible one last. */
    stack: computed(() => stack.value),
    top,
    entryPath,
    entries: (): StackEntry[] => stack.value.map(({ path, query }) => ({ path, query })),
    navigateTo,
    redirectTo,
    switchTab,
    reLaunch,
    navigateBack,
    changeQuery,
    restore,
  }
}

export type PageStack = ReturnType<typeof createPageStack>
