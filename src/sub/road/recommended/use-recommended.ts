/*
 * Loads the recommended routes of one kind as cards. A change of kind or the refresh event for
 * favourites loads them again, and the listener goes when the surrounding scope ends, so this has
 * to be called inside one.
 */
import { onScopeDispose, watch } from 'vue'
import { listRouteRecommend, type RouteProductSummary } from '@/core/apis/road/catalogue'
import { GlobalEvent, useEventBus } from '@/core/composables/use-event-bus'
import { useLatest } from '@/core/composables/use-latest'
import { BusinessType } from '@/core/enums/business-type'
import type { RouteRecommendation } from '@/core/enums/route'
import { phrase } from '@/core/utils/phrase'
import { buildObsImageUrl } from '@/core/utils/storage-image'

/** What a card shows of a route that is recommended. */
const cardOf = (source: RouteProductSummary) => ({
  source,
  id: source.id,
  name: source.name,
  thumb: buildObsImageUrl(source.productCoverUrl ?? '', { w: 340 }),
  tagName: Number(source.rate) > 0 ? phrase`${source.rate}分` : undefined,
  customizeKeyword: source.labels?.flatMap(({ name }) => name ?? []),
  minPriceText: source.currentPrice === undefined ? undefined : source.currentPrice / 100,
  bizType: BusinessType.Route,
  selfCollect: source.isCollect,
})

/** Recommended routes of one kind; they load anew when a favourite has changed anywhere. */
export function useRecommended(kind: () => RouteRecommendation, limit?: number) {
  // `kind` is asked inside the request, so a later reload takes the kind of that moment.
  const { data: cards, loading, failed, read: reload, clear } = useLatest(async () => (await listRouteRecommend({ type: kind(), limit })).map(cardOf))
  // Cleared first, so that cards of the former kind don't stand under the new one; `immediate`
  // makes the first load.
  watch(kind, () => (clear(), reload()), { immediate: true })

  const { addListen, removeListen } = useEventBus()
  addListen(GlobalEvent.roadCollectRefresh, reload)
  // Must be given the same function that was added.
  onScopeDispose(() => removeListen(GlobalEvent.roadCollectRefresh, reload))

  return { cards, loading, failed, reload }
}
