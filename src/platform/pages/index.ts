/** The page framework as screens see it. */
import { watch } from 'vue'
import { nativePhone } from '../device/phone'
import { hideLoading, toastComingSoon, withdrawQuestions } from '../feedback'
import { createPageStack, UnknownPageError, type OpenOptions, type PageStack, type StackOptions } from './stack'
import { followHistory } from './history'
import { followTaps } from './opening-tap'
import { appOverlays } from './overlays'
import { usePage } from './hooks'
import type { Page, ShareContent } from './page'
import { pageUrl, type PageQuery, type QueryValue } from './query'
import type { PageAddress } from './route'

export * from './hooks'
export { useOverlay } from './overlay'
export { pageUrl, parsePageUrl, queryJson, safeDecode, type PageQuery, type QueryValue } from './query'
export { UnknownPageError, type OpenOptions } from './stack'
export type { PageAddress, PageName, PagePath } from './route'
export type { ShareContent, PageScroll, Page } from './page'
export type { ChannelEnd } from './channel'

let stack: PageStack

/** Once, at start. */
export function startPages(options: Omit<StackOptions, 'onChange'>): PageStack {
  let front: Page | undefined
  const onChange = () => {
    if (front !== stack.top.value) withdrawQuestions()
    front = stack.top.value
    browser.sync()
  }
  stack = createPageStack({ ...options, onChange })
  const isCovered = () => appOverlays.any || Boolean(stack.top.value?.overlays.any)
  const browser = followHistory(stack, isCovered, (delta) => pressBack(delta))
  watch(isCovered, () => browser.sync())
  nativePhone()?.onBackKey(pressBackKey)
  followTaps()
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') stack.top.value?.hide()
    else if (!surfaces) stack.top.value?.show()
  })
  browser.start()
  return stack
}

/** The five moves. Each rejects, and changes nothing, when the page is unknown. */
export const navigateTo: PageStack['navigateTo'] = (url, options) => stack.navigateTo(url, options)
export const redirectTo: PageStack['redirectTo'] = (url) => stack.redirectTo(url)
export const switchTab: PageStack['switchTab'] = (url) => stack.switchTab(url)
export const reLaunch: PageStack['reLaunch'] = (url) => stack.reLaunch(url)
export const navigateBack: PageStack['navigateBack'] = (delta) => stack.navigateBack(delta)

/** Once the page in front is drawn: on a slow line its code is still to come. */
export function whenDrawn(): Promise<void> {
  const page = stack.top.value
  return new Promise((done) => (page && !page.ready ? void page.on('ready', done) : done()))
}

/** Keeps in the page's address what the user has chosen on it, such as other search words: a reload brings it back. */
export function useKeptQuery(choice: () => PageQuery) {
  const page = usePage()
  watch(choice, (query) => stack.changeQuery(page, query))
}

interface Opening extends OpenOptions {
  /** The page that is shown now makes room. */
  replace?: boolean
}

/**
 * Opens a page of the app; `query` is all that it is told. For taps, which wait for nothing. Tabs are switched to.
 */
export const openPage = (page: PageAddress, query: Record<string, QueryValue> = {}, opening?: Opening) =>
  openAddress(pageUrl(page, query), opening)

/** The same for addresses that the compiler can't know: those of operators, services and links. */
export const openAddress = (url: string, { replace, events }: Opening = {}) =>
  quietly(replace ? redirectTo(url) : navigateTo(url, { events }))

/** For moves that nobody waits for; a page that isn't there says so. */
export const quietly = (move: Promise<unknown>) =>
  void move.catch((error) => {
    if (error instanceof UnknownPageError) toastComingSoon()
  })

/**
 * The user's own way back, which closes an overlay first and which a page may refuse; answers whether it went.
 * A page under a native surface stays: there the way back is the surface's own.
 */
export function pressBack(delta = 1): boolean {
  if (surfaces) return false
  const page = stack.top.value
  if (appOverlays.dismissTop() || page?.overlays.dismissTop() || page?.emit('backPress').includes(true)) return false
  // The page below waits for nothing that this one asked for.
  if (stack.stack.value.length > 1) hideLoading()
  quietly(stack.navigateBack(delta))
  return true
}

/** Whether the app had a use for the phone's back key; if not, the phone leaves the app. */
function pressBackKey(): boolean {
  const only = stack.stack.value.length === 1 ? stack.top.value : undefined
  if (!pressBack() || !only) return true
  if (only.row.meta.isQuit) return false
  quietly(stack.switchTab(stack.entryPath))
  return true
}

/** Whether the only page is the one that the way back leads to in the end. */
export const isAtHome = () => stack.stack.value.length === 1 && stack.top.value?.path === stack.entryPath

/** The way back in a page's bar. The only page leads home, a tab too. */
export function leavePage() {
  if (stack.stack.value.length > 1) pressBack()
  else quietly(stack.switchTab(stack.entryPath))
}

/** For a page that has nothing more to show: it goes, whatever is open over it. The only page leads home. */
export const closePage = () => quietly(stack.stack.value.length > 1 ? stack.navigateBack() : stack.switchTab(stack.entryPath))

/** The open pages, the visible one last; empty before the start. */
export const getCurrentPages = () =>
  (stack?.stack.value ?? []).map(({ id, path, query, row }) => ({
    id,
    route: path.slice(1),
    path,
    query,
    isTab: row.meta.tabBarIndex !== undefined,
  }))

/** Native surfaces that cover the page now. */
let surfaces = 0

/**
 * For surfaces that cover the page (the cashier): the page hides, and shows again afterwards, not
 * when the user comes back to the surface from another app.
 */
export async function behindNativeSurface<T>(surface: Promise<T>): Promise<T> {
  const page = stack.top.value
  page?.hide()
  surfaces++
  try {
    return await surface
  } finally {
    surfaces--
    if (page === stack.top.value) page?.show()
  }
}

/** What the top page says of itself when it is shared with a chat; of several answers the later fields win. */
export const askShareContent = (): ShareContent => Object.assign({}, ...(stack.top.value?.emit('shareAppMessage') ?? []))

export function pageScrollTo(scrollTop: number) {
  stack.top.value?.scroller?.scrollTo({ top: scrollTop, behavior: 'smooth' })
}
