import { shallowReactive } from 'vue'
import { silentChannel, type ChannelEnd } from './channel'
import { Overlays } from './overlays'
import type { PageQuery } from './query'
import type { RouteRow } from './route'

export interface PageScroll {
  scrollTop: number
}

export interface ShareContent {
  title?: string
  path?: string
  imageUrl?: string
}

/** What a page tells itself and the components inside it. */
export interface PageEvents {
  load: (query: PageQuery) => void
  show: () => void
  hide: () => void
  unload: () => void
  ready: () => void
  reachBottom: () => void
  pageScroll: (scroll: PageScroll) => void
  /** Ends its spinner when the answer settles. */
  pullDownRefresh: () => unknown
  /** Answering true keeps the page open. */
  backPress: () => boolean | void
  shareAppMessage: () => ShareContent | void
  shareTimeline: () => ShareContent | void
}
export type PageEventName = keyof PageEvents
type AnyHandler = (arg?: never) => unknown

let lastId = 0

/** One opened page. It lives from its opening to its unload, shown or not. */
export class Page {
  readonly id = ++lastId
  /** Restored pages below the top sleep until they are shown. */
  readonly view = shallowReactive({ awake: true, title: '', handlesPull: false })
  loaded = false
  ready = false
  shown = false
  closed = false
  /** It was open before, as before a reload; nobody opens it now. */
  restored = false
  /** The page's own scroll area, once it is drawn. */
  scroller?: HTMLElement
  /** Covers the page without scrolling; see `useOverlay`. */
  readonly layer = document.createElement('div')
  readonly overlays = new Overlays()
  private handlers = new Map<PageEventName, Set<AnyHandler>>()

  constructor(
    readonly row: RouteRow,
    readonly query: PageQuery,
    readonly isTab: boolean,
    readonly channel: ChannelEnd = silentChannel,
  ) {
    this.view.title = row.meta.navigationBar?.titleText ?? ''
  }

  get path() {
    return this.row.path
  }

  on<E extends PageEventName>(event: E, handler: PageEvents[E]): () => void {
    const handlers = this.handlers.get(event) ?? new Set()
    this.handlers.set(event, handlers.add(handler as AnyHandler))
    if (event === 'pullDownRefresh') this.view.handlesPull = true
    return () => handlers.delete(handler as AnyHandler)
  }

  listensTo(event: PageEventName): boolean {
    return Boolean(this.handlers.get(event)?.size)
  }

  /** Calls the handlers in the order of their registration; one that fails doesn't stop the next. */
  emit<E extends PageEventName>(event: E, ...args: Parameters<PageEvents[E]>): ReturnType<PageEvents[E]>[] {
    return [...(this.handlers.get(event) ?? [])].map((handler) => {
      try {
        return handler(...(args as never[])) as ReturnType<PageEvents[E]>
      } catch (error) {
        // For the console; the web views of 2020 have no `reportError`.
        setTimeout(() => {
          throw error
        })
        return undefined as ReturnType<PageEvents[E]>
      }
    })
  }

  load() {
    if (this.loaded) return
    this.loaded = true
    this.emit('load', this.query)
  }

  attach(scroller?: HTMLElement) {
    this.scroller = scroller
  }

  /** Its components are mounted; a page that was covered meanwhile shows later. */
  becomeReady(isOnTop: boolean) {
    if (this.ready) return
    this.ready = true
    if (isOnTop) this.show()
    this.emit('ready')
  }

  show() {
    if (this.shown || !this.loaded || this.closed) return
    this.shown = true
    this.emit('show')
  }

  hide() {
    if (!this.shown) return
    this.shown = false
    this.emit('hide')
  }

  unload() {
    if (this.closed) return
    this.closed = true
    this.shown = false
    if (this.loaded) this.emit('unload')
  }
}
