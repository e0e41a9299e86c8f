import { watch } from 'vue'
import { usePage } from '@/platform/pages'
import { getHotelFavourite } from '@/core/apis/hotel/favourites'
import type { Id } from '@/core/apis/hotel/call'
import type { HotelFavouriteType } from '@/core/enums/hotel'
import { useFavourite } from '@/core/service/favourites/use-favourite'
import { favouriteStay, saidOfStay } from '../goods/toggle-hotel-favourite'

/** Whether the user keeps what a page shows, and the tap that changes it. The page of favourites hears of it. */
export function useHotelFavourite(type: HotelFavouriteType, shown: () => { id: Id } | undefined, kept: string) {
  const page = usePage()
  const stay = () => {
    const thing = shown()
    return thing && favouriteStay(type, thing.id)
  }
  const { isKept, turn } = useFavourite(stay, { ...saidOfStay, kept })

  watch(shown, async (thing) => {
    if (thing) isKept.value = await getHotelFavourite({ id: thing.id, type }).catch(() => isKept.value)
  })

  return {
    isKept,
    async turn() {
      if ((await turn()) && page.query.source === 'like') page.channel.emit('onRefresh')
    },
  }
}
