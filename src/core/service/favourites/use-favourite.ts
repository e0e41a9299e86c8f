import { ref } from 'vue'
import { onHeartTurned, toggleFavourite, type FavouriteItem, type SaidOfFavourite } from '.'

/** Whether the user keeps what a page or a card shows, as far as its host knows, and the tap that changes it. */
export function useFavourite(shown: () => FavouriteItem | undefined, said?: SaidOfFavourite) {
  const isKept = ref(false)
  onHeartTurned((isIt, isKeptNow) => {
    if (isIt(shown())) isKept.value = isKeptNow
  })

  /** True once the mark is turned over. */
  async function turn(): Promise<boolean> {
    const item = shown()
    return Boolean(item && (await toggleFavourite({ ...item, collected: isKept.value }, said)))
  }
  return { isKept, turn }
}
