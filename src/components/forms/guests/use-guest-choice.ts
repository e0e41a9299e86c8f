import { computed, shallowRef, watch } from 'vue'
import { showModal, showToast } from '@/platform/feedback'
import { onShow } from '@/platform/pages'
import { useLatest } from '@/core/composables/use-latest'
import { isLoggedIn } from '@/core/service/auth/auth'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import type { GuestSource } from './guest-source'
import { keptChoice, toggledChoice, type GuestOption } from './guests'

export type GuestChoice = ReturnType<typeof useGuestChoice<GuestOption>>

const fullText = (limit: number) => `您当前已选择${limit}位游客，取消勾选后可更换`

/**
 * The people who are chosen from a source; it is read anew each time the page is shown.
 * With `limit` several can be chosen, up to that many; else a tap replaces the one. `tellFull` says why
 * there is no room for another.
 */
export function useGuestChoice<Guest extends GuestOption>(
  source: () => GuestSource<Guest> | undefined,
  limit?: () => number,
  tellFull = fullText,
) {
  const { data, loading, failed, load } = useLatest((from: GuestSource<Guest>) => from.load())
  const options = computed(() => data.value ?? [])
  /** Nothing as long as nobody has decided: the first one will do. */
  const decided = shallowRef<string[]>()
  const chosenIds = computed(() => decided.value ?? [])
  const chosen = computed(() => chosenIds.value.flatMap((id) => options.value.find((option) => option.id === id) ?? []))

  watch(data, () => (decided.value = keptChoice(decided.value ?? source()?.wanted, options.value)), { flush: 'sync' })

  function refresh() {
    const from = source()
    if (from?.isSingle && options.value.length > 0) return
    if (from && isLoggedIn()) load(from).catch(tellMissingAnswer)
  }
  onShow(refresh)
  watch(source, refresh)

  function obstacleTo(id: string): string | undefined {
    const guest = options.value.find((option) => option.id === id)
    return guest && source()?.obstacleTo?.(guest)
  }

  async function tellObstacle(id: string, obstacle: string) {
    const name = options.value.find((option) => option.id === id)?.name
    const content = `${name ?? ''}${obstacle}，请核对姓名、证件和手机号。`
    if (await showModal({ content, confirmText: '去核对' })) source()?.edit?.(id)
  }

  /** The ids after a tap on one of them. */
  function toggled(ids: string[], id: string): string[] {
    const obstacle = !ids.includes(id) && obstacleTo(id)
    if (obstacle) {
      void tellObstacle(id, obstacle)
      return ids
    }
    if (!limit) return [id]
    const next = toggledChoice(ids, id, options.value, limit())
    if (next === ids) showToast(tellFull(limit()))
    return next
  }

  return {
    source,
    limit,
    options,
    loading,
    failed,
    /** To be kept with the page. */
    decided,
    chosenIds,
    chosen,
    refresh,
    obstacleTo,
    toggled,
    choose: (ids: string[]) => (decided.value = ids),
    remove: (id: string) => (decided.value = chosenIds.value.filter((one) => one !== id)),
    keepFirst: (count: number) => {
      if (chosenIds.value.length > count) decided.value = chosenIds.value.slice(0, count)
    },
  }
}
