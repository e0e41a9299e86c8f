import { ref, watch } from 'vue'
import { usePage } from '@/platform/pages'
import { getHotelFavourite } from '@/core/apis/hotel/favourites'
import type { Id } from '@/core/apis/hotel/call'
import { turnHotelFavourite } from '../goods/toggle-hotel-favourite'

/** Whether the user keeps what a page shows, and the tap that changes it. The page of favourites hears of it. */
export function useHotelFavourite(type: number, shown: () => { id: Id } | undefined, said: string) {
  const page = usePage()
  const isKept = ref(false)

  watch(shown, async (thing) => {
    if (thing) isKept.value = await getHotelFavourite({ id: thing.id, type }).catch(() => isKept.value)
  })

  async function turn() {
    const id = shown()?.id
    if (id === undefined || !(await turnHotelFavourite(isKept.value, { id, type }, said))) return
    isKept.value = !isKept.value
    if (page.query.source === 'like') page.channel.emit('onRefresh')
  }
  return { isKept, turn }
}
