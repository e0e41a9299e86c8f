import { onScopeDispose, ref, type Ref } from 'vue'
import { useRenovationStore } from '@/core/stores/renovation'
import { elementOf } from './element-of'
import { scrollAreaClass, usePageScrollEvents } from './page-scroll'
import { scrollPageBy } from './use-sticky-header'

export interface AnchorPoint {
  /** A widget of the same project. */
  widgetSchemaId?: string | number
}

/** Where an anchor's widget stands on the screen; nothing for one that isn't drawn. */
export type AnchorPlace = { top: number } | undefined

/** Positions are fractions of a px. */
const tolerance = 1

/** The lowest anchor that has reached the line under the header; nothing while none has. */
export function reachedAnchor(places: readonly AnchorPlace[], line: number, scrollTop: number): number | undefined {
  if (scrollTop === 0) return 0
  let reached: number | undefined
  places.forEach((place, index) => {
    if (!place || place.top > line + tolerance || place.top >= scrollTop) return
    if (reached === undefined || place.top >= (places[reached]?.top ?? 0)) reached = index
  })
  return reached
}

const measureEvery = 300
const alignAgainAfter = 500
const mostAttempts = 5

/** Keeps a strip of anchors and the scrolling of the page in step. */
export function useAnchorScrollSpy({
  projectId,
  anchorPoints,
  header,
}: {
  projectId: string
  anchorPoints: readonly AnchorPoint[]
  header: Readonly<Ref<HTMLElement | null | undefined>>
}) {
  const store = useRenovationStore()
  const activeAnchorPointIndex = ref(0)
  let scrollTop = 0
  let measuring: ReturnType<typeof setTimeout> | undefined
  /** Runs while the page scrolls to a chosen anchor. */
  let aligning: ReturnType<typeof setTimeout> | undefined

  const placeOf = ({ widgetSchemaId }: AnchorPoint): AnchorPlace =>
    elementOf(store.widgetRefs[projectId]?.[String(widgetSchemaId)])?.getBoundingClientRect()
  const line = () => store.pageInfo.stickyViewportTop + (header.value?.offsetHeight ?? 0)

  function measure() {
    measuring = undefined
    if (aligning) return
    activeAnchorPointIndex.value = reachedAnchor(anchorPoints.map(placeOf), line(), scrollTop) ?? activeAnchorPointIndex.value
  }

  usePageScrollEvents({
    onScroll(scroll) {
      if (aligning) return
      scrollTop = scroll.scrollTop ?? 0
      measuring ??= setTimeout(measure, measureEvery)
    },
  })

  /** How far the page still has to scroll. */
  function distanceTo(index: number) {
    const place = anchorPoints[index] && placeOf(anchorPoints[index])
    return place ? place.top - line() : 0
  }

  /** Until the anchor has stood for a while: widgets that wake on the way push it on, and the page's bar may just have come. */
  function align(index: number, attempts = mostAttempts, hasStood = false) {
    const distance = distanceTo(index)
    const stands = Math.abs(distance) <= tolerance
    if (!attempts || (stands && hasStood)) return letGo()
    if (!stands) scrollPageBy(distance)
    aligning = setTimeout(() => align(index, attempts - 1, stands), alignAgainAfter)
  }

  function letGo() {
    clearTimeout(aligning)
    aligning = undefined
  }

  function setActiveAnchorPointIndex(index: number) {
    if (index === activeAnchorPointIndex.value) return
    letGo()
    activeAnchorPointIndex.value = index
    align(index)
    const area = header.value?.closest(`.${scrollAreaClass}`)
    /** The user's own scrolling wins, also over a smooth one that is still under way. */
    const follow = () => {
      if (aligning) area?.scrollTo({ top: area.scrollTop })
      letGo()
    }
    for (const event of ['touchmove', 'wheel']) area?.addEventListener(event, follow, { passive: true, once: true })
  }

  onScopeDispose(() => {
    clearTimeout(measuring)
    letGo()
  })
  return { activeAnchorPointIndex, setActiveAnchorPointIndex }
}
