import { onScopeDispose } from 'vue'
import { usePage } from '@/platform/pages'

/** Carries the scrolling of a decorated page to the widgets deep inside it. */
export const PageScrollEvent = { reachBottom: 'reachBottom', scroll: 'scroll' } as const
export type PageScrollEvent = (typeof PageScrollEvent)[keyof typeof PageScrollEvent]

export interface PageScrollPayload {
  scrollTop?: number
  /** The page that scrolls. */
  pageId: number
}
type Handler = (payload: PageScrollPayload) => void

const handlers: Record<PageScrollEvent, Handler[]> = { reachBottom: [], scroll: [] }

export const pageScrollBus = {
  on(event: PageScrollEvent, handler: Handler) {
    handlers[event].push(handler)
  },
  off(event: PageScrollEvent, handler: Handler) {
    handlers[event] = handlers[event].filter((known) => known !== handler)
  },
  emit(event: PageScrollEvent, payload: PageScrollPayload) {
    for (const handler of handlers[event]) handler(payload)
  },
}

/** Hears the page that the component stands on, and no other. */
export function usePageScrollEvents(listeners: { onReachBottom?: () => void; onScroll?: Handler } = {}) {
  const { id: pageId } = usePage()
  const own =
    (listener?: Handler): Handler =>
    (payload) => {
      if (payload.pageId === pageId) listener?.(payload)
    }
  const onReachBottom = own(listeners.onReachBottom)
  const onScroll = own(listeners.onScroll)
  pageScrollBus.on('reachBottom', onReachBottom)
  pageScrollBus.on('scroll', onScroll)
  onScopeDispose(() => {
    pageScrollBus.off('reachBottom', onReachBottom)
    pageScrollBus.off('scroll', onScroll)
  })
  return {
    emit: (event: PageScrollEvent, payload: { scrollTop?: number } = {}) => pageScrollBus.emit(event, { ...payload, pageId }),
  }
}

/** Marks the element that scrolls a decorated page. */
export const scrollAreaClass = 'decoration-scroll-area'
