import { ref, watch } from 'vue'
import { requireSignIn } from '@/core/service/auth/require-sign-in'
import { turnFavourite, type EnjoyFavourite } from '../turn-favourite'

/** Whether the user keeps what a page shows, and the tap that changes it. */
export function useFavourite<T extends { __isFav: boolean }>(detail: () => T | undefined, describe: (detail: T) => EnjoyFavourite) {
  const isKept = ref(false)
  watch(detail, (shown) => (isKept.value = shown?.__isFav ?? false))

  async function turn() {
    const shown = detail()
    if (shown && requireSignIn() && (await turnFavourite(isKept.value, describe(shown)))) isKept.value = !isKept.value
  }
  return { isKept, turn }
}
