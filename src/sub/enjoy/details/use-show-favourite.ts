import { watch } from 'vue'
import { requireSignIn } from '@/core/service/auth/require-sign-in'
import { usualWords } from '@/core/service/favourites'
import { useFavourite } from '@/core/service/favourites/use-favourite'
import { itemOf, type EnjoyFavourite } from '../turn-favourite'

/** Whether the user keeps the show or venue of a page, and the tap that changes it. A guest is asked whether he wants to sign in. */
export function useShowFavourite<T extends { __isFav: boolean }>(detail: () => T | undefined, describe: (detail: T) => EnjoyFavourite) {
  const { isKept, turn } = useFavourite(() => {
    const shown = detail()
    return shown && itemOf(describe(shown), isKept.value)
  }, usualWords)
  watch(detail, (shown) => (isKept.value = shown?.__isFav ?? false))

  return { isKept, turn: () => detail() && requireSignIn() && turn() }
}
