import { getCurrentInstance, inject, onMounted, onScopeDispose, type InjectionKey } from 'vue'
import { silentChannel, type ChannelEnd } from './channel'
import type { Page, PageEvents } from './page'

export const pageKey: InjectionKey<Page> = Symbol('page')

/** The page that the calling component stands on. */
export function usePage(): Page {
  const page = inject(pageKey, undefined)
  if (!page) throw new Error('usePage() needs a component on a page')
  return page
}

/** Both ends can emit and listen; silent where no page opened this one. */
export const useOpenerChannel = (): ChannelEnd => usePage().channel
/** False after a reload, and on a page that a link has opened: nothing will come through the channel. */
export const hasOpener = (): boolean => useOpenerChannel() !== silentChannel

function listen<E extends keyof PageEvents>(event: E, handler: PageEvents[E]): Page {
  const page = usePage()
  onScopeDispose(page.on(event, handler))
  return page
}

/** With the page's query. A component that joins later gets it at once. */
export function onLoad(handler: PageEvents['load']) {
  const page = listen('load', handler)
  if (page.loaded) handler(page.query)
}

/**
 * Each time the page comes to the front: opened, returned to, the app back from the background,
 * a native surface closed. A component that joins a shown page hears it when it is mounted.
 */
export function onShow(handler: PageEvents['show']) {
  const page = listen('show', handler)
  catchUp(() => page.shown, handler)
}

export function onReady(handler: PageEvents['ready']) {
  const page = listen('ready', handler)
  catchUp(() => page.ready, handler)
}

function catchUp(isPast: () => boolean, handler: () => void) {
  if (isPast() && getCurrentInstance()) onMounted(handler)
}

export const onHide = (handler: PageEvents['hide']) => void listen('hide', handler)
export const onReachBottom = (handler: PageEvents['reachBottom']) => void listen('reachBottom', handler)
export const onPageScroll = (handler: PageEvents['pageScroll']) => void listen('pageScroll', handler)
export const onPullDownRefresh = (handler: PageEvents['pullDownRefresh']) => void listen('pullDownRefresh', handler)
export const onBackPress = (handler: PageEvents['backPress']) => void listen('backPress', handler)
export const onShareAppMessage = (handler: PageEvents['shareAppMessage']) => void listen('shareAppMessage', handler)
export const onShareTimeline = (handler: PageEvents['shareTimeline']) => void listen('shareTimeline', handler)

export const onUnload = (handler: PageEvents['unload']) => void listen('unload', handler)

/** A timer that ends with its page; the answer cancels it. */
export function usePageTimeout() {
  return pageTimers(
    (run, delay) => setTimeout(run, delay),
    (timer) => clearTimeout(timer),
  )
}

/** Waits so many milliseconds; once the page has closed nothing follows. */
export function usePagePause() {
  const later = usePageTimeout()
  return (delay: number) => new Promise<void>((done) => later(done, delay))
}

export function usePageInterval() {
  return pageTimers(
    (run, delay) => setInterval(run, delay),
    (timer) => clearInterval(timer),
  )
}

type Timer = ReturnType<typeof setTimeout>

function pageTimers(start: (run: () => void, delay: number) => Timer, stop: (timer: Timer) => void) {
  const timers = new Set<Timer>()
  const end = () => timers.forEach(stop)
  usePage().on('unload', end)
  onScopeDispose(end)
  return (run: () => void, delay: number) => {
    const timer = start(run, delay)
    timers.add(timer)
    return () => {
      stop(timer)
      timers.delete(timer)
    }
  }
}
