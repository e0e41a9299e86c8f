import { onUnmounted, watch } from 'vue'
import { onHide, onShow, onUnload, usePage } from '@/platform/pages'
import { trackingTagOf } from './page-tags'
import type { EventDictionaryEntry, PageViewOptions } from './records'
import { report } from './start'

type EventProperties = { $element?: Record<string, unknown>; [name: string]: unknown }

/**
 * Page views and events of the calling page or component. A page starts its view each time it is
 * shown; the view ends by itself when the page hides.
 */
export function useBurialPoint() {
  let runsView = false

  // The next page starts its view right after this one has hidden or closed: end only once.
  function endView() {
    if (runsView) report((collector, moment) => collector.onDestroyTrack(moment))
    runsView = false
  }
  onHide(endView)
  onUnload(endView)
  onUnmounted(endView)

  return {
    startBurialPointTrack(options: PageViewOptions) {
      runsView = options.isPage ?? true
      report((collector, moment) => collector.onStartTrack(options, moment))
    },
    setBurialPointData,
  }
}

/** Counts the page each time it is shown, with the tags of its area; as long as `view` answers nothing it waits. */
export function usePageView(view: () => PageViewOptions | null | undefined | false) {
  const page = usePage()
  const { startBurialPointTrack } = useBurialPoint()
  function begin() {
    const told = view()
    if (told) startBurialPointTrack({ ...trackingTagOf(page.path), ...told })
  }
  onShow(begin)
  watch(
    () => Boolean(view()),
    () => page.shown && begin(),
  )
}

/** Reports an event of a dictionary with the properties that only the moment knows. */
export function setBurialPointData(event?: EventDictionaryEntry, extra?: EventProperties): void {
  if (event) report((collector, moment) => collector.setCustomEvent(completeEvent(event, extra), moment))
}

export function completeEvent(event: EventDictionaryEntry, extra?: EventProperties): EventDictionaryEntry {
  const { $page, $path: _path, ...fields } = event
  const properties = (extra || event.$extend_param) && { ...event.$extend_param, ...extra }
  delete properties?.$title
  delete properties?.$element
  return {
    ...fields,
    $page: { domain: $page?.domain, path: $page?.path, title: $page?.title || event.$title },
    $element: extra?.$element,
    $extend_param: properties,
  }
}
